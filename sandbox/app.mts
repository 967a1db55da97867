import { spawn } from 'node:child_process'
import { existsSync, readFileSync, statSync } from 'node:fs'
import http, { type IncomingMessage, type ServerResponse } from 'node:http'
import { connect } from 'node:net'
import { extname, join, normalize } from 'node:path'
import type { Duplex } from 'node:stream'
import { sandboxBuild } from './build.mts'

const dist = 'dist'
const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.ico': 'image/x-icon',
  '.wasm': 'application/wasm',
  '.woff2': 'font/woff2',
  '.ttf': 'font/ttf',
}

/** Hands out the built app: its files as they are, and the page for every other address. */
export function sendBuiltApp(request: IncomingMessage, response: ServerResponse, path: string) {
  // The app has pages below /assets as well; they have no ending.
  const isBuilt = path.startsWith('/_expo/') || (path.startsWith('/assets/') && extname(path) !== '')
  const asked = join(dist, normalize(path))
  const exists = existsSync(asked) && statSync(asked).isFile()
  // The page in place of a missing script would be run as one.
  if (isBuilt && !exists) return response.writeHead(404).end()

  const file = exists ? asked : join(dist, 'index.html')
  const type = types[extname(file)] ?? 'application/octet-stream'
  const cache = isBuilt ? 'public, max-age=31536000, immutable' : 'no-cache'
  const packed = `${file}.br`
  const isPacked = /\bbr\b/.test(String(request.headers['accept-encoding'])) && existsSync(packed)
  const body = readFileSync(isPacked ? packed : file)
  response.writeHead(200, {
    'content-type': type,
    'cache-control': cache,
    'content-length': body.length,
    ...(isPacked && { 'content-encoding': 'br' }),
  })
  response.end(body)
}

/** Runs the bundler, which builds the app anew at every change, and tells where it answers. */
export function startBundler() {
  const port = '8081'
  const bundler = spawn('expo', ['start', '--web', '--port', port], {
    stdio: ['ignore', 'inherit', 'inherit'],
    shell: process.platform === 'win32',
    env: { ...process.env, ...sandboxBuild, BROWSER: 'none' },
  })
  bundler.on('exit', code => process.exit(code ?? 1))
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => bundler.kill(signal))
  return `http://127.0.0.1:${port}`
}

/** Has the bundler answer, or whatever else hands out the app. */
export function passOn(app: string, request: IncomingMessage, response: ServerResponse) {
  const { url: path, method, headers } = request
  const passed = http.request(app, { path, method, headers }, answer => {
    response.writeHead(answer.statusCode!, answer.headers)
    answer.pipe(response)
  })
  passed.on('error', () => {
    response.writeHead(503, { 'content-type': 'text/html; charset=utf-8' })
    response.end('<meta http-equiv="refresh" content="1">The app is being built …')
  })
  request.pipe(passed)
}

export function passSocketOn(app: string, { method, url, headers }: IncomingMessage, socket: Duplex, head: Buffer) {
  const { port, hostname } = new URL(app)
  const passed = connect(Number(port), hostname, () => {
    const lines = Object.entries(headers).map(([name, value]) => `${name}: ${value}`)
    passed.write(`${method} ${url} HTTP/1.1\r\n${lines.join('\r\n')}\r\n\r\n`)
    passed.write(head)
    socket.pipe(passed).pipe(socket)
  })
  passed.on('error', () => socket.destroy())
  socket.on('error', () => passed.destroy())
}
