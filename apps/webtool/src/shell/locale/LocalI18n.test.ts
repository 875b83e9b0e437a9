/*
 * Texts used as keys come back unchanged, and a namespace goes before its keys with a dot.
 */
import { expect, it } from 'vitest'
import { useI18n } from './LocalI18n'

it('gives back texts that are their own keys', () => {
  const { t } = useI18n()
  expect([t('保存成功'), t(''), useI18n('common').t('title')]).toEqual(['保存成功', '', t('common.title')])
})
