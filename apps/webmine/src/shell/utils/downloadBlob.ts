/*
 * Saves data under a file name by clicking a temporary link to an object URL; an empty Blob brings
 * an error message instead.
 */
import { useToast } from '../../ui/useToast'

export function downloadBlob(data: BlobPart, fileName: string): void {
  if (data instanceof Blob && data.size === 0) {
    useToast().error('内容为空，无法下载')
    return
  }
  const link = document.createElement('a')
  link.href = URL.createObjectURL(new Blob([data]))
  link.download = fileName
  document.body.append(link)
  link.click()
  // The browser takes the address over first.
  setTimeout(() => {
    URL.revokeObjectURL(link.href)
    link.remove()
  })
}
