/*
 * Runs tables of inputs and expected results through the helpers for file names, sizes, types,
 * extensions and icons. Related functions are compared in one assertion, so each row shows where
 * their answers differ for the same input. Only the last test prepares state: it fills the two
 * icon maps before looking anything up.
 */
import { expect, it } from 'vitest'
import { useFileIcon } from '../../ui/useFileIcon'
import { getExtensionFromPath, suffixOf } from './extensions'
import { FileTypeRegistry } from './FileTypeRegistry'
import { formatSize, transformFileSize } from './formatSize'
import { isValidFileName } from './isValidFileName'

// The last row tests the limit in UTF-8 bytes, not characters: 342 characters of 3 bytes make
// 1026, over the 1023 allowed, while 341 would just fit.
it.each([
  ['第一章 课件.pptx', true],
  ['README', true],
  ['.env', false],
  ['课件.', false],
  [' 课件', false],
  ['a..b', false],
  ['100%', false],
  ['what?.txt', false],
  ['', false],
  ['字'.repeat(342), false],
])('takes the file name "%s": %s', (name, isValid) => {
  expect(isValidFileName(name)).toBe(isValid)
})

// The two formats differ at zero, in trailing zeros and in their largest unit: 1.5 * 1024 ** 4
// bytes stay at 1536 GB in the first but become 1.50 TB in the second.
it.each([
  [0, '0 B', ''],
  [1023, '1023 B', '1023 B'],
  ['1536', '1.5 KB', '1.50 KB'],
  [1048576, '1 MB', '1.00 MB'],
  [1.5 * 1024 ** 4, '1536 GB', '1.50 TB'],
])('writes %s bytes as "%s", in columns as "%s"', (bytes, text, inColumns) => {
  expect([formatSize(bytes), transformFileSize(bytes)]).toEqual([text, inColumns])
})

// The registry tells upper case from lower: ".PNG" gets no type, and its empty path still splits
// into one empty part.
it.each([['.qlmf', '3', 'courseware.png', 'file-icon-kj'], ['.png', '38', 'picture16_16.png', 'file-icon-pic'], ['.PNG', '', '', 'file-icon-unknown']])(
  'knows the type, cover and icon of %s',
  (extension, type, cover, icon) => {
    const { fileType, iconPath } = FileTypeRegistry.getIconPath(extension)
    expect([fileType, iconPath.split('/').at(-1), FileTypeRegistry.getSvgIconName(fileType)]).toEqual([type, cover, icon])
  },
)

// The extension comes in lower case without a dot, the suffix as written with it. A dot in the
// host's name doesn't count.
it.each([['a/b/Lesson.QLMF', 'qlmf', '.QLMF'], ['http://files.example/x.pdf', 'pdf', '.pdf'], ['http://files.example/README', '', '']])(
  'reads the extension of %s',
  (path, extension, suffix) => expect([getExtensionFromPath(path), suffixOf(path)]).toEqual([extension, suffix]),
)

it('knows a file by its name before its code, and an old code by the new dictionary when need be', () => {
  const { fileIconMap, oldFileIconMap, getFileSvgIconByCode, getFSIByAutoComputed } = useFileIcon()
  fileIconMap.set('3', { code: '3', ext4: 'kj' })
  oldFileIconMap.set('2', { code: '1', ext2: '2', ext4: 'folder' })
  expect(getFileSvgIconByCode('3', true, 'Term.PDF')).toBe('file-icon-pdf')
  expect(getFileSvgIconByCode('36', false)).toBe('file-icon-folder')
  // Code 3 was put only into the new map, so this old-version lookup has to fall back to it.
  expect(getFSIByAutoComputed({ code: '3', newVersion: false })).toBe('file-icon-kj')
})
