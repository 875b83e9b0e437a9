/*
 * Translates the facade's camelCase operations into the PascalCase calls of the desktop hosts.
 * `getChartData` and `getToken` stay abstract, because the subclasses get their answers in
 * different ways: one by calls, the other from properties. Each method returns what the host gives
 * despite its `void` type; without that, a caller could not notice a promise that rejects.
 */
import { WebViewFacade } from './WebViewFacade'

/** What the Windows and the Qt host share: the same operations under the same PascalCase names. */
export abstract class DesktopWebViewFacade extends WebViewFacade {
  /**
   * The host gets a definite `false` when the caller leaves the flag out.
   */
  override insertGuShiCi(poem: string, flag = false): void { return this.registerWebview.InsertGuShiCi(poem, flag) }
  override closeWindow(): void { return this.registerWebview.CloseWindow() }
  override hideWindow(): void { return this.registerWebview.HideWindow() }
  override insertPhysicalMapPng(picture: string): void { return this.registerWebview.InsertPhysicalMapPng(picture) }
  /**
   * From here on the overrides replace base versions that throw `MissingOperation`. If the host
   * object lacks the method, a `TypeError` comes instead, which `askTwice` answers with a second
   * try.
   */
  override tryLogin(): void { return this.registerWebview.TryLogin() }
  override saveImage(picture: string): void { return this.registerWebview.SaveImage(picture) }
  override createSuccess(id: unknown, name: string): void { return this.registerWebview.CreateSuccess(id, name) }
  override changePageTitle(title: string): void { return this.registerWebview.ChangePageTitle(title) }
  override openCourseware(id: number): void { return this.registerWebview.OpenCourseware(id) }
  override insert(pages: string): void { return this.registerWebview.Insert(pages) }
  override openWebPage(address: string): void { return this.registerWebview.OpenWebPage(address) }
  override insertBroad(records: string): void { return this.registerWebview.InsertBroad(records) }
  override insertTable(picture: string): void { return this.registerWebview.InsertTable(picture) }
  override insertMaterial(material: string): void { return this.registerWebview.InsertMaterial(material) }
  override insertAllMaterials(material: string): void { return this.registerWebview.InsertAllMaterials(material) }
  override insertQuestionBank(questions: string): void { return this.registerWebview.InsertQuestionBank(questions) }
}
