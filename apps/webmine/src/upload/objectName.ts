/** Names of stored objects, and the paths under which they are read. */

const forbidden = /[#?%&{}<>*:$!'"@+`|=,;[\]^]/g

const controlCharacters = /[\u0000-\u001F\u007F]/g // oxlint-disable-line no-control-regex -- these are what has to go

export function sanitizeRemoteName(text: string): string {
  const clean = text
    .replace(/[/\\]/g, '_')
    .replace(controlCharacters, '')
    .replace(/\s+/g, '_')
    .replace(forbidden, '_')
    .replace(/_+/g, '_')
    .replace(/^[_.]+|[_.]+$/g, '')
    .slice(0, 80)
  return clean || 'file'
}

export function joinRemotePath(dir: string, name: string): string {
  const folder = dir.replace(/\/+$/, '')
  const ownName = name.replace(/^\/+/, '')
  return folder ? `${folder}/${ownName}` : ownName
}

export function encodeObjectPath(path: string): string {
  return path
    .replace(/^\/+/, '')
    .split('/')
    .map((segment) => encodeURIComponent(segment).replaceAll('(', '%28').replaceAll(')', '%29'))
    .join('/')
}

/**
 * The names that a file may take in a directory, in the order in which they are tried: its own while that is
 * free, else one that no other file has.
 */
export function objectNamesOf(file: File, dir = ''): string[] {
  if (!file.name) throw new Error('无法格式化文件地址，文件不存在！')
  const dot = file.name.lastIndexOf('.')
  const [base, suffix] = dot < 0 ? [file.name, ''] : [file.name.slice(0, dot), file.name.slice(dot)]
  const name = sanitizeRemoteName(base)
  const fingerprint = fingerprintOf(file)
  return ['', `_${fingerprint}`, `_${fingerprint}_${Date.now().toString(36)}`]
    .map((addition) => joinRemotePath(dir, `${name}${addition}${suffix}`))
}

/** Tells files of one name apart: FNV-1a with 32 bits over what is known without reading them. */
function fingerprintOf({ name, size, lastModified }: File): string {
  let hash = 2166136261
  const text = `${name}|${size}|${lastModified}`
  for (let index = 0; index < text.length; index++) hash = Math.imul(hash ^ text.charCodeAt(index), 16777619)
  return (hash >>> 0).toString(16)
}
