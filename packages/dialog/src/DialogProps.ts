/** What every dialog of the apps takes. Attributes beyond it go to the kit's dialog: `destroy-on-close`, `class`, … */
export interface DialogProps {
  width?: number | string
  title?: string
  /**
   * What the confirm button does, from whoever opened the dialog. The frame waits for it and then closes, unless the
   * answer is `false` or the work fails. A closed dialog's work goes on, and never closes one that was opened since.
   */
  work?: () => unknown
  /** Something else that the dialog stands for is on its way: body and buttons wait, and only the cross closes. */
  loading?: boolean
  confirmText?: string
  cancelText?: string
  disabledConfirm?: boolean
  showFooter?: boolean
  /** Puts the cancel button first. */
  cancelFirst?: boolean
}
