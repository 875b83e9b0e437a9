import type { RawHost } from './rawHost'

/**
 * The host as every screen sees it. An operation that the present host lacks throws `MissingOperation` at once.
 * Screens call it through `askHost` and `tellHost`, which stand refusals. Operations without an answer still hand back
 * what the host gives, as the Windows host refuses by a promise.
 */
export abstract class WebViewFacade {
  constructor(readonly registerWebview: RawHost) {}

  // Operations that every host has.
  abstract getChartData(): Promise<string>
  abstract getToken(type: 1): Promise<string | string[]>
  abstract insertGuShiCi(poem: string, flag?: boolean): void
  abstract closeWindow(): void
  abstract hideWindow(): void
  abstract insertPhysicalMapPng(picture: string): void

  setChartData(picture: string, opacity: string, settings: string): void {
    return this.registerWebview.setChartData(picture, opacity, settings)
  }

  /** A short code such as "zh"; the Qt host gives none. */
  async getLanguage(): Promise<string | undefined> {
    return this.registerWebview.getLanguage ? this.registerWebview.getLanguage() : 'zh'
  }

  /** The signed-in teacher's record as JSON text, where the host gives it to these windows. */
  async getUserInfo(): Promise<string | undefined> {
    return this.registerWebview.getUserInfo?.()
  }

  async loginFailure(code: string): Promise<void> {
    await this.registerWebview.loginFailure(code)
  }

  /** Shows or hides the host's own insert button. */
  isShowInsertButton(shown: 'true' | 'false'): void {
    return this.registerWebview.isShowInsertButton(shown)
  }

  insertPainter(board: string): void {
    return this.registerWebview.insertPainter(board)
  }

  insertSimulationBroad(simulation: string): void {
    return this.registerWebview.insertSimulationBroad(simulation)
  }

  async getWebServerUrl(type: string): Promise<string | undefined> {
    return this.registerWebview.getWebServerUrl(type)
  }

  async isInsert(): Promise<string | boolean | undefined> {
    return this.registerWebview.isInsert()
  }

  // Operations that some hosts lack.
  getCefLanguage(): Promise<string> { return notImplemented() }
  tryLogin(): void { notImplemented() }
  saveImage(_picture: string): void { notImplemented() }
  insertVideo(..._values: [unknown, unknown, unknown]): void { notImplemented() }
  localStorage(_settings: string): void { notImplemented() }
  previewSlide(..._values: [unknown, unknown, unknown]): void { notImplemented() }
  beginDownload(_address: string, _name?: string): void { notImplemented() }
  saveState(_value: unknown): void { notImplemented() }
  createSuccess(_id: unknown, _name: string): void { notImplemented() }
  openWindow(_address: string, _mode = 0): void { notImplemented() }
  changePageTitle(_title: string): void { notImplemented() }
  openCourseware(_id: number): void { notImplemented() }
  insert(_pages: string): void { notImplemented() }
  openWebPage(_address: string): void { notImplemented() }
  isTeaching(): Promise<unknown> { return notImplemented() }
  insertBroad(_records: string): void { notImplemented() }
  insertTable(_picture: string): void { notImplemented() }
  insertMaterial(_material: string): void { notImplemented() }
  insertAllMaterials(_material: string): void { notImplemented() }
  getPreviewData(): Promise<string> { return notImplemented() }
  insertQuestionBank(_questions: string): void { notImplemented() }
}

export class MissingOperation extends Error {
  override message = 'Method not implemented.'
}

function notImplemented(): never {
  throw new MissingOperation()
}

/** Reads a host's answer that stands for a boolean and may come as text. */
export function isTrue(answer: unknown): boolean {
  return typeof answer === 'string' ? answer === 'true' : Boolean(answer)
}
