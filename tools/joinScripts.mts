import { createHash } from 'node:crypto'
import { mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'

const folder = '/_expo/static/js/web/'
/** Whatever loads a screen lists all of its files. */
const fileLists = /\["\/_expo\/[^\]]+\]/g

/** A request costs an old phone on a weak line as much time as this many bytes of a script before it is packed. */
const requestCost = 20_000

/** Files that travel together, and the places in the app that need any of them. */
type Group = { files: string[]; size: number; users: Set<string> }

/**
 * The bundler makes a file of each set of modules that the same screens share, which gives hundreds of tiny ones. This
 * joins those that are mostly needed together: where some places need only one of them, they lose less by its size than
 * the others win by the request.
 */
export function joinScripts(dist: string) {
  const scripts = new Map(
    readdirSync(dist + folder).map(name => [folder + name, readFileSync(dist + folder + name, 'utf8')]),
  )
  const users = new Map([...scripts.keys()].map(file => [file, new Set<string>()]))
  for (const list of [...scripts.values()].flatMap(script => script.match(fileLists) ?? [])) {
    for (const file of JSON.parse(list)) users.get(file)!.add(list)
  }
  const groups = join([...users].map(([file, users]) => ({ files: [file], size: scripts.get(file)!.length, users })))

  // The scripts name each other, so all of them move when one changes: browsers keep what they have read for good.
  const joined = groups.map(({ files }) => files.map(file => scripts.get(file)).join('\n'))
  const version = createHash('sha256').update(joined.join('\n')).digest('hex').slice(0, 16)
  const address = (group: number) => `${folder}${version}/${group}.js`
  const addresses = new Map(groups.flatMap(({ files }, i) => files.map(file => [file, address(i)])))

  rmSync(dist + folder, { recursive: true })
  mkdirSync(`${dist}${folder}${version}`, { recursive: true })
  for (const [i, script] of joined.entries()) {
    const moved = script.replace(fileLists, list =>
      JSON.stringify([...new Set(JSON.parse(list).map((file: string) => addresses.get(file)))]),
    )
    writeFileSync(dist + address(i), moved)
  }
  const page = readFileSync(`${dist}/index.html`, 'utf8')
  const moved = page.replace(/(?<=<script src=")[^"]+/g, file => addresses.get(file) ?? file)
  writeFileSync(`${dist}/index.html`, moved)
}

function join(groups: Group[]) {
  const waiting = [...groups]
  const joined: Group[] = []
  for (;;) {
    waiting.sort((a, b) => b.size - a.size)
    const smallest = waiting.pop()
    if (!smallest) return joined
    const gains = waiting.map(other => gain(smallest, other))
    const best = Math.max(0, ...gains)
    if (best === 0) joined.push(smallest)
    else {
      const [other] = waiting.splice(gains.indexOf(best), 1)
      waiting.push({
        files: [...smallest.files, ...other!.files],
        size: smallest.size + other!.size,
        users: smallest.users.union(other!.users),
      })
    }
  }
}

/** What two groups win as one, in bytes over all places that need them. */
function gain(a: Group, b: Group) {
  const both = a.users.intersection(b.users).size
  return both * requestCost - a.size * (b.users.size - both) - b.size * (a.users.size - both)
}
