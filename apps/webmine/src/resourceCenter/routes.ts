import type { AppRoute } from '../shell/router/routeTable'

export default {
  path: '/resource-center',
  name: 'ResourceCenter',
  redirect: { name: 'ResourceCenterPlatform' },
  children: [
    { path: 'platform', name: 'ResourceCenterPlatform' },
    { path: 'school', name: 'ResourceCenterSchool' },
    {
      path: 'personal',
      name: 'ResourceCenterPersonal',
      redirect: { name: 'ResourceCenterPersonalCloudSpace' },
      children: [
        { path: 'cloud-space', name: 'ResourceCenterPersonalCloudSpace' },
        { path: 'share', name: 'ResourceCenterPersonalShare' },
        { path: 'recycle-bin', name: 'ResourceCenterPersonalRecycleBin' },
      ],
    },
    {
      path: 'publicResource',
      name: 'ResourceCenterPublicResource',
      redirect: { name: 'ResourceCenterPublicResourceCover' },
      children: [
        { path: 'cover', name: 'ResourceCenterPublicResourceCover' },
        { path: 'iframe', name: 'ResourceCenterPublicResourceIframe' },
      ],
    },
    {
      path: 'attention',
      name: 'ResourceCenterMyAttention',
      redirect: { name: 'ResourceCenterMyAttentionAttentionList' },
      children: [
        { path: 'attentionList', name: 'ResourceCenterMyAttentionAttentionList' },
        { path: 'userDetail', name: 'ResourceCenterMyAttentionUserDetail' },
      ],
    },
    { path: 'share-detail', name: 'ResourceCenterPersonalShareDetail' },
  ],
} satisfies AppRoute
