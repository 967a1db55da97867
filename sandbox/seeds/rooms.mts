import type { Group } from '../../src/core/api/groups.ts'
import { idOf } from './ids.mts'

const names = [
  'Acorn',
  'Beech',
  'Cedar',
  'Dogwood',
  'Elm',
  'Fir',
  'Ginkgo',
  'Hazel',
  'Juniper',
  'Larch',
  'Maple',
  'Oak',
  'Pine',
  'Rowan',
  'Spruce',
  'Willow',
  'Yew',
]

export const roomId = (name: string) => idOf(`room ${name}`)

/** Who teaches where, beside Noa Steiner. */
const staff: Record<string, string> = {
  Beech: 'grace.whitfield',
  Cedar: 'grace.whitfield',
  Hazel: 'grace.whitfield',
  Oak: 'samuel.odermatt',
  Rowan: 'ana.ferreira',
}

/** The rooms of the school; the children who are in them name them. */
export const seedRooms = (): (Group & { user_ids: string[] })[] =>
  names.map((name, i) => ({
    _id: roomId(name),
    ref_id: idOf(`room ${name}, by reference`),
    name,
    email: `${name.toLowerCase()}@oakvane.test`,
    phone: `+41445550${String(100 + i)}`,
    capacity: 18,
    user_ids: i % 4 === 0 || staff[name] ? [idOf(`${staff[name] ?? 'teacher'}@oakvane.test`)] : [],
  }))
