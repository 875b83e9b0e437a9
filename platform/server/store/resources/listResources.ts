import type { Resource } from './Resource.ts'

export interface ListQuery {
  /** The folder whose content is asked for; without it the whole drive. */
  parentId?: number
  /** Part of the name, in either case. A search also finds what lies in folders further down. */
  search?: string
  /** Any further condition. */
  where?: (resource: Resource) => boolean
  /** Without a field the latest change comes first. Folders always stand before files. */
  sortBy?: 'name' | 'updatedAt' | 'size'
  ascending?: boolean
  /** Counted from 1. */
  page?: number
  /** 0 gives all at once. */
  pageSize?: number
}

export interface Listing<Row> {
  records: Row[]
  pages: number
  total: number
}

const inChinese = new Intl.Collator('zh-CN', { numeric: true })

export function listResources(resources: Resource[], query: ListQuery): Listing<Resource> {
  const { parentId, search = '', where = () => true, sortBy = 'updatedAt', ascending = false, page, pageSize } = query
  const sought = search.trim().toLowerCase()
  const found = resources.filter((resource) =>
    (sought ? resource.name.toLowerCase().includes(sought) : parentId === undefined || resource.parentId === parentId) && where(resource))
  const direction = ascending ? 1 : -1
  const compare = (one: Resource, other: Resource) =>
    sortBy === 'name' ? inChinese.compare(one.name, other.name) : one[sortBy] - other[sortBy]
  found.sort((one, other) =>
    Number(other.isFolder) - Number(one.isFolder) || direction * compare(one, other) || other.id - one.id)
  return pageOf(found, page, pageSize)
}

export function pageOf<Row>(rows: Row[], page = 1, pageSize = 0): Listing<Row> {
  if (!pageSize) return { records: rows, pages: rows.length ? 1 : 0, total: rows.length }
  const start = (page - 1) * pageSize
  return { records: rows.slice(start, start + pageSize), pages: Math.ceil(rows.length / pageSize), total: rows.length }
}
