import type { QtHostObject } from '@teaching/qt-channel'
import type { FormulaEditor } from '../engine/index.ts'
import type { LocaleTexts } from './FormulaEditorLocale.ts'

/** What the hosts offer to this page. None of them has to offer everything. */
export interface FormulaHost {
  SubmitSvgData?(svg: string, formula: string): unknown
  NewSubmitData?(formulaSrc: string, formula: string): unknown
  SubmitData?(formula: { formulaSrc: string; formula: string }): unknown
  CloseWindow?(): unknown
}

interface WindowsHost extends FormulaHost {
  renderFormula?(): Promise<string>
  GetCefLanguage?(): Promise<string>
}

interface AndroidHost extends FormulaHost {
  getLanguage?(): string
}

declare global {
  interface Window {
    webBrowserObj?: WindowsHost
    webview_android?: AndroidHost
    qt?: { webChannelTransport: unknown }
    qtCore?: QtHostObject & FormulaHost
    formulaEditor?: FormulaEditor
    /** The keyboard's texts in the language of the host. */
    useil8n?: LocaleTexts
    /** The Android host calls it to have the formula handed over. */
    webview_android_insertWhiteBroad?: () => void
  }
}

/** The hosts that are there now; the Qt host comes a while after the page. */
export function presentHosts(): FormulaHost[] {
  return [window.webBrowserObj, window.qtCore, window.webview_android].filter((host) => host !== undefined)
}
