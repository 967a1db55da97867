import type { HealthCategory, HealthProfile, Student } from '../../src/core/api/children.ts'
import type { StudentBasicProfile } from '../../src/core/api/records.ts'
import { addDays, today } from '../days.mts'
import { settings } from '../settings.mts'
import { type Care, careOf, weekdays } from './care.mts'
import { idOf } from './ids.mts'
import { pictureFile } from './people.mts'
import { choose, type Plans, planCategories } from './planOptions.mts'
import { roomId } from './rooms.mts'

/** A child as the school keeps it: people and rooms by their ids. */
export type Child = Pick<Student, '_id' | 'ref_id' | 'plan_category_id'> & {
  state: NonNullable<Student['state']>
  basic_profile: StudentBasicProfile
  health_profiles: HealthProfile[]
  /** The first one pays the bills. */
  parent_ids: string[]
  custody: { _id: string }[]
  pickup_ids: string[]
  memberships: { _id: string; group_id: string; primary: boolean }[]
  care: Care
}

/** Whether the family can sign in; whoever tries the app counts on what it finds with them. */
export const hasAccount = ({ parent_ids }: Child) =>
  ['parent', 'parent2', 'parent3', 'parent4', 'parent5'].some(name => parent_ids.includes(idOf(`${name}@oakvane.test`)))

const ago = (days: number) => addDays(today(), -days)
const look = { female: 'feminine', male: 'masculine' }

type Seed = Partial<Omit<Child, 'basic_profile' | 'memberships'>> & {
  name: string
  gender: 'female' | 'male'
  months: number
  family: string[]
  rooms?: string[]
  profile?: Partial<StudentBasicProfile>
}

export const stageAt = (months: number) =>
  months < 18 ? 'nido' : months < 36 ? 'toddler' : months < 72 ? 'primary' : ('elementary' as const)

function child({ name, gender, months, family, rooms = [], profile, ...rest }: Seed): Child {
  const _id = idOf(`${name} of ${family[0]}`)
  const [first_name = '', last_name] = name.split(' ')
  const stage = stageAt(months)
  const parent_ids = family.map(idOf)
  return {
    _id,
    ref_id: idOf(`${_id}, by reference`),
    state: 'active',
    parent_ids,
    custody: parent_ids.slice(0, 1).map(_id => ({ _id })),
    pickup_ids: [],
    health_profiles: [],
    // Families that can sign in always find somebody to bring.
    care: { ...careOf(_id, stage), ...(family[0]!.includes('@') && { isFreeToday: false }) },
    plan_category_id: planCategories.old,
    memberships: rooms.map((room, i) => ({ _id: idOf(`${_id} in ${room}`), group_id: roomId(room), primary: i === 0 })),
    basic_profile: {
      first_name,
      last_name,
      gender,
      dob: ago(Math.round(months * 30.44)),
      stage,
      languages: ['German', 'English'],
      start_date: ago(200),
      meal_subscription: 'non_veg',
      avatar: pictureFile(`people/child/${look[gender]}/${_id}`),
      ...profile,
    },
    ...rest,
  }
}

const brunner = ['parent@oakvane.test', 'partner@oakvane.test']
const elsbeth = idOf('pickup@oakvane.test')
const hans = idOf('hans.brunner@oakvane.test')

const others: [string, 'female' | 'male', number, string][] = [
  ['Mia Weber', 'female', 50, 'Acorn'],
  ['Mia Huber', 'female', 44, 'Cedar'],
  ['Leon Fischer', 'male', 30, 'Hazel'],
  ['Zoé Dubois', 'female', 14, 'Willow'],
  ['Aarav Shah', 'male', 80, 'Maple'],
  ['Giulia Conti', 'female', 62, 'Oak'],
  ['Finn Zimmermann', 'male', 25, 'Elm'],
  ['Emma Schneider', 'female', 70, 'Pine'],
]

const girls = 'Alma Noemi Lina Sofia Elif Amira Clara Juna Malea Yara Romy Valentina Nora Tilda Enya Luisa'.split(' ')
const boys = 'Matteo Levin Elia Noah Samuel Kian Jonas Theo Milan Laurin Emil Rayan Luca Gion Andrin Nael'.split(' ')
const families =
  'Meier Rossi Okafor Lüthi Steiner Haddad Kunz Berger Novak Bianchi Graf Nguyen Wyss Perrin Koller Amrein Silva'.split(
    ' ',
  )
