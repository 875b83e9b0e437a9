/**
 * Describes one order for a list, and builds the ascending and descending pair for a field,
 * ascending first.
 */
export interface SortOption {
  name: string
  /** What to sort by. */
  sortType: string
  sort: 'asc' | 'desc'
}

export function sortOptionsOf(sortType: string, ascending: string, descending: string): SortOption[] {
  return [{ name: ascending, sortType, sort: 'asc' }, { name: descending, sortType, sort: 'desc' }]
}
