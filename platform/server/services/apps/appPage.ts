/*
 * Builds a small centred HTML page from an icon, a heading and a line of text, with its styles
 * inline, so that the icon is all it loads.
 */
import { type Answer, file } from '../../exchange.ts'

/** A page that says what would stand there. */
export function appPage(title: string, text: string, icon: string): Answer {
  return file(`<!doctype html><html lang="zh-CN"><meta charset="utf-8"><title>${title}</title>
<style>body{display:grid;place-content:center;justify-items:center;height:100vh;margin:0;background:#f3f9ff;color:#303133;font:18px/1.6 system-ui,sans-serif}img{width:96px}h1{margin:20px 0 4px}p{margin:0;color:#5b6573}</style>
<img src="${icon}" alt=""><h1>${title}</h1><p>${text}</p></html>`, 'text/html; charset=utf-8')
}