const rooms = {
  nido: ['Willow', 'Yew'],
  toddler: ['Hazel', 'Elm', 'Larch'],
  primary: ['Acorn', 'Cedar', 'Oak', 'Beech'],
  elementary: ['Pine', 'Maple'],
}
const diets = ['non_veg', 'non_veg', 'veg', 'gluten_free', ''] as const

/** The i-th of as many further children as the school is to have. */
function oneMore(i: number) {
  const gender = i % 2 === 0 ? 'female' : 'male'
  const names = gender === 'female' ? girls : boys
  const turn = Math.floor(i / (2 * names.length))
  const name = `${names[Math.floor(i / 2) % names.length]} ${families[(i * 5 + turn) % families.length]}`
  const months = 5 + ((i * 37) % 98)
  const ownRooms = rooms[stageAt(months)]
  return child({
    name,
    gender,
    months,
    family: [`family ${i} of ${name}`],
    rooms: [ownRooms[i % ownRooms.length]!, ...(i % 7 === 3 ? ['Rowan', 'Spruce'] : [])],
    profile: { meal_subscription: diets[i % diets.length], ...(i % 6 === 5 && { avatar: null }) },
    ...(i % 9 === 4 && { health_profiles: [{ _id: idOf(`asthma of ${i}`), name: 'Asthma', categories: ['asthma'] }] }),
  })
}

const incoming = (name: string, gender: 'female' | 'male', months: number, inDays: number) =>
  child({ name, gender, months, family: [`family of ${name}`], profile: { start_date: ago(-inDays) } })

export function seedChildren(): Child[] {
  const children = seedKnownChildren()
  const laterKnown = [
    ...seedTschudis(),
    child({ name: 'Nives Marti', gender: 'female', months: 27, family: ['parent5@oakvane.test'], rooms: ['Elm'] }),
    ...seedVetschs(),
  ]
  const isHere = ({ state, basic_profile }: Child) => state === 'active' && basic_profile.start_date! <= today()
  const missing = settings.children - [...children, ...laterKnown].filter(isHere).length
  return [...children, ...Array.from({ length: missing }, (_, i) => oneMore(i)), ...laterKnown]
}

/** Those whom people and tests know by name. */
const seedKnownChildren = (): Child[] => [
  child({
    name: 'Lena Brunner',
    gender: 'female',
    months: 56,
    family: brunner,
    rooms: ['Acorn', 'Maple', 'Oak'],
    pickup_ids: [elsbeth, hans],
  }),
  child({
    name: 'Nils Brunner',
    gender: 'male',
    months: 9,
    family: brunner,
    pickup_ids: [elsbeth],
    profile: { languages: ['German'], start_date: ago(-40) },
  }),
  child({
    name: 'Ida Brunner',
    gender: 'female',
    months: 32,
    family: brunner,
    rooms: ['Hazel'],
    pickup_ids: [elsbeth],
    profile: { meal_subscription: 'gluten_free' },
    health_profiles: [
      {
        _id: idOf('nuts of Ida'),
        name: 'Nut allergy',
        categories: ['nuts'],
        actions: '<p>Give <strong>two drops</strong> of the antihistamine at once, then call 144.</p>',
        attachments: [],
      },
      {
        _id: idOf('gluten of Ida'),
        name: 'Coeliac disease',
        categories: ['gluten', 'lactose'],
        actions: '<ul><li>No bread, pasta or biscuits</li><li>Her own snacks are in the blue box</li></ul>',
        attachments: [],
      },
    ],
  }),
  child({
    name: 'Moritz Brunner',
    gender: 'male',
    months: 88,
    family: brunner,
    rooms: ['Pine'],
    profile: { avatar: null, meal_subscription: '' },
  }),
  child({ name: 'Anouk Brunner', gender: 'female', months: 120, family: brunner, state: 'archive' }),
  child({ name: 'Till Brunner', gender: 'male', months: 132, family: brunner, state: 'terminated' }),
  child({ name: 'Jana Keller', gender: 'female', months: 41, family: ['parent2@oakvane.test'], rooms: ['Cedar'] }),
  ...others.map(([name, gender, months, room]) =>
    child({ name, gender, months, family: [`family of ${name}`], rooms: [room] }),
  ),
  incoming('Selin Aydin', 'female', 26, 12),
  incoming('Oskar Lindt', 'male', 8, 33),
  child({ name: 'Flurina Caduff', gender: 'female', months: 109, family: ['family of Flurina'], state: 'archive' }),
  child({ name: 'Ben Ackermann', gender: 'male', months: 111, family: ['family of Ben'], state: 'terminated' }),
]

