/*
 * Checks which picture addresses are left in pasted markup and how many pictures are counted as
 * missing, with RTF text at hand or without.
 */
import { expect, it } from 'vitest'
import { takeLocalPictures } from './localPictures'

const parse = (html: string) => new DOMParser().parseFromString(html, 'text/html').body

/**
 * Two pictures count here, the PNG and the JPEG; the one for lists and the WMF don't. The PNG
 * bytes 89 50 are split by a line break and give iVA= in base64.
 */
const rtf = String.raw`{\rtf1{\*\listpicture{\pict\pngblip 00}}\pard\'b4\'ba {\*\shppict{\pict{\*\picprop a}\picw9\pngblip\bliptag-1{\*\blipuid 99}89
50}}{\nonshppict{\pict\wmetafile8 01}}{\pict\jpegblip ffd8}}`

it.each([
  ['both', '<img src="file:///C:/1.png"><img src="file:///C:/2.jpg">', rtf, 0, ['data:image/png;base64,iVA=', 'data:image/jpeg;base64,/9g=']],
  ['none, as they can\'t be told apart', '<img src="file:///C:/1.png">', rtf, 1, []],
  ['none', '<img src="blob:https://other/1"><img src="https://school.example/a.png">', '', 1, ['https://school.example/a.png']],
])('takes %s of the pictures that lie on the disk of a word processor', (_case, html, text, missing, sources) => {
  const body = parse(html)
  expect(takeLocalPictures(body, () => text)).toBe(missing)
  expect([...body.querySelectorAll('img')].map((picture) => picture.getAttribute('src'))).toEqual(sources)
})
