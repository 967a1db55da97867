import type { PermissionSet } from '@/core/api/permissions'
import { rightsOf, shownModules, withRights } from './rights'

const action = (name: string, enabled?: boolean) => ({ _id: name, name, enabled }) as { name: string } & never
const set: PermissionSet = {
  permission_set_id: 'set',
  permissions: [
    { name: 'bill', actions: [action('bill.view', true), action('bill.delete')] },
    { name: 'pin_code_sign_in', hidden: true, actions: [action('pin_code_sign_in.view', true)] },
    { name: 'newsletter', actions: [action('newsletter.send', true)] },
    { name: 'tour', hidden: false, actions: [action('tour.export', true)] },
  ],
}

test('only modules with words are touched, and in them only what was switched', () => {
  const before = rightsOf(set)
  expect(before.rights).toEqual({ 'bill.view': true, 'bill.delete': false, 'tour.export': true })

  const modules = withRights(shownModules(set), { rights: { ...before.rights, 'bill.view': false } })
  expect(modules.map(({ name }) => name)).toEqual(['bill', 'tour'])
  expect(modules.flatMap(({ actions }) => actions.map(({ enabled }) => enabled))).toEqual([false, undefined, true])
})
