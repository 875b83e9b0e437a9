import {
  AmbientLight, Box3, Color, DirectionalLight, type Group, type Material, Mesh, MeshBasicMaterial, type MeshPhongMaterial, PerspectiveCamera, Scene, SRGBColorSpace, type Texture,
  TextureLoader, Vector3, WebGLRenderer,
} from 'three'
import { OrbitControls } from 'three/examples/jsm/controls/OrbitControls.js'
import { FBXLoader } from 'three/examples/jsm/loaders/FBXLoader.js'

interface ModelFiles { modelFilePath: string; textures: string[] }

/** The lights' strengths were meant for a renderer that left π out. */
const lightStrength = 0.5 * Math.PI

/** One model to turn and look at from all sides, as large as its container. */
export class ModelScene {
  readonly renderer = new WebGLRenderer({ antialias: true, preserveDrawingBuffer: true })
  readonly #scene = new Scene()
  readonly #camera = new PerspectiveCamera(75, 1, 0.01, 5000)
  readonly #controls = new OrbitControls(this.#camera, this.renderer.domElement)
  readonly #sizes: ResizeObserver

  constructor(readonly container: HTMLElement) {
    this.renderer.setPixelRatio(devicePixelRatio)
    this.#scene.background = new Color('#dddddd')
    container.append(this.renderer.domElement)
    this.#scene.add(new AmbientLight('#fff', lightStrength))
    for (const side of [1, -1]) {
      const light = new DirectionalLight('#fff', lightStrength)
      light.position.set(side, side, side).normalize()
      this.#scene.add(light)
    }
    this.#fit()
    this.#sizes = new ResizeObserver(() => this.#fit())
    this.#sizes.observe(container)
    // A model may stand on the whiteboard for a whole lesson: it is drawn only when it looks different.
    this.#controls.addEventListener('change', () => this.#draw())
    this.renderer.domElement.addEventListener('webglcontextrestored', () => this.#draw())
  }

  async load({ modelFilePath, textures }: ModelFiles): Promise<void> {
    const [model, maps] = await Promise.all([new FBXLoader().loadAsync(modelFilePath), loadTextures(textures)])
    // Nobody looks any more.
    if (!this.renderer.domElement.isConnected) return
    this.#lookAt(model)
    model.traverse((part) => { if (part instanceof Mesh) dress(part, maps) })
    this.#scene.add(model)
    this.#controls.update()
    this.#draw()
  }

  dispose(): void {
    this.#sizes.disconnect()
    this.#controls.dispose()
    this.renderer.dispose()
    this.renderer.forceContextLoss()
    this.renderer.domElement.remove()
  }

  #fit(): void {
    const { clientWidth: width, clientHeight: height } = this.container
    this.renderer.setSize(width, height)
    this.#camera.aspect = width / Math.max(1, height)
    this.#camera.updateProjectionMatrix()
    this.#draw()
  }

  #draw(): void {
    this.renderer.render(this.#scene, this.#camera)
  }

  /** From the front, a little from the side and from above. */
  #lookAt(model: Group): void {
    const box = new Box3().setFromObject(model)
    model.position.sub(box.getCenter(new Vector3()))
    const diagonal = box.getSize(new Vector3()).length()
    const away = 0.6 * diagonal
    this.#camera.position.set(-0.5 * away, 0.5 * away, -away)
    this.#camera.far = 5 * diagonal
    this.#camera.updateProjectionMatrix()
  }
}

/** By the names of their files. The first stands in for all that are missing or don't load. */
async function loadTextures(addresses: string[]): Promise<Map<string, Texture>> {
  const loader = new TextureLoader()
  const loaded = await Promise.allSettled(addresses.map(async (address) => {
    const texture = await loader.loadAsync(address)
    texture.colorSpace = SRGBColorSpace
    const file = decodeURIComponent(address.split('/').at(-1)!)
    return [file.replace(/\.\w+$/, ''), texture] as const
  }))
  return new Map(loaded.flatMap((texture) => (texture.status === 'fulfilled' ? [texture.value] : [])))
}

function withMap(material: Material, map: Texture | null): Material {
  const own = material as MeshPhongMaterial
  if (own.map?.image || !map) return material
  return Object.assign(own.clone(), { map, needsUpdate: true })
}

/** Gives colour to what comes without. A list of materials may name its textures; a single one takes the first. */
export function dress(mesh: Mesh, textures: Map<string, Texture>): void {
  const [first = null] = textures.values()
  if (Array.isArray(mesh.material)) mesh.material = mesh.material.map((material) => withMap(material, textures.get(material.name) ?? first))
  else if (mesh.material) mesh.material = withMap(mesh.material, first)
  else mesh.material = new MeshBasicMaterial({ color: '#fff' })
  mesh.visible = true
}
