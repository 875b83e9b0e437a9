import { logFailure } from '@teaching/failure-log'
import { computed, onScopeDispose, ref, shallowRef } from 'vue'
import { DriveKind } from '../resources/files/hostFiles'
import { useSelection } from '../resources/list/useSelection'
import { tellUntoldFailure } from '../shell/http/tellUntoldFailure'
import { useI18n } from '../shell/locale/LocaleManager'
import { useToast } from '../ui/useToast'
import { DriveSignedOut, type FolderPage, listFolder } from './listFolder'
import type { NetDriveFile, NetDriveRef } from './netDrive'

export type NetDriveRow = NetDriveFile & { id: string }

interface Folder {
  id: string
  name: string
}

interface NetDriveOptions {
  pageSize?: number
  /** The same for a folder to which the teacher goes back. */
  pageSizeOnWayBack?: number
  onlyFolders?: boolean
  /** The provider has ended the sign-in; the teacher knows. */
  onSignedOut: () => void
}

/** Walks through the folders of one external drive. What is shown stays until the next folder is there. */
export function useNetDrive(drive: NetDriveRef, { pageSize = 30, pageSizeOnWayBack = pageSize, onlyFolders = false, onSignedOut }: NetDriveOptions) {
  const { t } = useI18n()
  const resources = shallowRef<NetDriveRow[]>([])
  const selection = useSelection(resources)
  /** The open folder and those above it, the top one first; none at the top of the drive. */
  const folders = shallowRef<Folder[]>([])
  const isLoading = ref(false)
  /** Another folder is on its way. */
  const isFirstLoading = ref(false)
  const hasFailed = ref(false)
  const hasOpened = ref(false)
  const next = shallowRef<object>()
  const isAllLoad = computed(() => !next.value)

  /** Only the latest request counts. */
  let latest = 0
  let isLeft = false
  onScopeDispose(() => {
    latest++
    isLeft = true
  })

  const isShown = ({ isdir }: NetDriveFile) => !onlyFolders || isdir === 1

  /** A page may hold nothing that is shown: then the next one follows at once. */
  async function readPage(path: string | undefined, size: number, page?: object): Promise<FolderPage> {
    const own = latest
    const { files, next: following } = await listFolder(drive, path, size, page)
    const shown = files.filter(isShown)
    return shown.length || !following || own !== latest ? { files: shown, next: following } : readPage(path, size, following)
  }

  async function request(load: () => Promise<FolderPage>, show: (rows: NetDriveRow[]) => void, isQuiet = false): Promise<void> {
    // An upload may end after its drive was left.
    if (isLeft) return
    const own = ++latest
    isLoading.value = true
    hasFailed.value = false
    try {
      const page = await load()
      if (own !== latest) return
      next.value = page.next
      show(page.files.map((file) => ({ ...file, id: String(file.fsId) })))
    } catch (error) {
      if (own !== latest) return
      if (error instanceof DriveSignedOut) {
        useToast().error(t('cloudSpace.centerContent.loginExpired'))
        onSignedOut()
      } else {
        logFailure('list a folder of an external drive', error)
        // The folder from which the teacher came is still there.
        if (!isFirstLoading.value || !hasOpened.value) hasFailed.value = true
        else if (!isQuiet) tellUntoldFailure(error)
      }
    }
    isLoading.value = false
    isFirstLoading.value = false
  }

  function openFolder(trail: Folder[], path: string | undefined, size = pageSize, isQuiet = false): Promise<void> {
    isFirstLoading.value = true
    return request(() => readPage(path, size), (rows) => {
      resources.value = rows
      folders.value = trail
      selection.checkedList.value = []
      hasOpened.value = true
    }, isQuiet)
  }

  /** The way to a folder, as each kind of drive reads it. */
  function pathOf(trail: Folder[]): string {
    const names = trail.map(({ name }) => name).join('/')
    if (drive.bizType === DriveKind.Google) return trail.at(-1)?.id ?? ''
    return names && drive.bizType === DriveKind.Baidu ? `/${names}` : names
  }

  return {
    ...selection,
    resources,
    folders,
    isLoading,
    isFirstLoading,
    hasFailed,
    hasOpened,
    isAllLoad,
    /** Opens the top. */
    init: () => openFolder([], drive.bizType === DriveKind.Google ? '' : undefined),
    /** Loads the next page. */
    async loadResources(): Promise<void> {
      if (isLoading.value || !next.value) return
      await request(() => readPage(pathOf(folders.value), pageSize, next.value), (rows) => {
        // Files that have come meanwhile push others on into the next page.
        const known = new Set(resources.value.map(({ id }) => id))
        resources.value = [...resources.value, ...rows.filter(({ id }) => !known.has(id))]
      })
    },
    enter({ fsId, serverFilename, path }: NetDriveFile): Promise<void> {
      const trail = [...folders.value, { id: fsId, name: serverFilename }]
      return openFolder(trail, drive.bizType === DriveKind.Google ? fsId : path)
    },
    /** Goes back to the folder at that depth; 0 is the top. */
    async goBackTo(depth: number): Promise<void> {
      if (isFirstLoading.value || depth >= folders.value.length) return
      const trail = folders.value.slice(0, depth)
      await openFolder(trail, pathOf(trail), pageSizeOnWayBack)
    },
    reload: () => openFolder(folders.value, pathOf(folders.value)),
    /** The same after an upload has failed, which the teacher knows: the provider may have ended the sign-in. */
    lookAfterFailure: () => openFolder(folders.value, pathOf(folders.value), pageSize, true),
    /** Where files go that are put into the open folder: a path at Baidu, elsewhere its id. Empty at the top. */
    getTarget: () => (drive.bizType === DriveKind.Baidu ? pathOf(folders.value) : folders.value.at(-1)?.id ?? ''),
  }
}

export type NetDriveModel = ReturnType<typeof useNetDrive>
