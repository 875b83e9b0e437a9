import { defineStore } from 'pinia'
import { type Simulation, simulationCatalogue, type SimulationCourse } from './simulationCatalogue'

export interface GradeChoice {
  /** -1 until the teacher has chosen; junior physics is shown then. */
  gradeLevel: -1 | 1 | 2
  course: SimulationCourse['id']
}

const nothing: Simulation = { id: -1, title: '', fileThumbnail: '' }
const firstTag = simulationCatalogue[0]!.course[0]!.simulations[0]!.tagId

/** What is chosen stays while the teacher looks into a simulation, and while looking through other subjects. */
export const useSimulationStore = defineStore('simulation', {
  state: () => ({
    checkGradeData: { gradeLevel: -1, course: 'physics' } as GradeChoice,
    /** The number of the tag whose simulations are shown. */
    checkLeftItem: firstTag,
    CheckItemData: nothing,
  }),
  getters: {
    stage: ({ checkGradeData }) => simulationCatalogue.find(({ id }) => id === checkGradeData.gradeLevel) ?? simulationCatalogue[0]!,
    shownCourse(): SimulationCourse {
      return this.stage.course.find(({ id }) => id === this.checkGradeData.course) ?? this.stage.course[0]!
    },
    content(): Simulation[] {
      return this.shownCourse.simulations.find(({ tagId }) => tagId === this.checkLeftItem)?.content ?? []
    },
    isChecked: ({ CheckItemData }) => CheckItemData.id !== nothing.id,
  },
  actions: {
    setCheckGradeData(choice: GradeChoice) {
      const before = this.shownCourse
      this.checkGradeData = choice
      if (this.shownCourse !== before) this.checkLeftItem = this.shownCourse.simulations[0]!.tagId
    },
    setCheckLeftItem(tagId: number) {
      this.checkLeftItem = tagId
      this.CheckItemData = nothing
    },
    /** The host gets the picture's bare name. */
    setCheckItemData({ id, title, fileThumbnail }: Simulation) {
      this.CheckItemData = { id, title, fileThumbnail: fileThumbnail.split('/').at(-1)! }
    },
  },
})
