import { globSync, readFileSync } from 'node:fs'
import type { Screens, Writes } from './describe.mts'

const findAll = (files: string, pattern: RegExp) =>
  globSync(files, { exclude: ['**/*.test.*', '**/_layout.tsx', 'src/features/gallery/**'] }).flatMap(file =>
    [...readFileSync(file, 'utf8').matchAll(pattern)].map(([, name]) => ({ file, name: name! })),
  )

const endpointOf = (name: string) => name.split(':')[0]!

/** What the app has and nobody has described, and descriptions of what it no longer has. */
export function findGaps(writes: Writes, screens: Screens) {
  const sent = new Set(
    // One write is sent by a hook of the core, which several screens share.
    findAll('src/{features/**/*,shell/**/*,ui/**/*,core/api/familyLead}.{ts,tsx}', /\buse(\w+)Mutation\b/g).map(
      ({ name }) => name[0]!.toLowerCase() + name.slice(1),
    ),
  )
  const described = new Set(Object.keys(writes).map(endpointOf))

  const addresses = Object.values(screens).map(({ at = '' }) => at.split('?')[0]!)
  const routes = findAll('src/app/**/*.tsx', /lazyScreen\(\(\) => import\('(.+)'\)/g)
    .filter(({ name }) => !name.includes('/gallery/'))
    .map(({ file }) => file.replace(/^src\/app|\/\([^)]+\)|(\/index)?\.tsx$/g, ''))
  const isOpened = (route: string) =>
    addresses.some(address => new RegExp(`^${route.replaceAll(/\[[^\]]+\]/g, '[^/]+')}$`).test(address))

  return [
    ...[...sent].filter(name => !described.has(name)).map(name => `${name} is sent by a screen and not described`),
    ...[...described].filter(name => !sent.has(name)).map(name => `${name} is described, and no screen sends it`),
    ...routes.filter(route => !isOpened(route)).map(route => `${route} is a screen that nobody has described`),
  ]
}
