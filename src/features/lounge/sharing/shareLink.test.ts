import type { LoungeAsset, LoungeFolder } from '@/core/api/lounge'
import { assetLink, folderLink, isViewable } from './shareLink'

const site = 'https://oakvane.test'

test('a link names what it leads to, and who has sent it', () => {
  expect(assetLink(site, { ref_id: 'a1' } as LoungeAsset, 'noa')).toBe(`${site}/assets/a1?providerId=noa&mode=shares`)
  const folder = { ref_id: 'f1' } as LoungeFolder
  expect(folderLink(site, folder, 'noa', 'photos')).toBe(`${site}/lounge/f1?rootFid=photos&providerId=noa&mode=shares`)
  expect(folderLink(site, folder, 'noa')).toBe(`${site}/lounge/f1?rootFid=&providerId=noa&mode=shares`)
})

test.each([
  ['image/gif', true],
  ['video/webm', true],
  ['application/pdf', false],
  ['text/plain', false],
  [undefined, false],
])('the viewer shows %s: %s', (mime_type, isShown) => {
  expect(isViewable({ meta_data: { mime_type } } as LoungeAsset)).toBe(isShown)
})
