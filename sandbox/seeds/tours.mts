import type { Tour } from '../../src/core/api/tours.ts'
import { settings } from '../settings.mts'
import { idOf } from './ids.mts'

export type StoredTour = Pick<Tour, '_id' | 'email' | 'stages' | 'suppliant' | 'completion_notes'>

/** Visits that are over. Of the second one nobody has noted who asked for it. */
export const seedTours = (): StoredTour[] => [
  {
    _id: idOf('tour of Lea Hofer'),
    email: 'lea.hofer@example.test',
    stages: ['toddler'],
    suppliant: { first_name: 'Lea', last_name: 'Hofer', phone: '+41791112233' },
    completion_notes: 'Two siblings. The elder one would like to start in summer.',
  },
  {
    _id: idOf('tour without a name'),
    email: 'enzo.ricci@example.test',
    completion_notes: 'Came by without an appointment.',
  },
]

/** What a family is mailed after its visit. */
export const afterTour = ({ _id, email = '' }: StoredTour) => ({
  to: email,
  subject: 'Thank you for your visit',
  text: `${settings.site}/onboarding?tour_id=${_id}`,
})
