import { logFailure } from '@teaching/failure-log'
import type { Device } from '../engine/index.ts'
import { settings } from '../shell/settings.ts'

/** The faces of all keys in one, and the icons beside them. */
const pictures = ['keys', 'delete', 'prev', 'next'] as const

export const pictureOf = (picture: (typeof pictures)[number], device: Device) => `${settings.pictures}${picture}-${device}.svg`

/** Ends when the keyboard can be painted as a whole, or without what doesn't come. */
export async function loadPictures(device: Device): Promise<void> {
  await Promise.all(pictures.map(async (name) => {
    const picture = new Image()
    picture.src = pictureOf(name, device)
    await picture.decode().catch((error: unknown) => logFailure(`load the keyboard's picture "${name}"`, error))
  }))
}
