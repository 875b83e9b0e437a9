import type { CoursewareRow } from '../classResources/classResourceApi'
import { usePreparationAssistantStore } from '../classResources/preparationAssistant'
import { defHttp } from '../shell/http/defHttp'
import { useCourseWareStore } from './courseWare'

interface Registered { id: number; resourceName: string }

const browseResource = (data: Record<string, unknown>) => defHttp.post<Registered>({ url: '/cloudClass/resource/browseResource', data })

/**
 * Lets the resource service know of a courseware before it is looked at or inserted; the whiteboard finds it by the
 * number that comes back. Answers whether that went well.
 */
export async function registerCourseware(row: CoursewareRow): Promise<boolean> {
  const assistant = usePreparationAssistantStore()
  const chapterId = useCourseWareStore().selectNode?.id ?? null
  try {
    const { id, resourceName } = await browseResource(describe(row, chapterId))
    assistant.setSrcId(id)
    assistant.setResourceName(resourceName)
    return true
  } catch {
    return false
  }
}

function describe(row: CoursewareRow, chapterId: number | null): Record<string, unknown> {
  return {
    srcId: Number(row.itemId),
    chapterId,
    parentChapterIds: '',
    uploadChannel: 1,
    resourceName: row.title,
    fileSize: row.size,
    fileSuffix: row.suffix,
    districtId: row.provinceId,
    provinceName: row.provinceName,
    sourceTime: row.updatedAt,
    year: row.year,
    formatSize: row.formatSize,
    cityId: row.cityId,
    // The service's own spelling.
    citynName: row.cityName,
    intro: row.intro,
    version: row.version,
    viewCount: row.viewCount,
    downCount: row.downCount,
    dateLine: row.dateline,
    flagName: row.flagName,
    previewSize: row.previewSize,
    volumeId: '',
  }
}
