/**
 * Describes the editor's settings in three groups, render, ui and resource, and gives their
 * defaults. Callers may leave out groups or single members; the editor lays what they give over
 * the defaults.
 */
export type Device = 'pc' | 'android'
export type Protocol = 'webview' | 'iframe' | 'documentEvent'

export interface RenderOptions {
  fontsize: number
  autoresize: boolean
  padding: number[]
  fontcolor: string
  colors: string[]
}

export interface UiOptions {
  device?: Device
  scale?: number
  protocol?: Protocol
}

export interface ResourceOptions {
  /** The folder of the typesetter's fonts. */
  path?: string
}

export interface EditorOptions {
  render: RenderOptions
  ui: UiOptions
  resource: ResourceOptions
}

export type CallerOptions = { [Group in keyof EditorOptions]?: Partial<EditorOptions[Group]> }

export const colorConf = {
  colors: ['#000000', '#FF0000', '#0000FF', '#008000', '#800080', '#FFA500'],
}

/**
 * With no protocol here, an editor connects to a host only when its caller names one.
 */
export const defaultOptions: EditorOptions = {
  render: {
    fontsize: 50,
    autoresize: false,
    padding: [0, 5],
    fontcolor: '#000000',
    colors: colorConf.colors,
  },
  ui: {},
  resource: {},
}
