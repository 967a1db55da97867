/*
 * Builds the user records of the sandbox's adults, some from lists of names and the rest written
 * out one by one, and hands them over as a single list. Each record goes through `person`, which
 * derives the id from the email, and from the id the picture and, for some roles, a PIN. The door
 * PINs and the people without an account are found by hashing the same addresses again with
 * `idOf`. An address is therefore a key: whoever changes one has to change it wherever it is
 * hashed.
 */
import type { User, UserProfile } from '../../src/core/api/users.ts'
import type { UserRole } from '../../src/core/enums/users.ts'
import { settings } from '../settings.mts'
import { idOf } from './ids.mts'

/**
 * The word itself becomes part of the picture's path, as in `people/adult/feminine/`, so renaming
 * one changes the URLs.
 */
type Look = 'feminine' | 'masculine'

/** A picture of the sandbox as the record of an uploaded file. */
export const pictureFile = (path: string) => ({
  url: `${settings.site}/pictures/${path}.svg`,
  blob: `${idOf(path)}.svg`,
})

/** Access lists name a role by its id, as they name a person. */
export const roleId = (role: UserRole) => idOf(`role ${role}`)

/**
 * Reads the first eight characters of the id as a hexadecimal number and keeps its last six
 * decimal digits: "0000002a" is 42 and gives "000042", "ffffffff" is 4294967295 and gives
 * "967295". The same id has the same PIN in every run, but two ids may share one. An id that
 * didn't begin with a hexadecimal digit would end up as "000NaN".
 */
const pinOf = (id: string) => String(Number.parseInt(id.slice(0, 8), 16) % 1_000_000).padStart(6, '0')

/**
 * Everybody comes out as active; callers who want another state spread the result and overwrite
 * it. `seedParents` replaces the `_id` in the same way, and the picture and the PIN then still
 * follow from the email.
 */
export function person(
  email: string,
  role: User['role']['name'],
  name: string,
  look: Look,
  profile: Partial<UserProfile> = {},
): User {
  const _id = idOf(email)
  // Only two words count. In a name of three, the last would be lost.
  const [first_name = '', last_name = ''] = name.split(' ')
  const avatar = pictureFile(`people/adult/${look}/${_id}`)
  // For the other roles the spread of `false` below adds no key at all, rather than an empty PIN.
  const holdsPin = role === 'parent' || role === 'authorized_pickup'
  // `profile` has to be spread last: what a caller gives wins over what is derived, even
  // `undefined`. That is how one of the pickup people below loses the attendance PIN that the role
  // would bring.
  return {
    _id,
    email,
    state: 'active',
    role: { _id: roleId(role), name: role },
    profile: {
      first_name,
      last_name,
      avatar,
      addresses: [],
      ...(holdsPin && { attendance_pin_code: pinOf(_id) }),
      ...profile,
    },
  }
}

/**
 * Two parents hold this very object, so a change made to it in place would show in both. Whoever
 * lives at another number gets a copy.
 */
const lindenweg = { street: 'Lindenweg', street_no: '12', zip_code: '8800', city: 'Thalwil', country: 'Switzerland' }
const seestrasse = {
  street: 'Seestrasse',
  street_no: '47',
  zip_code: '8802',
  city: 'Kilchberg',
  country: 'Switzerland',
}

/**
 * The order counts: the index makes the last two digits of the phone number, from +41793004000 to
 * +41793004010, and the fifth entry gets no phone. New names belong at the end, or the numbers of
 * the others move.
 */
const colleagues: [name: string, look: Look][] = [
  ['Nora Zgraggen', 'feminine'],
  ['Urs Baumann', 'masculine'],
  ['Chiara Bernasconi', 'feminine'],
  ['Reto Caduff', 'masculine'],
  ['Amélie Rochat', 'feminine'],
  ['Dario Fontana', 'masculine'],
  ['Sina Gerber', 'feminine'],
  ['Lukas Imhof', 'masculine'],
  ['Priya Nair', 'feminine'],
  ['Matteo Rizzi', 'masculine'],
  ['Hanna Vogel', 'feminine'],
]

/** A file of the storage. */
const storedFile = (blob: string) => ({ url: `${settings.site}/storage/${blob}`, blob })

/** Everything that the school can know of its staff. */
const wholeRecord: Partial<UserProfile> = {
  sex: 'female',
  dob: '1986-04-12',
  personal_email: 'grace@example.test',
  marital_status: 'married',
  addresses: [{ ...seestrasse, street_no: '9' }],
  date_of_entry: '2019-08-01',
  work_percentage: 80,
  qualification_certificates: [
    { ...storedFile('diploma.pdf'), file_name: 'Diploma in early education.pdf' },
    // This one has lost its name.
    storedFile('first-aid.pdf'),
  ],
  bank_account_number: '930000011623852957',
  monthly_salary: '6200',
  nationality: 'British',
  residence_permit: 'C',
  ahv_number: '7569217076985',
  discount_type: 50,
  discount_code: 'GRACE-50',
}

/**
 * The index is the last digit of the phone number, so a tenth entry would get +41792223309, which
 * a teacher written out below already has. The profile is spread after the phone and could replace
 * it.
 */
const teachers: [name: string, look: Look, profile?: Partial<UserProfile>][] = [
  ['Ana Ferreira', 'feminine', { discount_type: 0, discount_code: 'ANA-0' }],
  ['Samuel Odermatt', 'masculine'],
  ['Grace Whitfield', 'feminine', wholeRecord],
  ['Yannick Favre', 'masculine'],
]

