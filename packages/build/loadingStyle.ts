import type { Plugin } from 'vite'

const importsLoading = /import\s*\{[^}]*\bvLoading\b[^}]*\}\s*from\s*['"]element-plus['"]/

/** Brings the styles of `vLoading`. The kit's own plugin knows only names that begin with "El". */
export function loadingStyle(): Plugin {
  return {
    name: 'loading-style',
    enforce: 'post',
    transform: (code, id) => (id.includes('/node_modules/') || !importsLoading.test(code)
      ? undefined
      : { code: `import 'element-plus/es/components/loading/style/css';${code}`, map: null }),
  }
}
