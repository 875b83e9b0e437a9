import { randomBytes } from 'node:crypto'
import { olderBinding } from '../../hosts/usbDrives.ts'
import { type World, worldPart } from '../World.ts'
import { accounts, demoAccount, type Teacher } from './accounts.ts'

export interface UsbCredential {
  content: string
  signature: string
  usbSerial: string
}

interface Binding {
  teacher: Teacher
  /** The older form: a bare text that only the services understand. */
  key?: string
  credential?: UsbCredential
}

/** Drives by serial. Each lets in one teacher, and binding a drive anew ends what it did before. */
export class UsbBindings {
  readonly #bindings = new Map<string, Binding>()

  constructor(world: World) {
    this.#bindings.set(olderBinding.usbCode, { teacher: accounts(world).find(demoAccount)!, key: olderBinding.key })
  }

  bind(usbSerial: string, teacher: Teacher): UsbCredential {
    const credential = createCredential(usbSerial)
    this.#bindings.set(usbSerial, { teacher, credential })
    return credential
  }

  /** As the old system does it. */
  bindByKey(usbSerial: string, teacher: Teacher): string {
    const key = randomBytes(12).toString('hex')
    this.#bindings.set(usbSerial, { teacher, key })
    return key
  }

  /** Gives the credential for an older key. It can be asked again, in case the drive didn't take it. */
  convert(usbSerial: string, key: string): UsbCredential | undefined {
    const binding = this.#bindings.get(usbSerial)
    if (!binding?.key || binding.key !== key) return undefined
    return binding.credential ??= createCredential(usbSerial)
  }

  findByKey(key: string): Teacher | undefined {
    return [...this.#bindings.values()].find((binding) => binding.key !== undefined && binding.key === key)?.teacher
  }

  findByCredential({ content, signature, usbSerial }: UsbCredential): Teacher | undefined {
    const { teacher, credential } = this.#bindings.get(usbSerial) ?? {}
    return credential && credential.content === content && credential.signature === signature ? teacher : undefined
  }

  unbind(usbSerial: string): void {
    this.#bindings.delete(usbSerial)
  }
}

function createCredential(usbSerial: string): UsbCredential {
  return { content: randomBytes(24).toString('base64'), signature: randomBytes(16).toString('hex'), usbSerial }
}

export const usbBindings = worldPart((world) => new UsbBindings(world))
