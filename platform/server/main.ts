/*
 * Starts the platform on PORT, or 4300 without one, and prints where to open it; an error on the
 * server, such as a taken port, ends the process with code 1.
 */
import { createPlatform } from './createPlatform.ts'

const port = Number(process.env.PORT ?? 4300)
const develop = process.env.DEVELOP

const server = await createPlatform({ develop })
server.on('error', (error: NodeJS.ErrnoException) => {
  const taken = error.code === 'EADDRINUSE'
  console.error(taken ? `Port ${port} is taken. Choose another: PORT=4301 npm start` : error.message)
  process.exit(1)
})
server.listen(port, () => {
  console.log(`\n  The whiteboards are open at http://localhost:${port}/\n`)
  if (develop) console.log(`  ${develop} reloads live at http://${develop}.windows.localhost:${port}/\n`)
})
