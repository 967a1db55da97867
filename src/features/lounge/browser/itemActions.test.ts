import type { LoungeAsset, LoungeFolder } from '@/core/api/lounge'
import { type ItemAsker, itemActions, takesViewers } from './itemActions'

const folder = (category: string, viewers: string[] = []): LoungeFolder => ({
  _id: '1',
  ref_id: 'june',
  name: 'June',
  category,
  shared_with: { viewers },
})
const file = (category: string, viewers?: string[]): LoungeAsset => ({
  ...folder(category, viewers),
  folder_id: 'photos',
  meta_data: {},
})

const nobody: ItemAsker = {
  canCreateEntity: () => false,
  canUpdateEntity: () => false,
  canDeleteEntity: () => false,
  isSignedIn: false,
  isStaff: false,
  hasRight: () => false,
  isShared: false,
  canShare: true,
}
const parent = { ...nobody, isSignedIn: true }
const colleague = { ...parent, isStaff: true, hasRight: () => true }
const owner = { ...colleague, canCreateEntity: () => true, canUpdateEntity: () => true, canDeleteEntity: () => true }
const without = (right: string): ItemAsker => ({ ...owner, hasRight: action => action !== right })

test.each([
  ['nobody, a picture', nobody, file('photos'), 'download'],
  ['a parent, a picture', parent, file('photos'), 'getLink details download'],
  ['a parent, a picture for chosen people', parent, file('photos', ['mara']), 'getLink download'],
  ['a parent, a paper', parent, file('documents'), 'download'],
  ['a colleague, a picture', colleague, file('photos'), 'share getLink details download'],
  [
    'a colleague, what others have shared',
    { ...colleague, isShared: true },
    file('photos'),
    'getLink details download',
  ],
  [
    'a colleague, in an album for chosen people',
    { ...colleague, canShare: false },
    file('photos', ['mara']),
    'getLink download',
  ],
  ['its owner, a letter', owner, file('newsletters'), 'rename getLink details download delete'],
  [
    'its owner, who may not rename',
    without('lounge.asset.rename'),
    file('photos'),
    'share getLink details download delete',
  ],
  [
    'its owner, who may not upload',
    without('lounge.asset.create'),
    file('photos'),
    'rename share getLink details download',
  ],
  ['its owner, an album', owner, folder('photos'), 'rename addAsset share getLink details download delete'],
  [
    'its owner, who makes no folders',
    without('lounge.folder.create'),
    folder('photos'),
    'addAsset share getLink details download',
  ],
  ['an admin, the folder of a family', owner, folder('documents'), 'rename addAsset delete'],
])('%s', (_, asker, item, expected) => {
  expect(itemActions(item, asker).join(' ')).toBe(expected)
})

test('people are chosen for what lies in a folder only where nobody has been chosen for the folder', () => {
  const { shared_with: _, ...unknown } = folder('photos')
  const answers = [undefined, unknown, folder('photos', ['mara']), folder('photos'), { ...unknown, shared_with: {} }]
  expect(answers.map(takesViewers)).toEqual([false, false, false, true, true])
})
