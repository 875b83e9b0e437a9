import { openNewPage } from '../shell/host/openPages'
import { runForTeacher } from '../shell/http/runForTeacher'
import { useI18n } from '../shell/locale/LocaleManager'
import { settings } from '../shell/settings'
import { useToast } from '../ui/useToast'

/** Opens a document of the document server in the host. Without a server it says so. */
export function openAgreement(agreement: 'UserAgreement' | 'Privacy' | 'Disclaimer', language: 'CN' | 'EN'): void {
  if (!settings.documentServer) {
    console.error('The build lacks its setting "VITE_DOCUMENT_SERVER"')
    useToast().error(useI18n().t('sys.api.errMsg404'))
    return
  }
  const { href } = new URL(`${settings.documentServer}/protocol/zumbra${agreement}-2/${language}`, location.href)
  void runForTeacher('open an agreement', () => openNewPage(href))
}
