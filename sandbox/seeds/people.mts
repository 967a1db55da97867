import type { User } from '../../src/core/api/session.ts'
import { settings } from '../settings.mts'
import { idOf } from './ids.mts'

const person = (
  email: string,
  role: User['role']['name'],
  first_name: string,
  last_name: string,
  look: 'feminine' | 'masculine',
  addresses: User['profile']['addresses'] = [],
): User => {
  const _id = idOf(email)
  const avatar = { url: `${settings.site}/pictures/people/adult/${look}/${_id}.svg` }
  return { _id, email, state: 'active', role: { name: role }, profile: { first_name, last_name, avatar, addresses } }
}

const lindenweg = { street: 'Lindenweg', street_no: '12', zip_code: '8800', city: 'Thalwil', country: 'Switzerland' }
const seestrasse = {
  street: 'Seestrasse',
  street_no: '47',
  zip_code: '8802',
  city: 'Kilchberg',
  country: 'Switzerland',
}

export const seedPeople = (): User[] => [
  person('parent@oakvane.test', 'parent', 'Mara', 'Brunner', 'feminine', [lindenweg]),
  person('parent2@oakvane.test', 'parent', 'Jonas', 'Keller', 'masculine', [seestrasse]),
  person('pickup@oakvane.test', 'authorized_pickup', 'Elsbeth', 'Brunner', 'feminine'),
  person('teacher@oakvane.test', 'teacher', 'Noa', 'Steiner', 'feminine'),
  person('admin@oakvane.test', 'admin', 'Livia', 'Frei', 'feminine'),
  person('superadmin@oakvane.test', 'super_admin', 'Rahel', 'Amsler', 'feminine'),
  person('security@oakvane.test', 'security', 'Beat', 'Wyss', 'masculine'),
  person('guest@oakvane.test', 'guest_user', 'Tomas', 'Novak', 'masculine'),
]
