import { ANDROID_NAMESPACE } from './hosts'
import { ResourceHostAdapter } from './ResourceHostAdapter'

const pptPageInfo = 'webview_android_ppt_get_page_info_res'

export class AndroidAdapter extends ResourceHostAdapter {
  constructor() { super(ANDROID_NAMESPACE, 'Android webview (window.AndroidWebView) not found.') }

  override async getPageInfoRes(value: unknown): Promise<void> {
    this.request(pptPageInfo in this.webview ? pptPageInfo : 'getPageInfoRes', value)
  }

  returnGetPageInfoRes(value: unknown): Promise<void> { return this.getPageInfoRes(value) }
}
