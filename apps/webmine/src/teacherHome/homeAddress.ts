import type { LocationQuery, RouteLocationNormalized, Router } from 'vue-router'
import { goBack } from '../shell/router/goBack'

/** What all pages of a homepage have in their address. */
export function homeQuery({ query: { teacherId, schoolId } }: Pick<RouteLocationNormalized, 'query'>): LocationQuery {
  return { teacherId: teacherId ?? null, schoolId: schoolId ?? null }
}

export function goBackToPacks(router: Router, route: Pick<RouteLocationNormalized, 'query'>): void {
  goBack(router, 'TeacherShareResourcePack', homeQuery(route))
}
