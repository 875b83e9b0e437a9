/*
 * Declares the cloud space's pages as children of one layout, with the bare path redirected to the
 * teacher's own drive. The layout is imported directly, while each page's code is fetched by a
 * dynamic import.
 */
import type { AppRoute } from '../shell/router/routeTable'
import { behindFrame } from '../ui/loadLater'
import CloudSpaceLayout from './CloudSpaceLayout.vue'

/**
 * The navigation relies on these paths and names: `locationOf` and `saveLocationOf` build the
 * paths, `entryOf` looks for a name within the route's name, and `saveEntryOf` compares
 * 'cloudSpace.saveNetDrive' exactly, so 'cloudSpace.saveNetDriveInfo' gets no mark.
 */
export default {
  path: '/cloudSpace',
  name: 'cloudSpace',
  meta: { title: '云空间' },
  redirect: { name: 'cloudSpace.velmoCloudDrive' },
  // The first screen comes with the start.
  component: CloudSpaceLayout,
  children: [
    {
      path: 'velmoCloudDrive',
      name: 'cloudSpace.velmoCloudDrive',
      meta: { title: '我的云盘' },
      component: behindFrame(() => import('../cloudDrive/CloudDrivePage.vue')),
    },
    {
      path: 'netDrive',
      name: 'cloudSpace.netDrive',
      meta: { title: '第三方网盘' },
      component: behindFrame(() => import('../netDrives/NetDriveIndex.vue')),
    },
    {
      path: 'saveMyCloudDisk',
      name: 'cloudSpace.saveMyCloudDisk',
      meta: { title: '我的云盘' },
      component: behindFrame(() => import('../cloudDrive/save/SaveMyCloudDisk.vue')),
    },
    {
      path: 'saveNetDrive',
      name: 'cloudSpace.saveNetDrive',
      meta: { title: '第三方网盘' },
      component: behindFrame(() => import('../netDrives/SaveNetDriveIndex.vue')),
    },
    {
      path: 'saveNetDriveInfo',
      name: 'cloudSpace.saveNetDriveInfo',
      meta: { title: '网盘详情' },
      component: behindFrame(() => import('../netDrives/SaveNetDriveInfo.vue')),
    },
  ],
} satisfies AppRoute
