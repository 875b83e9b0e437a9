/*
 * Lists a teacher's drive, makes and renames resources in it and registers uploaded files. An
 * upload takes two steps: the bytes must already be in the object store when a handler here adds
 * the entry, and isStored checks that. Both list routes go through listResources, which turns the
 * client's filters into one query to the drive.
 */
import type { Exchange } from '../exchange.ts'
import { defineService, newSystem } from '../service.ts'
import { objects } from '../storage/ObjectStore.ts'
import type { Teacher } from '../store/accounts.ts'
import { type ListQuery, resources, resourceTypes } from '../store/resources.ts'
import { withAccessToken } from '../store/signedIn.ts'
import { driveRecord } from './drive/driveRecord.ts'
import { courseIdOf, gradeIdOf } from './drive/subjects.ts'
import { suffixFilter } from './drive/suffixFilter.ts'

/** The teacher's own drive in the new system: its lists, new and renamed resources, uploaded files. */
export default defineService({
  base: '/services/gateway/api/resource/resource',
  routes: {
    'POST /getUserResourceList': withAccessToken((exchange, teacher) => newSystem.success(listResources(exchange, teacher))),

    // The same tree for those who pick a file.
    'POST /getUserResources': withAccessToken((exchange, teacher) => newSystem.success(listResources(exchange, teacher))),

    // With an id the resource gets another name, without one it is made: a folder, or courseware with its file.
    'POST /addOrEditResource': withAccessToken((exchange, teacher) => {
      const { world, body } = exchange
      const drive = resources(world).driveOf(teacher.userId)
      const name = String(body?.resourceName ?? '')
      const filePath = String(body?.filePath ?? '')
      if (!name && !filePath) return newSystem.refusal('名称不能为空')
      // With an id only the name changes; file, type and folder in the body are ignored.
      if (body.id) return drive.change(Number(body.id), { name }) ? newSystem.success(body.id) : newSystem.refusal('资源不存在')
      // A folder comes without a path and skips this check.
      if (filePath && !isStored(exchange, filePath)) return newSystem.refusal('文件不存在，请重新上传')
      const type = Number(body.resourceType)
      // A size that is missing or not a number becomes 0.
      const file = { filePath, suffix: String(body.fileSuffix ?? ''), size: Number(body.fileSize) || 0 }
      return newSystem.success(drive.create({ name, isFolder: type === resourceTypes.folder, type, parentId: Number(body.parentId) || 0, ...file }).id)
    }),

    'POST /addUploadingResource': withAccessToken((exchange, teacher) => {
      const { world, body } = exchange
      const drive = resources(world).driveOf(teacher.userId)
      const size = Number(body?.fileSize)
      // A missing path turns into the text "undefined", which has no /files/ in it and is refused
      // like an unknown file.
      if (!isStored(exchange, String(body?.filePath))) return newSystem.refusal('文件不存在，请重新上传')
      // Filling the quota to the last byte is allowed. The check must precede create, which adds
      // the entry.
      if (drive.usedBytes + size > drive.quotaBytes) return newSystem.refusal('云空间不足')
      const resource = drive.create({
        name: String(body.resourceName),
        type: Number(body.resourceType),
        parentId: Number(body.parentId) || 0,
        filePath: String(body.filePath),
        suffix: String(body.fileSuffix ?? ''),
        size,
      })
      return newSystem.success(driveRecord(exchange, teacher.userId, resource))
    }),
  },
  controls: {
    /** Fills the demo teacher's drive: {teacher, folders, files}. */
    fillDrive(world, { teacher = 1001, folders = 0, files = 0 }: { teacher?: number; folders?: number; files?: number }) {
      const drive = resources(world).driveOf(teacher)
      // Sixty days back, and each item is a second older than the one before, so sorting by time
      // has one clear result.
      const updatedAt = Date.now() - 60 * 86_400_000
      for (let number = 1; number <= folders; number++) {
        drive.create({ name: `文件夹 ${number}`, type: resourceTypes.folder, isFolder: true, updatedAt: updatedAt - number * 1000 })
      }
      for (let number = 1; number <= files; number++) {
        // All share one sample, but the sizes differ, 20,001 for the first, so sorting by size is
        // clear too.
        drive.create({ name: `练习 ${number}`, type: resourceTypes.file, suffix: '.docx', filePath: '/files/samples/plant-essay.docx', size: 20_000 + number, updatedAt: updatedAt - number * 1000 })
      }
    },
  },
})

function listResources(exchange: Exchange, teacher: Teacher) {
  // A request without a body lists the first page of the top folder.
  const { parentId, search, resourceType, courseId, gradeId, fileSuffixs, suffixType, folder, sortName, sort, pageNum, pageSize } = exchange.body ?? {}
  const passes = suffixFilter(fileSuffixs, suffixType)
  // Translates the client's column names; an unknown one gives undefined and leaves the order to
  // the drive.
  const sortBy: Record<string, ListQuery['sortBy']> = { fileSize: 'size', resourceName: 'name', 'a.resourceName': 'name' }
  // Filters that are empty or 0 do not apply. A nonzero folder value hides the files, leaving
  // folders alone. Any sort other than "asc" means descending.
  const { records, pages, total } = resources(exchange.world).driveOf(teacher.userId).list({
    parentId: Number(parentId) || 0,
    search,
    // Folders stay, or nobody would find the files in them.
    where: (resource) => resource.isFolder || (!Number(folder)
      && (!resourceType || resource.type === Number(resourceType))
      && (!courseId || courseIdOf(resource.course) === String(courseId))
      && (!gradeId || gradeIdOf(resource.grade) === String(gradeId))
      && passes(resource.suffix)),
    sortBy: sortBy[sortName],
    ascending: sort === 'asc',
    page: Number(pageNum) || 1,
    pageSize: Number(pageSize) || 0,
  })
  return { records: records.map((resource) => driveRecord(exchange, teacher.userId, resource)), pages, total }
}

function isStored({ world }: Exchange, filePath: string): boolean {
  // Takes what follows /files/, so a full address and a bare path both work. Names are
  // percent-encoded in addresses and are decoded for the lookup.
  const [, name] = /\/files\/(.+)$/.exec(filePath) ?? []
  return name !== undefined && objects(world).get(decodeURIComponent(name)) !== undefined
}
