import { t } from '../shell/locale/i18n'
import { settings } from '../shell/settings'
import { useMessage } from '../shell/useMessage'

export type Agreement = 'UserAgreement' | 'Privacy' | 'Disclaimer'

/** The line that names the three of them. */
export type AgreementWords = Record<Agreement | 'agree' | 'afterFirst' | 'afterSecond' | 'afterLast', string>

/** Desktops and phones have documents of their own. */
export type AgreementEdition = 'zh-CN' | 'en-US' | 'CN' | 'EN'

/** Opens a document of the document server in whatever way the page has. Without a server it says so. */
export function openAgreement(agreement: Agreement, edition: AgreementEdition, open: (address: string) => unknown): void {
  if (!settings.documentServer) {
    console.error('The build lacks its setting "VITE_DOCUMENT_SERVER"')
    useMessage().error(t('ui.fallback.http.notFound'))
    return
  }
  open(new URL(`${settings.documentServer}/protocol/zumbra${agreement}2.1-2/${edition}`, location.href).href)
}
