import { readFileSync } from 'node:fs'
import { pdf } from '../pdf.mts'
import type { StoredFile } from './files.mts'
import { idOf } from './ids.mts'
import { seedRooms } from './rooms.mts'

type StoredItem = {
  _id: string
  /** By which it is asked for, and by which others name it. */
  ref_id: string
  name: string
  /** That of its root folder. */
  category: string
  /** The folder around it, by its `ref_id`; root folders have none. */
  parent_id?: string
  /** The room that it belongs to, by its `ref_id`. */
  group_id?: string
  created_at: string
  /** Who has added it; the school's own folders stay. */
  creator_id?: string
  /** Who has been chosen to see it; nobody as long as whoever sees the folder around it sees it, too. */
  viewers: string[]
  /** Everybody sees it, with an account or without. */
  isPublic?: true
}

export type StoredFolder = StoredItem & {
  /** The parents whose papers lie in it. */
  family_ids?: string[]
}

export type StoredAsset = StoredItem & {
  parent_id: string
  type: string
  /** In kilobytes; the school writes some as a text. */
  size: number | string
  /** Its name in the storage. A paper without one is written when somebody fetches it. */
  blob?: string
  /** The name of a picture of it in the storage. */
  thumbnail?: string
}

/**
 * By what a seeded folder or file is asked for: `loungeId('Photos', 'Forest days', 'Spring')`. The same at every start.
 */
export const loungeId = (...way: string[]) => way.reduce((around, name) => idOf(`${name} in ${around}`), 'the lounge')

const minute = 60 * 1000
const day = 24 * 60 * minute

const teacher = idOf('teacher@oakvane.test')
const ana = idOf('ana.ferreira@oakvane.test')
const admin = idOf('admin@oakvane.test')

const read = (name: string) => new Blob([readFileSync(new URL(`../photos/${name}`, import.meta.url))])
const photos = {
  'Forest day': read('forest-day.jpg'),
  'On our way': read('handcart.jpg'),
  'Tall tree': read('tall-tree.jpg'),
  Puddles: read('puddles.jpg'),
  Pumpkins: read('pumpkins.jpg'),
  'Reading corner': read('reading-corner.jpg'),
  'Lantern walk': read('lantern-walk.jpg'),
  Climbing: read('climbing.jpg'),
  'First snow': read('first-snow.jpg'),
  'At the lake': read('lake.jpg'),
  'School garden': read('garden.jpg'),
  Leaves: read('leaves.jpg'),
}
const titles = Object.keys(photos) as (keyof typeof photos)[]
const film = read('outing.webm')
const movingPicture = read('on-the-way.gif')

