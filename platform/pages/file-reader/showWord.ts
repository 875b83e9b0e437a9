/*
 * Converts a Word document to HTML with mammoth and puts the markup into the given element.
 */
import { convertToHtml } from 'mammoth'
import type { Reader } from './main'

export const showWord: Reader = async (file, into) => {
  const { value } = await convertToHtml({ arrayBuffer: await file.arrayBuffer() })
  into.innerHTML = value
}
