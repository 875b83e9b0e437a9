/** What every dialog of the apps takes. Attributes beyond it go to the kit's dialog: `destroy-on-close`, `class`, … */
export interface DialogProps {
  width?: number | string
  title?: string
  /** The dialog's work runs: body and buttons wait, and only the cross closes. */
  loading?: boolean
  confirmText?: string
  cancelText?: string
  disabledConfirm?: boolean
  showFooter?: boolean
}
