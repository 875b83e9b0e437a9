import { logFailure } from '@teaching/failure-log'
import { toHostName } from '@teaching/host'
import { inTime } from '@teaching/in-time'
import { onReturn } from '@teaching/loaded/onReturn'
import type { Editor } from '@tiptap/core'
import dayjs from 'dayjs'
import { computed, onScopeDispose, ref } from 'vue'
import { whenPicturesArrived } from '../../pictures/pictureUploads'
import { getShareResourceInfo, type ShareResourceInfo } from '../../sharedItems/services'
import { createLine } from '../../shell/http/createLine'
import { useI18n } from '../../shell/locale/LocalI18n'
import { deleteOssFile, uploadCheckDefaults, uploadFileToOss } from '../../shell/storage'
import { outerWindow, stayInPage } from '../../shell/surroundings'
import { exportElementToPdf } from '../../sheets/exportElementToPdf'
import { showToast } from '../../shell/utils/showToast'
import { whenLatexDrawn } from '../cards/drawLatex'
import { isGone } from '../cards/fetchFile'
import { whenSharp } from '../cards/sharpenFormula'
import { openPlan } from '../createPlanEditor'
import { writePlan } from '../document/writePlan'
import { formatTime } from '../../ui/formatTime'
import { readNewPlan } from '../newPlanParam'
import { addOrEditTeachingPlan, findFolder, ResourceType, type SavedPlan } from '../services'
import { currentAddress, recallCreatedPlan, rememberCreatedPlan } from './createdPlan'
import { changePageTitle, tellHostOfSave } from './planHost'
import { usePlanWindows, useUnsharedPdfs } from './planWindows'

export enum PlanSyncState {
  /** A save may start. */
  Idle = 0,
  Saving = 1,
  Saved = 2,
  Failed = 3,
}

const outcomeMs = 500
const toastMs = 6000
const firstSaveMs = 600
/** Large pictures, many sheets or a storage in trouble keep the PDF for long; the text is then stored before it, too. */
const textPatienceMs = 3000
const pdfPatienceMs = 3000
/** Who wants to teach, share or leave waits for the save, so a silent storage must not hold it for long. */
const silenceMs = 30_000
/** Pictures that don't come hold the sheets for up to 20 s. */
const copyLimitMs = 25_000
/** A service may round the time of a record when it stores it. */
const roundedMs = 1000
/** Nobody gets from one device to another faster. */
const otherDeviceMs = 60_000
/**
 * A line that stays silent must not hold back the save that waits for the answer for ever. A slow one may take its time:
 * without the answer, the save would take the place of what was written elsewhere.
 */
const questionMs = 15_000
const wait = (ms: number) => new Promise<void>((resolve) => { setTimeout(resolve, ms) })
export const unnamedPlan = '未命名教案'

const none = -1

/** Plans whose PDF is still drawn behind another page. */
const printedBehind = new Set<string>()

/** The PDF of a text while it is made. */
interface Sheets {
  /** The last change that they show. */
  change: number
  /** They are copied from the page: what follows waits for its place. */
  copied: Promise<void>
  /** Where the PDF lies; nothing when it couldn't be made, or the storage refused it. */
  path: Promise<string | undefined>
}

export interface PlanAddress { id?: string; userId?: string; newPlan?: string }

