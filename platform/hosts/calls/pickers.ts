import { defineHostFeature } from '../calls.ts'
import type { HostPage } from '../HostPage.ts'
import type { HostKind } from '../types.ts'

declare module '../types.ts' {
  interface HostState {
    /** What the video picker has stored with the host, for its next start. */
    videoSettings?: string
    /** The grade and chapter on which the courseware picker opens. */
    coursewareSettings?: string
    /** The courseware that the preview window shows. */
    previewData?: string
  }
}

const desktop: HostKind[] = ['Windows', 'QT']

/** What the Windows host hands over with the token, for the screen that opens. */
export function settingsOfScreen({ state }: HostPage): string | undefined {
  if (location.hash.startsWith('#/courseware')) return state.coursewareSettings
  return location.hash.startsWith('#/videoPicker') ? state.videoSettings : undefined
}

const pageOfCourseware = (srcId: string, page: number) => `/services/library/registered/${srcId}/${page}.svg`

/** A window for a link: a whole address, or a route of the teaching tools. */
const viewer = (title: string, link: string) => ({ title, app: 'webtool', route: `#${link.split('#').at(-1)}`, width: 960, height: 640 })

function showPages(host: HostPage, call: string, spreads: string[][]): void {
  for (const picture of spreads.flat()) host.show(call, { picture })
}

interface Material {
  type: 1 | 2
  srcId: string
  srcName?: string
  checkedItems: (number | string[])[]
}

/** What the windows beside the whiteboard put onto it. */
export default defineHostFeature({
  calls: {
    InsertAllMaterials: {
      kinds: desktop,
      run(host, text: string) {
        const { srcId, srcName } = JSON.parse(text) as { srcId: number; srcName: string }
        host.show('InsertAllMaterials', { picture: location.origin + pageOfCourseware(String(srcId), 1), text: srcName })
      },
    },
    InsertMaterial: {
      kinds: desktop,
      run(host, text: string) {
        const { type, srcId, checkedItems } = JSON.parse(text) as Material
        const spreads = type === 1 ? [(checkedItems as number[]).map((page) => location.origin + pageOfCourseware(srcId, page))] : checkedItems as string[][]
        showPages(host, 'InsertMaterial', spreads)
      },
    },
    Insert: { kinds: desktop, run: (host, text: string) => showPages(host, 'Insert', JSON.parse(text) as string[][]) },
    InsertVideo: {
      kinds: ['Windows'],
      run: (host, address: string, name: string, cover: string) => host.show('InsertVideo', { picture: cover || undefined, text: `${name}\n${address}` }),
    },
    LocalStorage: { kinds: ['Windows'], run: (host, settings: string) => host.remember({ videoSettings: settings }) },
    Insert3dMaterialBroad: {
      kinds: ['Windows'],
      run(host, text: string) {
        const { detailUrl, name, previewImage } = JSON.parse(text) as Record<string, string>
        const picture = previewImage ? new URL(previewImage, location.href).href : undefined
        host.show('Insert3dMaterialBroad', { picture, text: name, viewer: viewer(name!, detailUrl!) })
      },
    },
    insertSimulationBroad(host, text: string) {
      const { id, title, fileThumbnail } = JSON.parse(text) as Record<string, string>
      host.show('insertSimulationBroad', {
        picture: `${location.origin}/static/simulation/${fileThumbnail}`,
        text: title,
        viewer: viewer(title!, `/viewSimulation?id=${id}`),
      })
    },
    GetPreviewData: {
      kinds: ['Windows'],
      run: ({ state }) => JSON.stringify({ ...JSON.parse(state.previewData ?? '{}') as object, token: state.oldToken }),
    },
  },
})
