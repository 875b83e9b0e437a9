/*
 * Turns a template into a courseware resource. The preview picture and the presentation are
 * fetched and uploaded side by side through one upload queue, and the record that names their
 * stored paths is saved only after both have arrived. A failure before that rejects the call, so
 * no record is made with a file missing.
 */
import { eventBus } from '../shell/eventBus'
import { addOrEditResource } from '../shell/services/resources'
import { ResourceType } from '../shell/services/resourceTypes'
import { useUserInfoStore } from '../shell/session/userInfoStore'
import { fetchStoredFile } from '../resources/files/fetchStoredFile'
import type { CoursewareTemplate } from './templates'
import { type CoursewareUpload, type StoredFile, useCoursewareUploadQueue } from './useCoursewareUploadQueue'

export interface NewCourseware {
  courseId?: string
  chapterId?: string
  /** The folder that it is for. */
  parentId?: number
  name: string
  coursewareTemplate: CoursewareTemplate
}

/** What courseware without a picture shows among the teacher's files. */
function drawWhitePicture(): string {
  const canvas = Object.assign(document.createElement('canvas'), { width: 800, height: 600 })
  const context = canvas.getContext('2d')
  if (!context) throw new Error('无法获取 canvas 上下文')
  context.fillStyle = '#ffffff'
  context.fillRect(0, 0, canvas.width, canvas.height)
  return canvas.toDataURL('image/png')
}

async function fetchPreview({ filePath, path }: CoursewareTemplate): Promise<CoursewareUpload> {
  // Blank addresses count as missing: a `filePath` of spaces falls back to `path`, and two blank
  // ones lead to the white picture.
  const address = filePath?.trim() || path?.trim()
  if (!address) return { uploadData: drawWhitePicture(), fileName: 'test.png' }
  const picture = await fetchStoredFile(address)
  // The suffix comes from the second half of the MIME type: `image/jpeg` gives `test.jpeg`.
  return { uploadData: picture, fileName: `test.${picture.type.split('/').at(-1)}` }
}

/** Makes courseware out of a template: its files first, then the resource that holds them. */
export function useCoursewareCreation() {
  const session = useUserInfoStore()

  /** Answers the new resource's id. */
  async function createCourseware({ name, coursewareTemplate, courseId, chapterId, parentId }: NewCourseware): Promise<number> {
    // Remembered from before the uploads, to be compared once they are over.
    const owner = session.userInfo?.userId
    // A queue works for one teacher, under whose voucher it uploads.
    const { addQueue } = useCoursewareUploadQueue()
    // Turns the queue's callbacks into a promise. `addQueue` itself resolves once the task is
    // queued, not when it is uploaded; if it fails before that, for example while hashing, neither
    // callback is called, hence the `catch`.
    const store = (upload: CoursewareUpload) => new Promise<StoredFile>((resolve, reject) => {
      addQueue({ ...upload, onSuccess: resolve, onError: reject }).catch(reject)
    })

    const [preview, presentation] = await Promise.all([
      fetchPreview(coursewareTemplate).then(store),
      fetchStoredFile(coursewareTemplate.templateFilePath).then((uploadData) => store({ uploadData, fileName: `${name}.pptx` })),
    ])
    // The session can change during the uploads. Without this check files uploaded for one teacher
    // would be recorded in the session of another.
    if (session.userInfo?.userId !== owner) throw new Error('Another teacher has signed in')

    // Missing ids are left out of the request altogether, and so is a `parentId` of 0.
    const { data } = await addOrEditResource({
      resourceName: name,
      fileSize: preview.fileSize + presentation.fileSize,
      resourceType: ResourceType.COURSEWARE,
      filePath: presentation.filePath,
      fileSuffix: '.pptx',
      previewList: [{ filePath: preview.filePath, remark: '' }],
      ...(courseId && { courseId }),
      ...(chapterId && { chapterId }),
      ...(parentId && { parentId }),
    })
    // Sent only once the record is saved, so that whoever reloads on it can find the new resource.
    eventBus.emit('drive.changed', undefined)
    return data!
  }

  return { createCourseware }
}
