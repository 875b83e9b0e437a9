/**
 * Describes the resource center's menu as a tree of entries and cuts it down to the routes that
 * exist. An entry with a route stays if `hasRoute` knows it, a group only while at least one of
 * its children stays.
 */
export interface ResourceMenuEntry {
  label: string
  /** Names the icon behind "resource-center-"; empty for none. */
  iconName: string
  /** A group has none. */
  routeName?: string
  children?: ResourceMenuEntry[]
  /** Shown as a badge. */
  count?: number
}

export const platformEntry: ResourceMenuEntry = { label: 'Zumbra云资源', iconName: 'zumbra-cloud', routeName: 'ResourceCenterPlatform' }

export const shareRoute = 'ResourceCenterPersonalShare'

const menu: ResourceMenuEntry[] = [
  platformEntry,
  { label: '校本资源', iconName: 'school-resource', routeName: 'ResourceCenterSchool' },
  {
    label: '我的资源',
    iconName: 'my-resource',
    children: [
      { label: '全部文件', iconName: '', routeName: 'ResourceCenterPersonalCloudSpace' },
      { label: '分享给我的', iconName: '', routeName: shareRoute, count: 0 },
      { label: '回收站', iconName: '', routeName: 'ResourceCenterPersonalRecycleBin' },
    ],
  },
  { label: '国家公共资源', iconName: 'country-public', routeName: 'ResourceCenterPublicResourceCover' },
  { label: '我的关注', iconName: 'my-attention', routeName: 'ResourceCenterMyAttentionAttentionList' },
]

/** The entries whose pages are there. */
export function menuOf(hasRoute: (name: string) => boolean): ResourceMenuEntry[] {
  // Children are filtered before their group is judged, so a group without any page left
  // disappears too. Each entry is copied on the way, which lets a caller set a `count` without
  // changing the constant tree.
  const keep = (entries: ResourceMenuEntry[]): ResourceMenuEntry[] => entries
    .map((entry) => ({ ...entry, ...(entry.children && { children: keep(entry.children) }) }))
    .filter(({ routeName, children }) => (routeName ? hasRoute(routeName) : children?.length))
  return keep(menu)
}
