/*
 * Buttons for the `webtool` pages where a teacher looks for material or previews it. Only the
 * simulations name an `insertFunction`, the page function that the host's insert button runs.
 */
import type { AppWindow } from './types.ts'

export default [
  { title: 'Coursewares', app: 'webtool', route: '#/courseware', width: 1180, height: 720 },
  { title: 'Courseware preview', app: 'webtool', route: '#/previewFile', width: 900, height: 700 },
  { title: 'Electronic textbooks', app: 'webtool', route: '#/electronicMaterials', width: 1080, height: 700 },
  { title: 'Videos', app: 'webtool', route: '#/videoPicker', width: 1080, height: 700 },
  { title: '3D models', app: 'webtool', route: '#/3dMaterial', width: 1040, height: 660 },
  { title: 'Simulations', app: 'webtool', route: '#/simulation', width: 1080, height: 680, insertFunction: 'noticeInsert' },
] satisfies AppWindow[]
