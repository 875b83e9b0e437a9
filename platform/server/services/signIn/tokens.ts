import type { World } from '../../World.ts'
import { newSystem } from '../../service.ts'
import { accounts, type Teacher } from '../../store/accounts.ts'

/** What every finished sign-in of the new system answers. */
export function tokensOf(world: World, teacher: Teacher) {
  const { accessToken, refreshToken } = accounts(world).openSession(teacher)
  return newSystem.success({ access_token: accessToken, refresh_token: refreshToken })
}
