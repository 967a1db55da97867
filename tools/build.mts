// Builds the web app into dist/ when its sources have changed since the last time.
import { spawnSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { readFile, writeFile } from 'node:fs/promises'
import { promisify } from 'node:util'
import { brotliCompress } from 'node:zlib'
import { sandboxBuild } from '../sandbox/build.mts'
import { joinScripts } from './joinScripts.mts'

const sources = [
  'tools',
  'src',
  'public',
  'app.json',
  'app.config.js',
  'metro.config.js',
  'package-lock.json',
  'tsconfig.json',
  'sandbox/build.mts',
]
const stampFile = 'dist/.sources'

const hash = createHash('sha256')
for (const source of sources) {
  const files = source.includes('.') ? [source] : listFiles(source)
  for (const file of files) hash.update(file).update(readFileSync(file))
}
const stamp = hash.digest('hex')

if (!existsSync(stampFile) || readFileSync(stampFile, 'utf8') !== stamp) {
  console.log('Building the web app …')
  const { status, stdout, stderr } = spawnSync('expo', ['export', '--platform', 'web'], {
    encoding: 'utf8',
    shell: process.platform === 'win32',
    env: { ...process.env, ...sandboxBuild },
  })
  if (status !== 0) {
    console.error(stdout, stderr)
    process.exit(status ?? 1)
  }
  joinScripts('dist')
  await Promise.all(listFiles('dist').map(pack))
  writeFileSync(stampFile, stamp)
}

/** Puts a packed copy beside a file, for servers that hand it out in its place. Pictures and fonts are packed already. */
async function pack(file: string) {
  if (/\.(html|js|css|json|svg|ttf|wasm)$/.test(file))
    await writeFile(`${file}.br`, await promisify(brotliCompress)(await readFile(file)))
}

function listFiles(folder: string) {
  return readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter(entry => entry.isFile())
    .map(entry => `${entry.parentPath}/${entry.name}`)
    .sort()
}
