import { WebViewFacade } from './WebViewFacade'

/** What the Windows and the Qt host share: the same operations under the same PascalCase names. */
export abstract class DesktopWebViewFacade extends WebViewFacade {
  override insertGuShiCi(poem: string, flag = false): void { this.registerWebview.InsertGuShiCi(poem, flag) }
  override closeWindow(): void { this.registerWebview.CloseWindow() }
  override hideWindow(): void { this.registerWebview.HideWindow() }
  override insertPhysicalMapPng(picture: string): void { this.registerWebview.InsertPhysicalMapPng(picture) }
  override tryLogin(): void { this.registerWebview.TryLogin() }
  override saveImage(picture: string): void { this.registerWebview.SaveImage(picture) }
  override createSuccess(id: unknown, name: string): void { this.registerWebview.CreateSuccess(id, name) }
  override changePageTitle(title: string): void { this.registerWebview.ChangePageTitle(title) }
  override openCourseware(id: number): void { this.registerWebview.OpenCourseware(id) }
  override insert(pages: string): void { this.registerWebview.Insert(pages) }
  override openWebPage(address: string): void { this.registerWebview.OpenWebPage(address) }
  override insertBroad(records: string): void { this.registerWebview.InsertBroad(records) }
  override insertTable(picture: string): void { this.registerWebview.InsertTable(picture) }
  override insertMaterial(material: string): void { this.registerWebview.InsertMaterial(material) }
  override insertAllMaterials(material: string): void { this.registerWebview.InsertAllMaterials(material) }
  override insertQuestionBank(questions: string): void { this.registerWebview.InsertQuestionBank(questions) }
}
