import type { User } from '../../src/core/api/users.ts'
import type { Child } from './children.mts'
import { addressOf, person } from './people.mts'

const mothers = ['Sabine', 'Fatima', 'Lucia', 'Corinne', 'Ayla', 'Daniela', 'Hannah', 'Milena']
const fathers = ['Marco', 'Thomas', 'Ibrahim', 'Patrick', 'Andri', 'Rafael', 'Jan']
const workplaces = ['Kantonsschule Wiedikon', 'Stadtgärtnerei', undefined, 'Bäckerei Kunz']

/** How many of the families that nobody tries the app with have a parent of their own. */
const count = 28

/** The parents of as many further children: a few pages of them. */
export function seedParents(children: Child[], known: User[]): User[] {
  const strangers = children.filter(
    ({ state, parent_ids }) => state === 'active' && known.every(({ _id }) => _id !== parent_ids[0]),
  )
  return strangers.slice(0, count).map(({ parent_ids, basic_profile }, i) => {
    const isFather = i % 3 === 0
    const names = isFather ? fathers : mothers
    const name = `${names[Math.floor(i / 2) % names.length]} ${basic_profile.last_name}`
    // Accounts without an address of their own have got one that nobody reads.
    const email = `${i === 4 ? 'migrated+' : ''}${addressOf(name)}@oakvane.test`
    const parent = person(email, 'parent', name, isFather ? 'masculine' : 'feminine', {
      relation: isFather ? 'Father' : 'Mother',
      sex: isFather ? 'male' : 'female',
      ...(i % 5 < 4 && { phone: `+417955501${String(i).padStart(2, '0')}` }),
      workplace: workplaces[i % workplaces.length],
      ...(i === 1 && { discount_type: 50, discount_code: 'NEIGHBOURS' }),
    })
    return { ...parent, _id: parent_ids[0]! }
  })
}
