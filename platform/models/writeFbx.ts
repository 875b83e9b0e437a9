/*
 * Writes a geometry as FBX text, ready to be saved. The attributes are rounded and set out as
 * counted number lists, put into a fixed template, and `indent` then lays out the whole text by
 * its braces. The geometry needs an index and the attributes position, normal and uv.
 */
import type { BufferGeometry } from 'three'

/**
 * `Number` drops trailing zeros, which keeps the file short. -0.04 with one digit becomes "-0.0"
 * and then -0; the `|| 0` makes that a plain 0, and does the same with NaN.
 */
const round = (values: ArrayLike<number>, digits: number) => Array.from(values, (value) => Number(value.toFixed(digits)) || 0)
/**
 * The number after the star is the count of values. The line breaks matter to `indent`, which
 * looks for an opening brace at a line's end and a closing one alone on its line.
 */
const list = (name: string, values: number[]) => `${name}: *${values.length} {\na: ${values.join(',')}\n}`

/** Readers know by the tabs how deep a line stands. */
function indent(text: string): string {
  let depth = 0
  return text.split('\n').map((line) => {
    const content = line.trim()
    // A closing brace steps out before its line is written, and an opening one steps in
    // afterwards, so both stand at the same depth with the content one tab further in.
    if (content === '}') depth -= 1
    const indented = '\t'.repeat(depth) + content
    if (content.endsWith('{')) depth += 1
    return indented
  }).join('\n')
}

/** One mesh with one material, as an FBX file in its text form. */
export function writeFbx(name: string, material: string, geometry: BufferGeometry): string {
  // Three corners in a row make a triangle. A geometry without an index fails here.
  const corners = Array.from(geometry.getIndex()!.array)
  // The last corner of each face is marked by its complement.
  const faces = corners.map((corner, index) => (index % 3 === 2 ? -corner - 1 : corner))
  // The numbers 1001, 1002 and 1003 name geometry, model and material, and the connections at the
  // end hang geometry and material on the model and the model on the root, 0. A triangle 0, 1, 2
  // is written as 0,1,-3. Normals and texture coordinates are listed once per vertex in the order
  // of the positions. Three digits keep the colour fields' centres, such as 0.375, exact.
  return indent(`; FBX 7.4.0 project file
FBXHeaderExtension: {
 FBXHeaderVersion: 1003
 FBXVersion: 7400
}
GlobalSettings: {
 Version: 1000
}
Objects: {
 Geometry: 1001, "Geometry::${name}", "Mesh" {
  ${list('Vertices', round(geometry.getAttribute('position').array, 1))}
  ${list('PolygonVertexIndex', faces)}
  GeometryVersion: 124
  LayerElementNormal: 0 {
   Version: 101
   Name: ""
   MappingInformationType: "ByVertice"
   ReferenceInformationType: "Direct"
   ${list('Normals', round(geometry.getAttribute('normal').array, 2))}
  }
  LayerElementUV: 0 {
   Version: 101
   Name: "map1"
   MappingInformationType: "ByVertice"
   ReferenceInformationType: "Direct"
   ${list('UV', round(geometry.getAttribute('uv').array, 3))}
  }
  LayerElementMaterial: 0 {
   Version: 101
   Name: ""
   MappingInformationType: "AllSame"
   ReferenceInformationType: "IndexToDirect"
   ${list('Materials', [0])}
  }
  Layer: 0 {
   Version: 100
  }
 }
 Model: 1002, "Model::${name}", "Mesh" {
  Version: 232
 }
 Material: 1003, "Material::${material}", "" {
  Version: 102
  ShadingModel: "phong"
  Properties70: {
   P: "DiffuseColor", "Color", "", "A",1,1,1
   P: "SpecularColor", "Color", "", "A",0.1,0.1,0.1
  }
 }
}
Connections: {
 C: "OO",1002,0
 C: "OO",1001,1002
 C: "OO",1003,1002
}
`)
}
