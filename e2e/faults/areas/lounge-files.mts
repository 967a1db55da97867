import { readFileSync } from 'node:fs'
import type { Page } from 'playwright-core'
import { loungeId } from '../../../sandbox/seeds/lounge.mts'
import { dialogs, personId, pickFromMenu, press, type Screens, seen, type Writes, yes } from '../describe.mts'
import { changing } from '../together.mts'

const photos = { who: 'teacher', at: `/lounge/${loungeId('Photos')}` }
const asAdmin = { ...photos, who: 'admin' }

/** Chooses from the menu of a folder or file. */
const choose = (item: string, action: string) => (page: Page) => pickFromMenu(page, `Actions for ${item}`, action)

const choosePeople = (item: string) => async (page: Page) => {
  await choose(item, 'Share')(page)
  await press(page, 'Include Specific People')
  await press(page, 'Teachers')
}

/** Ticks a colleague among those who see an item. */
const tickColleague = (page: Page) => page.getByRole('checkbox', { name: 'Grace Whitfield' }).click()

/** Shows it to somebody else as well. */
function letIn({ shared_with }: { shared_with: { viewers: string[] } }) {
  const samuel = personId('samuel.odermatt')
  if (!shared_with.viewers.includes(samuel)) shared_with.viewers.push(samuel)
}

const picture = readFileSync(new URL('../../../sandbox/photos/garden.jpg', import.meta.url))

export const writes: Writes = {
  createAsset: {
    ...photos,
    request: 'POST /assets',
    async send(page) {
      const chooser = page.waitForEvent('filechooser')
      await press(page, 'Upload Media Files')
      await (await chooser).setFiles({ name: 'Garden.jpg', mimeType: 'image/jpeg', buffer: picture })
    },
  },
  uploadFileToUrl:
    'It goes to the storage, not to the school. A story of the lounge tries one that gets lost on its way.',
  updateAsset: {
    ...asAdmin,
    open: choose('Climbing.jpg', 'Rename'),
    fill: { Name: 'On the wall.jpg' },
    request: 'PUT /assets/*',
    send: 'Done',
  },
  'updateAsset: who sees it': {
    ...photos,
    open: choosePeople('Climbing.jpg'),
    enter: tickColleague,
    meanwhile: changing(
      `/assets/${loungeId('Photos', 'Climbing.jpg')}`,
      ({ asset }) => letIn(asset),
      ({ asset }) => [`PUT /assets/${asset.ref_id}`, { assets: asset }],
    ),
    request: 'PUT /assets/*',
    send: 'Done',
  },
  deleteAsset: {
    ...asAdmin,
    open: choose('Climbing.jpg', 'Delete'),
    request: 'DELETE /assets/*',
    send: yes,
  },
  createFolder: {
    ...photos,
    open: page => press(page, 'Create Folder'),
    fill: { 'Folder Name': 'Winter' },
    request: 'POST /folders',
    send: 'Done',
  },
  updateFolder: {
    ...asAdmin,
    open: choose('Forest days', 'Rename'),
    fill: { Name: 'In the forest' },
    request: 'PUT /folders/*',
    send: 'Done',
  },
  'updateFolder: who sees it': {
    ...photos,
    open: choosePeople('Forest days'),
    enter: tickColleague,
    meanwhile: changing(`/folders/${loungeId('Photos', 'Forest days')}`, ({ folder }) => letIn(folder)),
    request: 'PUT /folders/*',
    send: 'Done',
  },
  'updateFolder: for all families again': {
    ...photos,
    async open(page) {
      await choose('Swimming course', 'Share')(page)
      await press(page, 'Include Specific People')
      await press(page, 'Teachers')
      await page.getByRole('checkbox', { name: 'Samuel Odermatt', checked: true }).click()
      await press(page, 'Groups')
      await page.getByRole('checkbox', { name: 'Cedar', exact: true }).click()
      await page.getByRole('checkbox', { name: 'Jana Keller', checked: true }).click()
      await press(page, 'Done')
    },
    request: 'PUT /folders/*',
    send: yes,
  },
  deleteFolder: {
    ...asAdmin,
    open: choose('Forest days', 'Delete'),
    request: 'DELETE /folders/*',
    send: yes,
  },
  folderDownload: {
    ...photos,
    open: choose('Forest days', 'Download'),
    request: 'GET /downloads/*/folder',
    send: 'Send Via Email',
    isRepeatable: true,
  },
}

const list = { mode: 'private', folder_id: loungeId('Photos'), filter: { mime_type: 'image', shared_parent: true } }

export const screens: Screens = {
  'picture among those of its list': {
    who: 'parent',
    at: `/assets/${loungeId('Photos', 'Puddles.jpg')}?assetsQueryPayload=${encodeURIComponent(JSON.stringify(list))}`,
  },
  'lounge, who sees a picture': { ...photos, open: choose('Climbing.jpg', 'Details') },
  'lounge, choosing people': {
    ...photos,
    async open(page) {
      await choosePeople('Climbing.jpg')(page)
      await press(page, 'Groups')
      await seen(dialogs(page).last().getByRole('checkbox', { name: 'Cedar' })).click()
    },
  },
  'link of a paper': {
    who: 'teacher',
    at: `/lounge/${loungeId('Information')}`,
    open: choose('What to bring.pdf', 'Get Link'),
  },
}
