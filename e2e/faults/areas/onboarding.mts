import { idOf } from '../../../sandbox/seeds/ids.mts'
import type { Screens, Writes } from '../describe.mts'

export const writes: Writes = {
  'checkout: places on the waiting list': {
    at: `/onboarding/form/review/payment?leadId=${idOf('lead of Nadia Schmid')}`,
    request: 'POST /postfinance/checkout',
    send: 'Pay Now',
    isRepeatable: true,
  },
}

export const screens: Screens = {
  'enrolment, after a visit': { at: `/onboarding?tour_id=${idOf('tour of Lea Hofer')}` },
  'enrolment, payment of a paid lead': {
    at: `/onboarding/form/review/payment?leadId=${idOf('lead of Olga Petrova')}`,
  },
}
