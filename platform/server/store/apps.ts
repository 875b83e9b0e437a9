import seed from '../seed/apps.json' with { type: 'json' }
import { worldPart } from '../World.ts'

/** 1 and 2 open in a web view, those of kind 2 come from teachers; 3 is a program that the host installs. */
export type AppType = 1 | 2 | 3

export interface App {
  id: string
  type: AppType
  /** "1" management, "2" teaching, "3" websites, "4" the system's own. */
  category: string
  name: string
  remark: string
  english?: { name: string; remark: string }
  colour: string
  glyph: string
  /** An address, or one of our apps with its route: "webtool#/calculator". */
  opens?: string
  installer?: string
  /** Nobody can delete it. */
  isSystem?: boolean
}

/** What a teacher finds on the workbench before changing it. */
const firstMainApps: Record<number, string[]> = {
  1001: ['3001', '3003', '3002', '3024', '3010', '3031'],
  1002: ['3009', '3003', '3041'],
}

const catalogue = seed as App[]

/** The apps as one teacher has them: without those deleted, with websites of the teacher's own. */
export class TeacherApps {
  apps = [...catalogue]
  /** In the order of the workbench. */
  mainIds: string[]
  #lastId = 90_000

  constructor(teacherId: number) {
    this.mainIds = firstMainApps[teacherId] ?? []
  }

  get main(): App[] {
    return this.mainIds.flatMap((id) => this.apps.find((app) => app.id === id) ?? [])
  }

  addWebsite(website: Pick<App, 'name' | 'opens' | 'colour' | 'glyph'>): void {
    this.apps.push({ ...website, id: String(++this.#lastId), type: 2, category: '3', remark: website.opens! })
  }

  /** Answers false when there is no such app, or it is the system's own. */
  remove(id: string): boolean {
    const app = this.apps.find((known) => known.id === id)
    if (!app || app.isSystem) return false
    this.apps = this.apps.filter((known) => known !== app)
    return true
  }
}

const shelves = worldPart(() => new Map<number, TeacherApps>())

export function appsOf(world: Parameters<typeof shelves>[0], teacherId: number): TeacherApps {
  const known = shelves(world)
  let apps = known.get(teacherId)
  if (!apps) known.set(teacherId, (apps = new TeacherApps(teacherId)))
  return apps
}

/** For hosts and pictures, which ask without a teacher. */
export function findApp(id: string): App | undefined {
  return catalogue.find((app) => app.id === id)
}
