import { additionsTo } from './additions'

const teacher: Parameters<typeof additionsTo>[1] = { isAdmin: false, hasRight: () => true }
const admin = { ...teacher, isAdmin: true }

test.each([
  ['a teacher, the photos', teacher, 'photos', 'top', 'createFolder addAsset'],
  ['a teacher, an album', teacher, 'photos', 'below', 'addAsset'],
  ['a teacher, the information', teacher, 'information', 'top', 'addAsset'],
  ['a teacher, the papers of a family', teacher, 'documents', 'below', ''],
  ['an admin, an album', admin, 'photos', 'below', 'createFolder addAsset'],
  ['an admin, all papers', admin, 'documents', 'top', ''],
  ['an admin, the papers of a family', admin, 'documents', 'below', 'addAsset'],
  ['an admin without rights', { ...admin, hasRight: () => false }, 'photos', 'top', ''],
] as const)('%s', (_, adder, category, place, expected) => {
  const parent = place === 'below' && { parent_folder: { _id: 'top' } }
  expect(additionsTo({ _id: '1', ref_id: 'june', name: 'June', category, ...parent }, adder).join(' ')).toBe(expected)
})
