import { spawn } from 'node:child_process'
import { root } from './install.mjs'

/** Runs a program of the packages to its end, and answers its exit code and what it told. */
export async function runNode([program, ...args], { cwd = root, env = {} } = {}) {
  const child = spawn(process.execPath, [`${root}/node_modules/${program}`, ...args], { cwd, env: { ...process.env, ...env } })
  let told = ''
  for (const stream of [child.stdout, child.stderr]) stream.on('data', (text) => { told += text })
  const code = await new Promise((resolve) => { child.on('close', resolve) })
  return { code, told }
}