/** "Amélie Rochat" writes as "amelie.rochat". */
export const addressOf = (name: string) =>
  name
    .normalize('NFD')
    .replace(/[^A-Za-z ]/g, '')
    .replace(' ', '.')
    .toLowerCase()
/**
 * Ties the id to the spelling of the name. The rights and the rooms spell these addresses out, and
 * would no longer find somebody whose name had changed here.
 */
const mailOf = (name: string) => `${addressOf(name)}@oakvane.test`

/**
 * Each call makes new records, but the address objects above are shared between them. No two
 * people may have the same email, since they would get the same id.
 */
export const seedPeople = (): User[] => [
  person('parent@oakvane.test', 'parent', 'Mara Brunner', 'feminine', {
    relation: 'Mother',
    sex: 'female',
    personal_email: 'mara.brunner@example.test',
    phone: '+41791234567',
    workplace: 'Kantonsspital Zürich',
    marital_status: 'married',
    addresses: [lindenweg, { ...lindenweg, street: 'Via Nassa', street_no: '3', zip_code: '6900', city: 'Lugano' }],
    cover_photo: null,
  }),
  person('partner@oakvane.test', 'parent', 'Tobias Brunner', 'masculine', {
    relation: 'Father',
    sex: 'male',
    phone: '+41782345678',
    marital_status: 'married',
    addresses: [lindenweg],
  }),
  person('parent2@oakvane.test', 'parent', 'Jonas Keller', 'masculine', {
    relation: 'Father',
    sex: 'male',
    phone: '+41763456789',
    marital_status: 'single',
    addresses: [seestrasse],
  }),
  person('parent3@oakvane.test', 'parent', 'Ursina Tschudi', 'feminine', {
    relation: 'Mother',
    sex: 'female',
    phone: '+41774567890',
    marital_status: 'divorced',
    addresses: [{ ...seestrasse, street_no: '102' }],
  }),
  person('parent4@oakvane.test', 'parent', 'Carla Vetsch', 'feminine', {
    relation: 'Mother',
    sex: 'female',
    phone: '+41796789012',
    marital_status: 'married',
    addresses: [{ ...seestrasse, street_no: '8' }],
  }),
  person('parent5@oakvane.test', 'parent', 'Aline Marti', 'feminine', {
    relation: 'Mother',
    sex: 'female',
    phone: '+41785678901',
    marital_status: 'married',
    addresses: [{ ...lindenweg, street_no: '31' }],
  }),
  person('newparent@oakvane.test', 'parent', 'Selma Aydin', 'feminine'),
  person('derya.arslan@oakvane.test', 'parent', 'Derya Arslan', 'feminine', { relation: 'Mother' }),
  person('pickup@oakvane.test', 'authorized_pickup', 'Elsbeth Brunner', 'feminine', {
    relation: 'Extended Family',
    phone: '+41444567890',
  }),
  person('hans.brunner@oakvane.test', 'authorized_pickup', 'Hans Brunner', 'masculine', {
    relation: 'Extended Family',
    phone: '+41445678901',
    attendance_pin_code: undefined,
  }),
  person('teacher@oakvane.test', 'teacher', 'Noa Steiner', 'feminine', { phone: '+41791112233' }),
  ...teachers.map(([name, look, profile], i) =>
    person(mailOf(name), 'teacher', name, look, { phone: `+4179222330${i}`, ...profile }),
  ),
  { ...person(mailOf('Ruth Ammann'), 'teacher', 'Ruth Ammann', 'feminine'), state: 'archive' },
  person(mailOf('Jon Egli'), 'teacher', 'Jon Egli', 'masculine', { phone: '+41792223309' }),
  person('admin@oakvane.test', 'admin', 'Livia Frei', 'feminine', {
    phone: '+41791010101',
    discount_type: 100,
    discount_code: 'LIVIA-100',
  }),
  ...colleagues.map(([name, look], i) =>
    // One of them can't be called.
    person(mailOf(name), 'admin', name, look, i === 4 ? {} : { phone: `+417930040${String(i).padStart(2, '0')}` }),
  ),
  { ...person(mailOf('Vera Kunz'), 'admin', 'Vera Kunz', 'feminine', { phone: '+41793004050' }), state: 'inactive' },
  { ...person(mailOf('Anton Meili'), 'admin', 'Anton Meili', 'masculine'), state: 'archive' },
  person(mailOf('Carla Hess'), 'admin', 'Carla Hess', 'feminine'),
  person('superadmin@oakvane.test', 'super_admin', 'Rahel Amsler', 'feminine', { phone: '+41791020304' }),
  person('security@oakvane.test', 'security', 'Beat Wyss', 'masculine'),
  person('guest@oakvane.test', 'guest_user', 'Tomas Novak', 'masculine'),
  // The parent of a child who only comes to camps.
  person('yuna.kim@example.test', 'guest_user', 'Yuna Kim', 'feminine', {
    sex: 'female',
    phone: '+41767890123',
    addresses: [{ ...lindenweg, street_no: '5' }],
  }),
]

/** Who comes to the door with four digits. They are all that Hans has. */
export const seedDoorPins = () =>
  new Map([
    [idOf('hans.brunner@oakvane.test'), '0427'],
    [idOf('pickup@oakvane.test'), '8315'],
  ])

/** Nobody has set a password here: the others haven't answered their invitation yet. */
export const withoutAccount = () =>
  new Set([
    ...['hans.brunner', 'carla.hess', 'jon.egli', 'derya.arslan'].map(name => idOf(`${name}@oakvane.test`)),
    idOf('yuna.kim@example.test'),
  ])