/** A family in which every child's care plan is another case; what has been asked for stands with the requests. */
function seedTschudis() {
  const inFiveWeeks = addDays(today(), 35)
  const thirdBirthday = `${Number(inFiveWeeks.slice(0, 4)) - 3}${inFiveWeeks.slice(4).replace('-02-29', '-02-28')}`
  const tschudi = (
    name: string,
    gender: Seed['gender'],
    months: number,
    plan: Care['plan'],
    seed: Partial<Seed> = {},
  ) =>
    child({
      name,
      gender,
      months,
      family: ['parent3@oakvane.test'],
      plan_category_id: planCategories.new,
      care: { plan, activities: [], isFreeToday: false },
      ...seed,
    })
  const [primary, toddler] = (['primary', 'toddler'] as const).map(stage => ({
    stage,
    category_id: planCategories.new,
  })) as [Plans, Plans]
  const fourDays = weekdays.slice(0, 4)
  const mornings = choose(primary, 'mornings', fourDays)
  return [
    tschudi(
      'Flavia Tschudi',
      'female',
      50,
      { mornings, afternoons: choose(primary, 'afternoons', ['Monday', 'Tuesday']) },
      { rooms: ['Acorn', 'Rowan'] },
    ),
    tschudi(
      'Corsin Tschudi',
      'male',
      35,
      { mornings: choose(toddler, 'mornings', weekdays.slice(1)) },
      { rooms: ['Larch'], profile: { dob: thirdBirthday, meal_subscription: 'veg' } },
    ),
    tschudi('Timo', 'male', 30, undefined, { profile: { meal_subscription: '', avatar: null } }),
    tschudi(
      'Ladina Tschudi',
      'female',
      64,
      { mornings, afternoons: choose(primary, 'afternoons', weekdays.slice(0, 3)) },
      { rooms: ['Oak'] },
    ),
    tschudi('Curdin Tschudi', 'male', 42, { mornings }, { rooms: ['Cedar'], profile: { start_date: ago(-20) } }),
  ]
}

/** A family for the store: a baby with two free days, and its brother with one, who comes early and goes home at noon. */
function seedVetschs() {
  const family = ['parent4@oakvane.test']
  const late: Plans = { stage: 'nido', category_id: planCategories.late }
  const early: Plans = { stage: 'primary', category_id: planCategories.early }
  const days = ['Monday', 'Tuesday', 'Thursday']
  const plans = {
    malin: { mornings: choose(late, 'mornings', days), afternoons: choose(late, 'afternoons', days) },
    jonah: { mornings: choose(early, 'mornings', [...days, 'Friday']) },
  }
  const care = (plan: Care['plan']): Care => ({ plan, activities: [], isFreeToday: false })
  return [
    child({
      name: 'Malin Vetsch',
      gender: 'female',
      months: 13,
      family,
      rooms: ['Willow'],
      plan_category_id: late.category_id,
      care: care(plans.malin),
    }),
    child({
      name: 'Jonah Vetsch',
      gender: 'male',
      months: 58,
      family,
      rooms: ['Cedar'],
      plan_category_id: early.category_id,
      care: care(plans.jonah),
    }),
  ]
}

const categories = {
  nuts: 'Nuts',
  gluten: 'Gluten',
  lactose: 'Lactose',
  asthma: 'Asthma',
  epilepsy: 'Epilepsy',
  diabetes: 'Diabetes',
}

export const seedHealthCategories = (): HealthCategory[] =>
  Object.entries(categories).map(([name, display_name]) => ({
    _id: idOf(`health category ${name}`),
    name,
    display_name,
    type: 'health_concern',
  }))
