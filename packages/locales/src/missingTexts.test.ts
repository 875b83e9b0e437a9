/*
 * Checks which names in a piece of source `missingTexts` reports, and which it lets pass.
 */
import { expect, it } from 'vitest'
import { missingTexts } from './missingTexts'

const texts = ['common.title', 'editor.toolbar.undo', 'editor.toolbar.redo']

// "resource.file.name" passes because no text begins with "resource", and "common.titel" in `emit`
// because two parts are too few outside `t`.
it.each([
  ["$t('common.title') + useI18n().t('common.titel')", ['common.titel']],
  ["const { t } = useI18n('editor.toolbar'); t('undo'); t('title')", ['title']],
  ['$t(`editor.toolbar.${name}`); $t(`editor.tools.${name}`)', ['editor.tools']],
  ["{ title: 'editor.toolbar.undo' }, { title: 'editor.toolbar.undone' }, 'resource.file.name'", ['editor.toolbar.undone']],
  ["emit('common.titel'); t('保存成功')", []],
])('finds the unknown names in %s', (source, names) => {
  expect(missingTexts(texts, { 'x.vue': source })).toEqual(names.map((name) => `x.vue: ${name}`))
})
