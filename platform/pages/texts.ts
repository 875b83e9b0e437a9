/**
 * Holds the interface words in Chinese and English and picks one set by the browser's language
 * when the module loads.
 */
const chinese = {
  loading: '加载中…',
  broken: '这个文件打不开',
  topic: '中心主题',
  child: '子主题',
  sibling: '同级主题',
  edit: '修改文字',
  remove: '删除',
  undo: '撤销',
  redo: '重做',
  fit: '显示全图',
}

/**
 * Typed by the Chinese set, so a key that only one of them has fails the type check.
 */
const english: typeof chinese = {
  loading: 'Loading…',
  broken: 'This file can’t be opened',
  topic: 'Main topic',
  child: 'Subtopic',
  sibling: 'Topic beside',
  edit: 'Edit text',
  remove: 'Delete',
  undo: 'Undo',
  redo: 'Redo',
  fit: 'Show all',
}

export const isChinese = navigator.language.includes('zh')
export const texts = isChinese ? chinese : english