/** One plan on the page: where it comes from, what has changed, and its saves. */
export function usePlan(editor: Editor, paper: () => HTMLElement) {
  const id = ref('')
  const userId = ref('')
  const parentId = ref('')
  const resourceName = ref(unnamedPlan)
  const operateTime = ref('')
  const filePath = ref('')
  const syncState = ref(PlanSyncState.Idle)
  const state = ref<'loading' | 'ready' | 'missing' | 'failed'>('loading')
  /** How much of the PDF is drawn, from 0 to 1. */
  const progress = ref(0)
  /** Counts the changes. The service has the text with the one, and its PDF shows the other. */
  const changes = ref(0)
  const storedChange = ref(none)
  const printedChange = ref(0)
  const isTextStored = () => storedChange.value === changes.value
  /** A plan that isn't here has nothing to save: its page may close, and load it anew. */
  const changed = computed(() => state.value === 'ready' && changes.value !== Math.min(storedChange.value, printedChange.value))
  /** The latest save left something out, so the next one is due without a change, too. */
  const isIncomplete = computed(() => printedChange.value === none)

  editor.on('update', () => { changes.value += 1 })

  let firstSave: ReturnType<typeof setTimeout> | undefined
  onScopeDispose(() => clearTimeout(firstSave))
  const address = currentAddress()

  async function open({ id: planId = '', userId: ownerId = '', newPlan }: PlanAddress): Promise<void> {
    const known = recallCreatedPlan() ?? (planId ? { id: planId, userId: ownerId } : undefined)
    if (known) return load(known.id, known.userId)
    const given = newPlan ? readNewPlan(newPlan) : {}
    parentId.value = given.parentId ?? ''
    resourceName.value = given.resourceName || unnamedPlan
    if (newPlan) void changePageTitle(resourceName.value)
    openPlan(editor, given.parsingContent ?? '')
    state.value = 'ready'
    // A new plan exists from the start.
    firstSave = setTimeout(() => void savePlan(), firstSaveMs)
  }

  /** What is still to come of a text ends with it. */
  let text = new AbortController()

  /** The service has a newer text than this page: nothing more of this one may be stored. */
  function giveUpText(): void {
    text.abort()
    text = new AbortController()
    state.value = 'loading'
  }

  /** The text that the service has, or several where answers were lost, and whether a newer one may have arrived since. */
  let knownTexts: (string | undefined)[] = []
  let isDoubtful = false
  /** Windows on other devices don't tell of their saves: when the service was heard last, and the time that it gave the text. */
  let heardAt = 0
  let textTime: string | undefined
  /** The name that it gave the plan: any other one is the teacher's own, and not stored yet. */
  let knownName = ''

  /** The service has this text and no other. */
  function know(stored: string | undefined, time: string, name: string): void {
    knownTexts = [stored]
    heardAt = Date.now()
    textTime = time
    knownName = name
  }

  /** The PDF shows less than the text that came with it. */
  let hasOlderPdf = false

  /** Until the plan is here nothing can be saved: an empty page must never take its place. */
  async function load(planId: string, ownerId: string, known?: ShareResourceInfo): Promise<void> {
    giveUpText()
    id.value = planId
    userId.value = ownerId
    hasOlderPdf = printedBehind.has(planId)
    try {
      // To ask again would hide the text from somebody who begins to write.
      const plan = known ?? await getShareResourceInfo({ id: planId, userId: ownerId })
      if (plan) {
        resourceName.value = plan.resourceName
        operateTime.value = formatTime(plan.operateTime)
        filePath.value = plan.filePath ?? ''
        know(plan.parsingContent, plan.operateTime, plan.resourceName)
        openPlan(editor, plan.parsingContent ?? '')
        storedChange.value = printedChange.value = changes.value
      }
      state.value = plan ? 'ready' : 'missing'
    } catch {
      state.value = 'failed'
    }
  }

  function takeName(name: string): void {
    resourceName.value = knownName = name
    void changePageTitle(name)
  }

  const unsharedPdfs = useUnsharedPdfs()
  let isLeft = false
  onScopeDispose(() => { isLeft = true })
  function savedElsewhere(isCut = false, now?: ShareResourceInfo): void {
    isDoubtful ||= isCut
    if (isLeft) giveUpText()
    else if (changed.value && !isTextStored()) keepApart()
    else void load(id.value, userId.value, now)
  }
  const { inTurn, tellOfSave } = usePlanWindows(id, {
    savedElsewhere,
    printedElsewhere(pdf) {
      filePath.value = pdf
      hasOlderPdf = false
    },
    // The next save would bring the old name back.
    renamed: takeName,
    async deleted(ids) {
      const own = id.value
      // A second question would cancel the plan that is still on its way.
      const isKept = !ids.includes(own) && (state.value === 'loading' || await getShareResourceInfo({ id: own, userId: userId.value }).catch(() => true))
      if (isKept || own !== id.value) return
      if (isLeft) giveUpText()
      // What is written from now on makes a plan anew.
      id.value = ''
    },
  }, () => whenSaved())

  /** The plan beside which a copy is to lie. */
  let original = ''

  /** Neither window's text may take the place of the other's: this one goes on as a plan of its own. */
  function keepApart(): void {
    const { t } = useI18n()
    resourceName.value = t('editor.plan.copyName', { name: resourceName.value })
    original = id.value
    id.value = ''
    isDoubtful = false
    void changePageTitle(resourceName.value)
    showToast(t('editor.plan.savedElsewhere', { name: resourceName.value }), 'warning', toastMs)
  }

  /** The latest save. */
  let saving = Promise.resolve()

  /** While a save runs, and for a moment after it, a further one is dropped. */
  function savePlan(sheets?: Sheets): Promise<void> {
    if (syncState.value === PlanSyncState.Idle && state.value === 'ready') saving = save(sheets)
    return saving
  }

  /** Who presses while a save runs will see that it has ended well: by then it holds what was written before the press. */
  async function savePressed(): Promise<void> {
    const wanted = changes.value
    const isRunning = syncState.value !== PlanSyncState.Idle
    await savePlan()
    if (isRunning && storedChange.value < wanted) await savePlan()
  }

  /** Makes a PDF of its own unless it is given one. */
  async function save(given?: Sheets): Promise<void> {
    const { signal } = text
    syncState.value = PlanSyncState.Saving
    // The text takes in what has arrived.
    const arrived = inTime(whenPicturesArrived(), silenceMs).then(() => wait(0))
    const printing = given ? Promise.resolve(given) : arrived.then(print)
    const isSlow = await inTime(Promise.all([arrived, printing.then(({ path }) => path)]).then(() => false), textPatienceMs, () => true)
    // Text that is stored already would only take the place of what another window stores at this moment.
    const early = isSlow && !isTextStored() ? await store(signal) : undefined
    const printed = await printing
    const pdf = await printed.path
    await arrived
    if (sheets === printed) sheets = undefined
    const before = filePath.value
    const whole = await store(signal, pdf)
    const saved = whole ?? early
    if (!signal.aborted) {
      // What was written while the sheets were drawn may be missing from them.
      printedChange.value = whole && pdf ? printed.change : none
      if (whole && pdf) {
        hasOlderPdf = false
        // The old PDF goes only when no record points to it any more: events and copies of the plan name it, too.
        if (unsharedPdfs.delete(before)) void deleteOssFile(uploadCheckDefaults, before)
        unsharedPdfs.add(filePath.value)
      }
      // The client has told of a text that the service refused.
      if (whole && !pdf) showToast(useI18n().t('editor.plan.pdfFailed'), 'warning', toastMs)
    }
    if (saved) void tellHostOfSave(saved.id, saved.sourceName)
    syncState.value = isIncomplete.value ? PlanSyncState.Failed : PlanSyncState.Saved
    await wait(outcomeMs)
    syncState.value = PlanSyncState.Idle
  }

  const inLine = createLine()

  /** Stores the text as it is when its turn comes, with the new PDF or else the one that it has. Only the first time makes a plan. */
  function store(signal: AbortSignal, pdf?: string): Promise<SavedPlan | undefined> {
    return inLine(() => inTurn(async () => {
      // While the plan is loaded anew, a second question would cancel that.
      if (!signal.aborted) await clearDoubt()
      return signal.aborted ? undefined : sendText(pdf)
    }))
  }

  async function clearDoubt(): Promise<void> {
    if (!id.value || !(isDoubtful || Date.now() - heardAt > otherDeviceMs)) return
    const now = await inTime(getShareResourceInfo({ id: id.value, userId: userId.value }).catch(() => undefined), questionMs)
    // What is written from now on makes a plan anew.
    if (now === null) id.value = ''
    if (!now) return
    const isNewer = isDoubtful || dayjs(now.operateTime).diff(textTime) > roundedMs
    isDoubtful = false
    heardAt = Date.now()
    if (isNewer && !knownTexts.includes(now.parsingContent)) savedElsewhere(false, now)
    else if (isNewer && resourceName.value === knownName) takeName(now.resourceName)
  }

  let isLooking = false

  /** Who comes back from another device goes on with what was written there. */
  function look(): void {
    if (isLooking || !outerWindow.navigator.onLine) return
    isLooking = true
    void inLine(async () => { if (state.value === 'ready') await clearDoubt() }).finally(() => { isLooking = false })
  }
  onReturn(look)
  // A device that wakes up shows its windows first, and finds the network later.
  for (const event of ['focus', 'online']) {
    outerWindow.addEventListener(event, look)
    onScopeDispose(() => outerWindow.removeEventListener(event, look))
  }

  async function sendText(pdf?: string): Promise<SavedPlan | undefined> {
    if (original && !id.value) parentId.value = await findFolder(original).catch(() => '')
    const sentChange = changes.value
    const parsingContent = writePlan(editor.state.doc)
    const name = resourceName.value
    knownTexts.push(parsingContent)
    try {
      const saved = await addOrEditTeachingPlan({
        resourceName: name,
        fileSize: 0,
        uploadChannel: 3,
        isFolder: 0,
        parsingContent,
        resourceType: ResourceType.LessonPlan,
        filePath: pdf ?? filePath.value,
        fileSuffix: '.pdf',
        ...(id.value && { id: id.value }),
        ...(parentId.value && { parentId: parentId.value }),
      })
      take(saved)
      // Not only when the PDF is there: whoever leaves is gone by then, and others may have written on.
      tellOfSave(storedChange.value === sentChange ? filePath.value : undefined)
      storedChange.value = sentChange
      know(parsingContent, saved.operateTime, name)
      return saved
    } catch (error) {
      logFailure('save a plan', error)
      return undefined
    }
  }

  function take(saved: SavedPlan): void {
    const isNew = !id.value
    id.value = String(saved.id)
    userId.value = String(saved.userId)
    if (isNew) rememberCreatedPlan({ address, id: id.value, userId: userId.value })
    operateTime.value = formatTime(saved.operateTime)
    filePath.value = saved.filePath ?? ''
  }

  let toldMissing = 0

  /** Once is enough for the same pictures: a plan is saved many times. */
  function tellMissing(count: number): boolean {
    if (count !== toldMissing) showToast(useI18n().t('common.picturesMissing', { count }), 'warning', toastMs)
    toldMissing = count
    return true
  }

  /** Those that no save has taken yet. */
  let sheets: Sheets | undefined

  function print(): Sheets {
    const change = changes.value
    if (sheets?.change === change) return sheets
    let path!: Sheets['path']
    const copied = new Promise<void>((markCopied) => {
      path = makePdf(markCopied).catch((error: unknown) => logFailure('store the PDF of a plan', error) as undefined).finally(markCopied)
    })
    sheets = { change, copied, path }
    return sheets
  }

  async function makePdf(markCopied: () => void): Promise<string | undefined> {
    const printed = { paper: paper(), text: editor.view.dom }
    progress.value = 0
    await inTime(Promise.all([whenLatexDrawn(), whenSharp()]), silenceMs)
    const pdf = await exportElementToPdf(printed, { mayLack: tellMissing, onProgress: (done) => { progress.value = done; markCopied() } })
    if (!pdf) return undefined
    // Its path is an address, too, which these signs would end early.
    const file = new File([pdf], `${toHostName(resourceName.value).replace(/[#%]/g, '_')}.pdf`, { type: 'application/pdf' })
    const { success, saveFilePath } = await uploadFileToOss(uploadCheckDefaults, file, { patience: pdfPatienceMs, timeout: silenceMs })
    return success ? saveFilePath : undefined
  }

  /** Also saves what was typed while an earlier save was running. Answers whether the text is stored: hosts ask before they close the page. */
  async function saveIfChanged(): Promise<boolean> {
    const wanted = changes.value
    await saving
    if (changed.value) await savePlan()
    return !changed.value || storedChange.value >= wanted
  }

  let copied: Promise<unknown> = Promise.resolve()
  let left: Promise<unknown> = Promise.resolve()

  /** Only the text is waited for, and the PDF follows behind the next page. */
  async function leave(): Promise<boolean> {
    if (!changed.value) return true
    clearTimeout(firstSave)
    if (!isTextStored() && !await store(text.signal)) return false
    // An earlier save may wait for the storage while the page goes: the sheets are copied now.
    const now = print()
    copied = now.copied
    const plan = id.value
    printedBehind.add(plan)
    left = stayInPage(saving.then(() => (sheets === now ? savePlan(now) : undefined))).finally(() => printedBehind.delete(plan))
    return true
  }

  const whenCopied = () => inTime(copied, copyLimitMs)
  /** Also what follows behind the next page. */
  const whenSaved = () => left.then(() => saving)

  /** Where the PDF of the plan lies; nothing when it can't be made, as an older one would pass for the plan of now. */
  async function findPdf(): Promise<string | undefined> {
    await saveIfChanged()
    // Copies of a plan share its PDF until one of them is saved: the others draw their own.
    if (!isIncomplete.value && (hasOlderPdf || !filePath.value || await isGone(filePath.value))) await savePlan()
    return isIncomplete.value ? undefined : filePath.value
  }

  function rename(name: string): void {
    resourceName.value = name
    changes.value += 1
  }

  return { id, userId, resourceName, operateTime, syncState, state, progress, changed, isIncomplete, open, savePressed, saveIfChanged, leave, whenCopied, whenSaved, findPdf, rename, unsharedPdfs }
}

export type Plan = ReturnType<typeof usePlan>
