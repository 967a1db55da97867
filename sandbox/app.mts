import { spawn } from 'node:child_process'
import { existsSync, readFileSync, statSync } from 'node:fs'
import http, { type IncomingMessage, type ServerResponse } from 'node:http'
import { connect } from 'node:net'
import { extname, join, normalize } from 'node:path'
import type { Duplex } from 'node:stream'
import { brotliCompressSync, constants } from 'node:zlib'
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
const packed = new Map<string, Buffer>()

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
  const isPacked = /text|json|svg|wasm/.test(type) && /\bbr\b/.test(String(request.headers['accept-encoding']))
  const body = isPacked ? pack(file) : readFileSync(file)
  response.writeHead(200, {
    'content-type': type,
    'cache-control': cache,
    'content-length': body.length,
    ...(isPacked && { 'content-encoding': 'br' }),
  })
  response.end(body)
}

function pack(file: string) {
  const key = `${file} ${statSync(file).mtimeMs}`
  const known = packed.get(key)
  if (known) return known
  const body = brotliCompressSync(readFileSync(file), { params: { [constants.BROTLI_PARAM_QUALITY]: 9 } })
  packed.set(key, body)
  return body
}

const bundlerPort = 8081

/** Runs the bundler, which builds the app anew at every change. */
export function startBundler() {
  const bundler = spawn('expo', ['start', '--web', '--port', String(bundlerPort)], {
    stdio: ['ignore', 'inherit', 'inherit'],
    shell: process.platform === 'win32',
    env: { ...process.env, ...sandboxBuild, BROWSER: 'none' },
  })
  bundler.on('exit', code => process.exit(code ?? 1))
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => bundler.kill(signal))
}

export function passToBundler(request: IncomingMessage, response: ServerResponse) {
  const { url: path, method, headers } = request
  const passed = http.request({ host: '127.0.0.1', port: bundlerPort, path, method, headers }, answer => {
    response.writeHead(answer.statusCode!, answer.headers)
    answer.pipe(response)
  })
  passed.on('error', () => {
    response.writeHead(503, { 'content-type': 'text/html; charset=utf-8' })
    response.end('<meta http-equiv="refresh" content="1">The app is being built …')
  })
  request.pipe(passed)
}

export function passSocketToBundler({ method, url, headers }: IncomingMessage, socket: Duplex, head: Buffer) {
  const passed = connect(bundlerPort, '127.0.0.1', () => {
    const lines = Object.entries(headers).map(([name, value]) => `${name}: ${value}`)
    passed.write(`${method} ${url} HTTP/1.1\r\n${lines.join('\r\n')}\r\n\r\n`)
    passed.write(head)
    socket.pipe(passed).pipe(socket)
  })
  passed.on('error', () => socket.destroy())
  socket.on('error', () => passed.destroy())
}
