import { onScopeDispose, ref, shallowRef } from 'vue'
import { classResourceApi, type DictNode } from '../classResources/classResourceApi'
import { askScreenSettings } from '../shell/host/askScreenSettings'
import { type HostSettings, keepChoice, keepTab, readChoice, readTab, takeHostSettings } from './keptChoices'
import { getCourseResourceList, getResourceVideoDtoList, getThematicEducationDict, type Video } from './services'
import { chapterTree, endOfPath, findNode, firstLeaf, firstPath, thematicTree, type VideoNode } from './videoTree'

/** The videos of a chapter (tab 0) or of a thematic entry (tab 1), and how the teacher gets there. */
export function useVideos() {
  const tab = ref<0 | 1>(readTab())
  const dictionary = shallowRef<DictNode[]>([])
  /** From the stage down to the grade. */
  const path = ref<number[]>([])
  const tree = shallowRef<VideoNode>()
  const current = shallowRef<VideoNode>()
  const videos = ref<Video[]>([])
  /** Stays chosen while the teacher looks through other lists. */
  const selected = ref<Video>()
  /** The tree changes with the list, or the list alone. */
  const loading = ref<'tree' | 'list'>()
  /** The teacher has been told; opening the tab again is another try. */
  const hasFailed = ref(false)

  /** Only the latest step counts: its list is the one that the teacher waits for. */
  let running: symbol | undefined
  onScopeDispose(() => { running = undefined })

  async function run(part: 'tree' | 'list', work: (isCurrent: () => boolean) => Promise<void>): Promise<void> {
    const own = running = Symbol('step')
    loading.value = part
    hasFailed.value = false
    const isDone = await work(() => running === own).then(() => true, () => false)
    if (running !== own) return
    loading.value = undefined
    hasFailed.value = !isDone
  }

  const openTab = (next: 0 | 1) => run('tree', async (isCurrent) => {
    if (next !== tab.value) {
      // What stands in the other tab's tree has no videos here.
      tree.value = undefined
      videos.value = []
    }
    tab.value = next
    keepTab(next)
    if (next === 1) return loadThemes(isCurrent)
    if (!dictionary.value.length) {
      const found = await classResourceApi.getDictDataConfigTree()
      if (!found?.length || !isCurrent()) return
      dictionary.value = found
      const { schoolSegment = [] } = readChoice('discipline')
      path.value = endOfPath(found, schoolSegment) ? schoolSegment : firstPath(found)
    }
    await loadChapters(readChoice('discipline').treeKey, isCurrent)
  })

  const choosePath = (chosen: number[]) => run('tree', (isCurrent) => {
    path.value = chosen
    return loadChapters(0, isCurrent)
  })

  async function loadChapters(treeKey: number, isCurrent: () => boolean): Promise<void> {
    const grade = endOfPath(dictionary.value, path.value)
    if (!grade) return
    const chapters = await classResourceApi.getChapters(grade.id)
    if (!isCurrent()) return
    keepChoice('discipline', { treeKey, schoolSegment: path.value })
    tree.value = chapterTree(grade, chapters)
    await openFirst(treeKey, isCurrent)
  }

  async function loadThemes(isCurrent: () => boolean): Promise<void> {
    const found = await getThematicEducationDict()
    if (!found || !isCurrent()) return
    tree.value = thematicTree(found)
    await openFirst(readChoice('topics').treeKey, isCurrent)
  }

  /** The entry that was open the last time, or else the first. */
  async function openFirst(treeKey: number, isCurrent: () => boolean): Promise<void> {
    const { children } = tree.value!
    const node = findNode(children, treeKey) ?? firstLeaf(children?.[0])
    if (node) return loadVideos(node, isCurrent)
    current.value = undefined
    videos.value = []
  }

  const openNode = (node: VideoNode) => run('list', (isCurrent) => loadVideos(node, isCurrent))

  async function loadVideos(node: VideoNode, isCurrent: () => boolean): Promise<void> {
    const { id, stage, subjectId } = node
    current.value = node
    // The videos of another entry must not stand under this one.
    videos.value = []
    const isOfSubject = tab.value === 0
    if (isOfSubject) keepChoice('discipline', { treeKey: id, schoolSegment: path.value })
    else keepChoice('topics', { treeKey: id })
    const found = await (isOfSubject ? getCourseResourceList(id, stage, subjectId) : getResourceVideoDtoList(String(id))) ?? []
    if (!isCurrent()) return
    // No browser plays this old form.
    videos.value = isOfSubject ? found.filter(({ filePath }) => !filePath.includes('.flv')) : found
    if (videos.value[0]) selected.value = videos.value[0]
    if (isOfSubject) videos.value.filter(({ duration }) => !duration).forEach(readDuration)
  }

  const firstList = askScreenSettings<HostSettings>((host) => host.GetToken()).then((settings) => {
    takeHostSettings(settings)
    return openTab(tab.value)
  })

  return { tab, dictionary, path, tree, current, videos, selected, loading, hasFailed, firstList, openTab, choosePath, openNode }
}

/** The file itself knows how long it is. */
function readDuration(video: Video): void {
  const player = new Audio()
  player.preload = 'metadata'
  player.addEventListener('loadedmetadata', () => {
    if (Number.isFinite(player.duration)) video.duration = player.duration
    player.removeAttribute('src')
  }, { once: true })
  player.src = video.filePath
}
