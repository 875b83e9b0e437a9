import samples from '../seed/courses.json' with { type: 'json' }
import { worldPart } from '../World.ts'

export interface Course {
  id: number
  texts: Record<string, string>
}

/** The courses of the school by their ids. One that nobody has described yet is empty. */
class Courses {
  readonly #courses = new Map<number, Course>(Object.entries(samples).map(([id, texts]) => [Number(id), { id: Number(id), texts }]))

  get(id: number): Course {
    const course = this.#courses.get(id) ?? { id, texts: {} }
    this.#courses.set(id, course)
    return course
  }
}

export const courses = worldPart(() => new Courses())
