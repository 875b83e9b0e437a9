import type { AppRoute } from '../shell/router/routeTable'
import { behindFrame } from '../ui/loadLater'

export default {
  path: '/resource-center',
  name: 'ResourceCenter',
  redirect: { name: 'ResourceCenterPlatform' },
  component: () => import('./ResourceCenter.vue'),
  children: [
    { path: 'platform', name: 'ResourceCenterPlatform', component: behindFrame(() => import('./resourceSite/ResourceSite.vue')) },
    { path: 'school', name: 'ResourceCenterSchool', component: behindFrame(() => import('./resourceSite/ResourceSite.vue')) },
    {
      path: 'personal',
      name: 'ResourceCenterPersonal',
      redirect: { name: 'ResourceCenterPersonalCloudSpace' },
      children: [
        { path: 'cloud-space', name: 'ResourceCenterPersonalCloudSpace', component: behindFrame(() => import('./cloudSpace/CloudSpace.vue')) },
        { path: 'share', name: 'ResourceCenterPersonalShare', component: behindFrame(() => import('./sharedWithMe/SharedWithMeList.vue')) },
        { path: 'recycle-bin', name: 'ResourceCenterPersonalRecycleBin', component: behindFrame(() => import('./recycleBin/RecycleBin.vue')) },
      ],
    },
    {
      path: 'publicResource',
      name: 'ResourceCenterPublicResource',
      redirect: { name: 'ResourceCenterPublicResourceCover' },
      children: [
        { path: 'cover', name: 'ResourceCenterPublicResourceCover', component: behindFrame(() => import('./publicResource/Cover.vue')) },
        { path: 'iframe', name: 'ResourceCenterPublicResourceIframe', component: behindFrame(() => import('./publicResource/Iframe.vue')) },
      ],
    },
    {
      path: 'attention',
      name: 'ResourceCenterMyAttention',
      redirect: { name: 'ResourceCenterMyAttentionAttentionList' },
      children: [
        { path: 'attentionList', name: 'ResourceCenterMyAttentionAttentionList', component: behindFrame(() => import('./attention/AttentionList.vue')) },
        { path: 'userDetail', name: 'ResourceCenterMyAttentionUserDetail', component: behindFrame(() => import('./attention/AttentionUserDetail.vue')) },
      ],
    },
  ],
} satisfies AppRoute
