/** As the services call them. Teachers are followed by the kind of favourites. */
export const accessKinds = { like: '2', favourite: '3' }

interface AccessRecord {
  teacherId: number
  kind: string
  /** A pack's or a followed teacher's. */
  foreignId: number
}

/** What teachers like, keep among their favourites and follow: one record each, which all counts come from. */
export class AccessRecords {
  #records: AccessRecord[] = []

  add(teacherId: number, kind: string, foreignId: number): void {
    if (!this.has(teacherId, kind, foreignId)) this.#records.push({ teacherId, kind, foreignId })
  }

  remove(teacherId: number, kind: string, foreignId: number): void {
    this.#records = this.#records.filter((record) => !(record.teacherId === teacherId && record.kind === kind && record.foreignId === foreignId))
  }

  has(teacherId: number, kind: string, foreignId: number): boolean {
    return this.#records.some((record) => record.teacherId === teacherId && record.kind === kind && record.foreignId === foreignId)
  }

  count(kind: string, foreignId: number): number {
    return this.#records.filter((record) => record.kind === kind && record.foreignId === foreignId).length
  }

  /** The latest first. */
  of(teacherId: number, kind: string): number[] {
    return this.#records.filter((record) => record.teacherId === teacherId && record.kind === kind).map(({ foreignId }) => foreignId).toReversed()
  }
}
