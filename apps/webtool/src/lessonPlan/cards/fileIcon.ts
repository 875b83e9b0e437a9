const known = ['pdf', 'docx', 'xlsx', 'mp4', 'mp3']

/** The sprite's icon for a file's extension. */
export function fileIcon(extension = ''): string {
  return `file-${known.includes(extension) ? extension : 'other'}`
}
