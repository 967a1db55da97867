// Plays the stories of a folder, after building the app if its sources have changed since the last time:
//
//   npm run e2e                 all of them
//   npm run e2e tours leave     those whose files have one of these in their names
//
// With SITE set they play with the app that is served there, and nothing is built.
import { globSync } from 'node:fs'
import { basename } from 'node:path'
import { run } from 'node:test'
import { spec } from 'node:test/reporters'
import '../sandbox/clock.mts'
import { chooseNames } from './chooseNames.mts'

const [folder, ...words] = process.argv.slice(2)
const stories = globSync(`${folder}/*.test.mts`).map(file => basename(file, '.test.mts'))
const files = chooseNames(stories.sort(), words).map(name => `${folder}/${name}.test.mts`)
if (!process.env.SITE) await import('../tools/build.mts')

// Whoever interrupts this ends what it has started.
const stop = new AbortController()
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const)
  process.on(signal, () => {
    stop.abort()
    process.exit(1)
  })

// Whatever a story still waits for when its time is up holds nobody.
run({ files, concurrency: true, timeout: 180_000, forceExit: true, signal: stop.signal })
  .on('test:fail', () => {
    process.exitCode = 1
  })
  .compose(spec)
  .pipe(process.stdout)
