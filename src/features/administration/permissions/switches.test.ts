import type { PermissionSet } from '@/core/api/permissions'
import { openSwitches, shownModules, withSwitches } from './switches'

const action = (name: string, enabled?: boolean) => ({ _id: name, name, enabled }) as { name: string } & never
const set = (enabled: boolean): PermissionSet => ({
  permission_set_id: 'set',
  permissions: [
    { name: 'bill', actions: [action('bill.view', enabled), action('bill.delete')] },
    { name: 'pin_code_sign_in', hidden: true, actions: [action('pin_code_sign_in.view', true)] },
    { name: 'newsletter', actions: [action('newsletter.send', true)] },
    { name: 'tour', hidden: false, actions: [action('tour.export', true)] },
  ],
})

test('what was switched holds until the school has it, and only modules with words are touched', () => {
  const switches = openSwitches(set(true), { 'bill.view': false, 'bill.delete': false, 'tour.export': false })
  expect(switches).toEqual({ 'bill.view': false, 'tour.export': false })

  const modules = withSwitches(shownModules(set(true)), switches)
  expect(modules.map(({ name }) => name)).toEqual(['bill', 'tour'])
  expect(modules.flatMap(({ actions }) => actions.map(({ enabled }) => enabled))).toEqual([false, undefined, false])

  expect(openSwitches(set(false), switches)).toEqual({ 'tour.export': false })
})
