/*
 * Sends the requests that list, save and delete circuit templates, and leaves their results and
 * failures to the caller.
 */
import { defHttp } from '../../shell/http/defHttp'
import { shareRunning } from '../../shell/http/shareRunning'
import type { DiagramTemplateRecord } from '../templates/encodeTemplate'
import type { StoredTemplate, TemplateService } from '../templates/TemplateLibrary'

export function getPhysicalDrawingList(): ReturnType<TemplateService['list']> {
  return defHttp.get({ url: '/cloudClass/resource/getPhysicalDrawingList' })
}

export function savePhysicalDrawing(template: DiagramTemplateRecord): Promise<StoredTemplate> {
  return defHttp.post({ url: '/cloudClass/resource/savePhysicalDrawing', data: { ...template } })
}

/**
 * The id travels in the path and the body stays empty. Callers get the function that
 * `shareRunning` returns, not the bare request.
 */
export const delTemplate = shareRunning((resourceId: string | number): ReturnType<TemplateService['remove']> =>
  defHttp.post({ url: `/cloudClass/resource/del/${resourceId}`, data: {} }))
