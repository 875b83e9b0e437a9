/*
 * Passes a plan's title and its saves to the host, each call labelled for `tellHost`.
 */
import { tellHost } from '../../shell/host/tellHost'

export const changePageTitle = (title: string) => tellHost('change the title of the window', (host) => host.changePageTitle(title))
export const tellHostOfSave = (id: unknown, name: string) => tellHost('tell of a saved plan', (host) => host.createSuccess(id, name))
