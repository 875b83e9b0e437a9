const units = [
  { ms: 86_400_000, key: 'days' },
  { ms: 3_600_000, key: 'hours' },
  { ms: 60_000, key: 'minutes' },
]

/** How long a link still opens, in its largest whole unit: "6天". */
export function validityText(remainingMs: number, isPermanent: boolean, t: (key: string) => string): string {
  if (isPermanent) return t('editor.shareModal.permanent')
  const unit = units.find(({ ms }) => remainingMs >= ms)
  return unit ? `${Math.floor(remainingMs / unit.ms)}${t(`editor.shareModal.${unit.key}`)}` : t('editor.shareModal.expiringSoon')
}
