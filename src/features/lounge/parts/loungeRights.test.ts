import type { LoungeAccessList } from '@/core/api/lounge'
import { mayChange, mayView } from './loungeRights'

const people = {
  nobody: { isOnShareLink: false },
  'nobody, by a link': { isOnShareLink: true },
  parent: { userId: 'mara', roleId: 'parents', isOnShareLink: false },
  'parent, by a link': { userId: 'mara', roleId: 'parents', isOnShareLink: true },
  // Accounts of which the school tells no role.
  'person without a role': { userId: 'mara', isOnShareLink: false },
}

type Case = [who: keyof typeof people, category: string, stakeholder: LoungeAccessList, chosen: string[], may: string]

test.each<Case>([
  ['nobody', 'photos', {}, [], ''],
  ['nobody', 'photos', { viewers: ['parents'] }, ['mara'], ''],
  ['nobody', 'photos', { viewers: ['public'], creators: ['public'] }, [], 'view'],
  ['nobody', 'faq', {}, [], 'view'],
  ['nobody, by a link', 'photos', {}, [], 'view'],
  ['parent', 'photos', {}, [], ''],
  ['parent', 'photos', { viewers: ['parents'] }, [], 'view'],
  ['parent', 'photos', { viewers: ['teachers'] }, ['jonas'], ''],
  ['parent', 'photos', { viewers: ['teachers'] }, ['mara'], 'view'],
  ['parent', 'photos', { creators: ['parents'], updaters: ['mara'], destroyers: ['jonas'] }, [], 'create update'],
  ['parent', 'faq', {}, [], 'view create update delete'],
  ['parent, by a link', 'photos', { creators: ['teachers'] }, [], 'view'],
  ['parent, by a link', 'photos', { destroyers: ['mara'] }, [], 'view delete'],
  ['person without a role', 'photos', { viewers: ['parents'] }, [], ''],
])('%s, in %s, with %j and chosen %j: may %s', (who, category, stakeholder, viewers, may) => {
  const item = { category, stakeholder, shared_with: { viewers } }
  const asker = people[who]
  const answers = {
    view: mayView(item, asker),
    create: mayChange('creators', item, asker),
    update: mayChange('updaters', item, asker),
    delete: mayChange('destroyers', item, asker),
  }
  const allowed = Object.entries(answers).filter(([, isAllowed]) => isAllowed)
  expect(allowed.map(([deed]) => deed).join(' ')).toBe(may)
})

test('without any list, an item is for nobody', () => {
  expect(mayView({ category: 'photos' }, people.parent)).toBe(false)
  expect(mayChange('creators', { category: 'photos' }, people.parent)).toBe(false)
})
