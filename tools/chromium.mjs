// Prints the path of a Chromium for the browser tests; installs one where the machine has none.
import { spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'

// The first one has no window to draw, and plays the tests in half the time.
const names = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']
const places = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
]

const run = (command, args) =>
  spawnSync(command, args, { encoding: 'utf8', stdio: ['ignore', 'pipe', 'ignore'] }).stdout?.trim()

const find = () =>
  process.env.CHROMIUM ||
  names.map(name => run('which', [name])).find(Boolean) ||
  places.find(existsSync) ||
  [playwrightBrowser()].find(path => path && existsSync(path))

const playwrightBrowser = () => run('node', ['-p', "require('playwright-core').chromium.executablePath()"])

function install() {
  console.error('Installing Chromium for the browser tests (once) …')
  const log = { stdio: ['ignore', 2, 2] }
  if (process.getuid?.() === 0 && run('which', ['apt-get'])) {
    spawnSync('apt-get', ['update', '-qq'], log)
    // Older Debians have the whole browser only.
    const install = name => spawnSync('apt-get', ['install', '-y', '-qq', name], log).status === 0
    install('chromium-headless-shell') || install('chromium')
  } else
    spawnSync('npx', ['playwright-core', 'install', 'chromium'], {
      ...log,
      shell: process.platform === 'win32',
    })
}

if (!find()) install()
const path = find()
if (!path) {
  console.error('No Chromium found. Install one, or name it in the setting CHROMIUM.')
  process.exit(1)
}
console.log(path)
