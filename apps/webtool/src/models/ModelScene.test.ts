import { BoxGeometry, Mesh, MeshPhongMaterial, Texture } from 'three'
import { expect, it } from 'vitest'
import { dress } from './ModelScene'

/**
 * The order counts: "base" comes first, so "wood", which no texture is named after, gets it.
 */
const textures = new Map(['base', 'glass', 'lamp'].map((name) => [name, Object.assign(new Texture(), { name })]))
const material = (name: string, map?: Texture) => Object.assign(new MeshPhongMaterial({ map: map ?? null }), { name })
/**
 * Flattening lets a single material and a list be read alike.
 */
const mapNames = (mesh: Mesh) => [mesh.material].flat().map((each) => (each as MeshPhongMaterial).map?.name)

it.each([
  ['a list that names some of its textures', [material('lamp'), material('wood'), material('glass')], ['lamp', 'base', 'glass']],
  ['a single material, whatever its name', material('lamp'), ['base']],
  ['a material that has its own', material('wood', Object.assign(new Texture({ width: 1 } as HTMLImageElement), { name: 'own' })), ['own']],
])('colours %s', (_case, given, expected) => {
  const mesh = new Mesh(new BoxGeometry(), given)
  dress(mesh, textures)
  expect(mapNames(mesh)).toEqual(expected)
})
