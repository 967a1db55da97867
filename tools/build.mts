// Builds the web app into dist/ when its sources have changed since the last time.
import { spawnSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { sandboxBuild } from '../sandbox/build.mts'

const sources = [
  'src',
  'public',
  'app.json',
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
  writeFileSync(stampFile, stamp)
}

function listFiles(folder: string) {
  return readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter(entry => entry.isFile())
    .map(entry => `${entry.parentPath}/${entry.name}`)
    .sort()
}
