import type { LoungeFolder } from '@/core/api/lounge'
import { choicesAt } from './useContentChoice'

const folder = (category: string): LoungeFolder => ({ _id: '1', ref_id: category, name: category, category })
const at = (root: string, inside = root) => ({
  mode: 'private' as const,
  folderId: inside,
  root: folder(root),
  folder: folder(inside),
})

test.each([
  ['the photos', at('photos'), 'period'],
  ['the information', at('information'), 'period type'],
  ['the papers', at('documents'), ''],
  ['an album that others have shared', at('shared_with_me', 'photos'), 'period'],
  ['a shared album that is on its way', { ...at('shared_with_me'), folder: undefined }, 'period'],
  ['a folder that is on its way', { ...at('rooms'), folder: undefined }, 'period type'],
  ['the public lounge', { mode: 'public' as const }, 'period type'],
  ['a link whose folder is on its way', { mode: 'shares' as const, folderId: 'june' }, 'period'],
])('on a large screen %s can be narrowed by', (_, place, expected) => {
  const { hasPeriod, hasType } = choicesAt(place, true)
  expect([hasPeriod && 'period', hasType && 'type'].filter(Boolean).join(' ')).toBe(expected)
})
