/*
 * Sends the requests that list and save chemistry drawings, and hands back the promise of
 * `defHttp` as it is, so nothing is caught or reshaped here.
 */
import { defHttp } from '../../shell/http/defHttp'
import type { DiagramTemplateRecord } from '../templates/encodeTemplate'
import type { StoredTemplate, TemplateService } from '../templates/TemplateLibrary'

export function getChemistryDrawingList(): ReturnType<TemplateService['list']> {
  return defHttp.get({ url: '/cloudClass/resource/getChemistryDrawingList' })
}

export function saveChemistryDrawing(template: DiagramTemplateRecord): Promise<StoredTemplate> {
  return defHttp.post({ url: '/cloudClass/resource/saveChemistryDrawing', data: { ...template } })
}
