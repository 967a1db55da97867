import { type ChildProcess, spawn } from 'node:child_process'
import { once } from 'node:events'
import { createServer } from 'node:net'

/**
 * Starts a school of its own, with the built app or with the one that is served at `app`. It ends with this process, by
 * the line between them.
 */
export async function startSchool(app?: string, tries = 3): Promise<{ site: string; school: ChildProcess }> {
  const port = await freePort()
  const env = { ...process.env, PORT: String(port), SANDBOX_APP: app }
  const school = spawn(process.execPath, ['sandbox/index.mts'], { env, stdio: ['ignore', 'pipe', 'inherit', 'ipc'] })
  const isThere = await Promise.race([
    once(school.stdout!, 'data').then(() => true),
    once(school, 'exit').then(() => false),
  ])
  if (isThere) return { site: `http://localhost:${port}`, school }
  // Somebody else may have taken the port meanwhile.
  if (tries > 1) return startSchool(app, tries - 1)
  throw new Error('The school doesn’t start.')
}

async function freePort() {
  const server = createServer().listen(0)
  await once(server, 'listening')
  const { port } = server.address() as { port: number }
  server.close()
  await once(server, 'close')
  return port
}
