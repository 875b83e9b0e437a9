/*
 * Keeps the pages of a presentation and the index of the current one, and derives that page's
 * animation steps. Data runs from slides and slideIndex to currentSlide, on to its filtered
 * animations and then to the steps, so a change at the start reaches them all. The element methods
 * work on the current page and change nothing while the index points at none. setSlides leaves the
 * index alone, so the same index then points into the new list.
 */
import { defineStore } from 'pinia'
import { computed, ref } from 'vue'

export interface SlideElement { id: string; [property: string]: unknown }
export interface SlideAnimation { elId: string; trigger: 'click' | 'meantime' | 'auto' }

export interface Slide {
  id: string
  elements: SlideElement[]
  /** Where pages go when they are turned: sideways or up and down. */
  turningMode?: 'slideX' | 'slideY'
  filePath: string
  /** Only on the closing slide: how many pages the preview leaves out. */
  reset?: number
  animations?: SlideAnimation[]
}

/**
 * Animations that play together; autoNext is set on a step when the one after it starts without a
 * click.
 */
interface AnimationStep { animations: SlideAnimation[]; autoNext: boolean }

const listOf = <Item>(value: Item | Item[]): Item[] => (Array.isArray(value) ? value : [value])

/** The pages that are shown, and changes to the current one. */
export const useSlidesStore = defineStore('slides', () => {
  const slides = ref<Slide[]>([])
  const slideIndex = ref(0)
  /** Height over width of a page. */
  const viewportRatio = ref(0.5625)

  const currentSlide = computed<Slide | undefined>(() => slides.value[slideIndex.value])
  const currentSlideAnimations = computed(() => {
    // Animations outlive their elements when deleteElement runs, so those whose element is gone
    // are left out here. Without a current page the set is empty and so is the result.
    const ids = new Set(currentSlide.value?.elements.map(({ id }) => id))
    return currentSlide.value?.animations?.filter(({ elId }) => ids.has(elId)) ?? []
  })
  // Each computation starts from a new array, which is why addToSteps may change the steps it is
  // handed.
  const formatedAnimations = computed(() => currentSlideAnimations.value.reduce<AnimationStep[]>(addToSteps, []))

  function setViewportRatio(ratio: number): void {
    viewportRatio.value = ratio
  }

  function setSlides(list: Slide[]): void {
    slides.value = list
  }

  function updateSlideIndex(index: number): void {
    slideIndex.value = index
  }

  /** New slides follow the current one, and the first of them becomes current. */
  function addSlide(slide: Slide | Slide[]): void {
    slides.value.splice(slideIndex.value + 1, 0, ...listOf(slide))
    slideIndex.value += 1
  }

  function updateSlide(properties: Partial<Slide>): void {
    if (currentSlide.value) Object.assign(currentSlide.value, properties)
  }

  function deleteSlide(id: string | string[]): void {
    const ids = listOf(id)
    const first = slides.value.findIndex((slide) => ids.includes(slide.id))
    // Worked out before the filter, from the old length: of a, b, c without b the index is min(1,
    // 1) = 1, now c; without b and c it is min(1, 0) = 0, so a. With all three gone it is -1, and
    // addSlide then inserts at 0.
    slideIndex.value = Math.min(first, slides.value.length - ids.length - 1)
    slides.value = slides.value.filter((slide) => !ids.includes(slide.id))
  }

  function addElement(element: SlideElement | SlideElement[]): void {
    currentSlide.value?.elements.push(...listOf(element))
  }

  function deleteElement(id: string | string[]): void {
    const ids = listOf(id)
    updateSlide({ elements: currentSlide.value?.elements.filter((element) => !ids.includes(element.id)) ?? [] })
  }

  function updateElement({ id, props }: { id: string | string[]; props: Partial<SlideElement> }): void {
    const ids = listOf(id)
    for (const element of currentSlide.value?.elements ?? []) if (ids.includes(element.id)) Object.assign(element, props)
  }

  function removeElementProps({ id, propName }: { id: string; propName: string | string[] }): void {
    const element = currentSlide.value?.elements.find((each) => each.id === id)
    // Deletes the keys themselves, where updateElement could only set them to undefined.
    if (element) for (const name of listOf(propName)) delete element[name]
  }

  return {
    slides, slideIndex, viewportRatio, currentSlide, currentSlideAnimations, formatedAnimations,
    setViewportRatio, setSlides, updateSlideIndex, addSlide, updateSlide, deleteSlide,
    addElement, deleteElement, updateElement, removeElementProps,
  }
})

/** A click opens a step; what runs meanwhile joins the last one; what follows by itself opens the next. */
function addToSteps(steps: AnimationStep[], animation: SlideAnimation): AnimationStep[] {
  const last = steps.at(-1)
  // The first animation opens a step whatever its trigger, as there is none to join.
  if (!last || animation.trigger === 'click') {
    steps.push({ animations: [animation], autoNext: false })
  } else if (animation.trigger === 'meantime') {
    // An element moves once per step: a later animation of the same element replaces the earlier
    // one.
    last.animations = [...last.animations.filter(({ elId }) => elId !== animation.elId), animation]
  } else if (animation.trigger === 'auto') {
    last.autoNext = true
    steps.push({ animations: [animation], autoNext: false })
  }
  return steps
}
