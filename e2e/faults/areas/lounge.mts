import { loungeId } from '../../../sandbox/seeds/lounge.mts'
import type { Screens } from '../describe.mts'

export const screens: Screens = {
  lounge: { who: 'parent', at: '/my-lounge' },
  'lounge, an album in a room': { who: 'parent', at: `/my-lounge/${loungeId('Rooms', 'Acorn', 'Baking bread')}` },
  'lounge, without an account': { at: `/lounge/${loungeId('For everybody')}` },
  'picture of the lounge': { who: 'parent', at: `/assets/${loungeId('Photos', 'Puddles.jpg')}` },
}
