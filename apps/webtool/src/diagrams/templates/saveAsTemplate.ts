import { PictureFailure } from '../PictureFailure'
import { uploadBlob } from '../uploadBlob'
import type { DiagramTemplateRecord } from './encodeTemplate'
import { type DiagramTemplateItem, type TemplateLibrary, toTemplateItem } from './TemplateLibrary'

let latest: Promise<unknown> = Promise.resolve()

type Drawing = Pick<DiagramTemplateRecord, 'nodes' | 'edges'>

/** Each save waits for the one before it: of two equal requests at once, only the later would get its answer. */
export function saveAsTemplate(library: TemplateLibrary, drawing: Drawing, cover: Blob): Promise<DiagramTemplateItem> {
  const save = latest.then(() => store(library, drawing, cover))
  latest = save.catch(() => {})
  return save
}

/** Stores a drawing and its cover. Without a stored cover there is no template either. */
async function store({ service, uploadModule }: TemplateLibrary, drawing: Drawing, cover: Blob): Promise<DiagramTemplateItem> {
  const resourceName = crypto.randomUUID()
  const upload = await uploadBlob({ module: uploadModule, clazzId: 0, schoolId: 0 }, cover, resourceName, 'png')
  if (!upload?.success) throw new PictureFailure(`The storage answered ${upload?.statusCode}`)
  return toTemplateItem(await service.save({ resourceName, coverPath: upload.saveFilePath, ...drawing }))
}
