import { settings } from '../shell/settings'

/** What the program sets of its plugins, by their names. */
export const editorPluginOptions = {
  /** Offered by "/" in an empty paragraph. */
  toolbar: { config: ['image-uploader', 'table', 'custom-formula', 'custom-appendix'] },
  heading: { enableTypes: [1, 2, 3, 4] as (1 | 2 | 3 | 4)[] },
  'image-uploader': { multiple: 2, limitSize: 5 * 1024 * 1024 },
  'custom-appendix': { accept: '.pdf,.docx,.xlsx,.mp4,.mp3', limitSize: 50 * 1024 * 1024 },
  'file-uploader': { action: `${settings.editorServices}/upload/file` },
  'video-uploader': { action: `${settings.editorServices}/upload/video`, limitSize: 50 * 1024 * 1024 },
  math: { action: `${settings.editorServices}/latex` },
  mention: { action: `${settings.editorServices}/user/search` },
}