/** The lounge of a school that has been busy for a while. */
export function seedLounge() {
  const folders: StoredFolder[] = []
  const assets: StoredAsset[] = []
  const files = new Map<string, StoredFile>()
  let count = 0

  function item(name: string, parent?: StoredFolder) {
    const ref_id = parent ? idOf(`${name} in ${parent.ref_id}`) : loungeId(name)
    count += 1
    return {
      _id: idOf(`record of ${ref_id}`),
      ref_id,
      name,
      // The later it is named here, the older it is among those of its day.
      created_at: new Date(Date.now() - count * minute).toISOString(),
      viewers: [],
      ...(parent && { category: parent.category, parent_id: parent.ref_id }),
      ...(parent?.group_id && { group_id: parent.group_id }),
    }
  }

  function root(name: string, category: string) {
    const folder: StoredFolder = { ...item(name), category }
    folders.push(folder)
    return folder
  }

  function folder(parent: StoredFolder, name: string, more: Partial<StoredFolder> = {}) {
    const added: StoredFolder = { ...item(name, parent), category: parent.category, ...more }
    folders.push(added)
    return added
  }

  type More = Partial<StoredAsset> & { daysOld?: number }

  function file(parent: StoredFolder, name: string, type: string, content: Blob, { daysOld = 0, ...more }: More = {}) {
    const added = { ...item(name, parent), category: parent.category, parent_id: parent.ref_id }
    const blob = idOf(`${added._id} in the storage`)
    files.set(blob, { name, type, content })
    added.created_at = new Date(Date.parse(added.created_at) - daysOld * day).toISOString()
    const size = Math.ceil(content.size / 1000)
    assets.push({ ...added, type, size, blob, creator_id: count % 2 ? teacher : ana, ...more })
  }

  function photo(parent: StoredFolder, i: number, more?: More) {
    const title = titles[i % titles.length]!
    const turn = Math.floor(i / titles.length)
    const name = turn > 0 ? `${title} ${turn + 1}.jpg` : `${title}.jpg`
    file(parent, name, 'image/jpeg', photos[title], more)
    const added = assets.at(-1)!
    added.thumbnail = added.blob
  }

  const album = (parent: StoredFolder, name: string, size: number, more?: Partial<StoredFolder>) => {
    const added = folder(parent, name, { creator_id: teacher, ...more })
    for (let i = 0; i < size; i++) photo(added, i)
    return added
  }

  const paper = (parent: StoredFolder, name: string, lines: string[], more?: More) =>
    file(parent, `${name}.pdf`, 'application/pdf', new Blob([pdf([name, ...lines])]), { creator_id: admin, ...more })

  const photosRoot = root('Photos', 'photos')
  const ages = [...Array(8).fill(3), ...Array(8).fill(10), ...Array(8).fill(20), ...Array(6).fill(40)]
  for (const [i, daysOld] of ages.entries()) photo(photosRoot, i, { daysOld, ...(i % 5 === 0 && { size: '1500' }) })
  const thumbnail = assets[1]!.blob
  file(photosRoot, 'Handcart.webm', 'video/webm', film, { thumbnail, daysOld: 3 })
  file(photosRoot, 'Off we go.webm', 'video/webm', film, { thumbnail, daysOld: 20, size: '2400' })
  file(photosRoot, 'Nobody looks.webm', 'video/webm', film, { daysOld: 40 })
  file(photosRoot, 'Wheels.gif', 'image/gif', movingPicture, { daysOld: 10 })
  assets.at(-1)!.thumbnail = assets.at(-1)!.blob

  const forest = album(photosRoot, 'Forest days', 5)
  album(forest, 'Spring', 4)
  album(forest, 'Autumn', 3)
  const jonas = idOf('parent2@oakvane.test')
  album(photosRoot, 'Swimming course', 4, { viewers: [jonas, idOf('samuel.odermatt@oakvane.test')] })
  album(photosRoot, 'Open day', 4, { isPublic: true })
  album(photosRoot, 'Sports day', 250)
  const year = album(photosRoot, 'The year in weeks', 0)
  for (let week = 1; week <= 30; week++) album(year, `Week ${week}`, 1)

  const information = root('Information', 'information')
  paper(information, 'School holidays', ['Autumn: two weeks in October', 'Winter: Christmas to 4 January'])
  paper(information, 'What to bring', ['Rain jacket', 'Slippers', 'Sun hat'], { daysOld: 10, size: '48' })
  const song = 'The wheels on the cart go round and round.\n'
  file(information, 'Song of the month.txt', 'text/plain', new Blob([song]), { daysOld: 20 })
  const council = folder(information, 'Parents’ council', { creator_id: admin })
  paper(council, 'Minutes of the autumn meeting', ['The summer party was a joy.'], { daysOld: 40 })

  const documents = root('Documents', 'documents')
  const families = { Brunner: ['parent', 'partner'], Keller: ['parent2'], Tschudi: ['parent3'], Marti: ['parent5'] }
  for (const [name, parents] of Object.entries(families)) {
    const family_ids = parents.map(parent => idOf(`${parent}@oakvane.test`))
    const own = folder(documents, `Family ${name}`, { family_ids })
    paper(own, 'Welcome', [`We look forward to you, family ${name}.`], { daysOld: 40 })
    const contract = { ...item('Care contract', own), category: own.category, parent_id: own.ref_id }
    assets.push({ ...contract, type: 'application/pdf', size: 48, creator_id: admin })
  }

  const rooms = root('Rooms', 'rooms')
  // She has no child in that room.
  const mara = idOf('parent@oakvane.test')
  for (const [i, { ref_id, name }] of seedRooms().entries()) {
    const own = folder(rooms, name, { group_id: ref_id })
    paper(own, `This week in ${name}`, ['Monday: painting', 'Tuesday: forest', 'Wednesday: baking'])
    for (let k = 0; k < 3; k++) photo(own, (i + k) % titles.length)
    if (name === 'Acorn') album(own, 'Baking bread', 6)
    if (name !== 'Cedar') continue
    album(album(own, 'Puppet show', 5, { viewers: [mara] }), 'Behind the stage', 2)
    photo(own, 6, { viewers: [mara] })
  }

  root('Shared with me', 'shared_with_me')

  const everybody = root('For everybody', 'faq')
  paper(everybody, 'School handbook', ['We open at 7:00.', 'Children wear slippers inside.'], { daysOld: 40 })
  album(everybody, 'Our house', 5)

  paper(root('Newsletters', 'newsletters'), 'Newsletter', ['The oak has lost its leaves.'], { daysOld: 20 })

  return { folders, assets, files }
}
