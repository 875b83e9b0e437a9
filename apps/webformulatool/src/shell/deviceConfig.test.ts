/*
 * Checks what the page's address yields at a window width of 1920, including the defaults for
 * absent, empty or unknown values. For 1080 the scale is 562.5 thousandths, rounded to 563, which
 * gives 0.563 and a font size of 563 / 20 = 28.15.
 */
import { expect, it, vi } from 'vitest'
import { readDeviceConfig } from './deviceConfig.ts'

it.each([
  ['', { deviceType: 'android', protocol: 'webview', fontSize: 50, scale: 1 }],
  ['?device=pc', { deviceType: 'pc', protocol: 'documentEvent', fontSize: 30, scale: 1 }],
  ['?device=pc&protocol=iframe&width=864', { deviceType: 'pc', protocol: 'iframe', fontSize: 30, scale: 1 }],
  ['?device=android&width=1080', { deviceType: 'android', protocol: 'webview', fontSize: 28.15, scale: 0.563 }],
  ['?device=phone&width=&protocol=documentEvent', { deviceType: 'android', protocol: 'documentEvent', fontSize: 50, scale: 1 }],
])('reads "%s"', (query, config) => {
  vi.spyOn(console, 'assert').mockImplementation(() => {})
  expect(readDeviceConfig(query, 1920)).toEqual(config)
})
