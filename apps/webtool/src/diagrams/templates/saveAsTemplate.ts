import type { GraphData } from '../graphData'
import { PictureFailure } from '../PictureFailure'
import { uploadBlob } from '../uploadBlob'
import { type DiagramTemplateItem, type TemplateLibrary, toTemplateItem } from './TemplateLibrary'

/** Stores a drawing and its cover. Without a stored cover there is no template either. */
export async function saveAsTemplate({ service, uploadModule, encode }: TemplateLibrary, graph: GraphData, cover: Blob): Promise<DiagramTemplateItem> {
  const resourceName = crypto.randomUUID()
  const upload = await uploadBlob({ module: uploadModule, clazzId: 0, schoolId: 0 }, cover, resourceName, 'png')
  if (!upload?.success) throw new PictureFailure(`The storage answered ${upload?.statusCode}`)
  return toTemplateItem(await service.save({ resourceName, coverPath: upload.saveFilePath, ...encode(graph) }))
}
