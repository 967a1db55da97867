import { stringify } from 'node:querystring'
import type { Notification } from '../../src/core/api/notifications.ts'
import { today } from '../days.mts'
import { monthOf } from './bills.mts'
import type { Child } from './children.mts'
import type { StoredEvent } from './events.mts'
import type { ExtraDay } from './extraCare.mts'
import { idOf } from './ids.mts'
import type { Lead } from './leads.mts'
import type { LunchLogEntry } from './lunches.mts'
import { pictureFile } from './people.mts'
import type { StoredPlanRequest } from './planRequests.mts'
import type { StoredTour } from './tours.mts'

export type Notice = Notification & { user_id: string }

const school = { name: 'Livia Frei', avatar: pictureFile(`people/adult/feminine/${idOf('admin@oakvane.test')}`) }

/** What is told, by which part of the school, and where in the app it leads. */
type Told = [module: string, body: string, redirect?: string]

const parentNotices = (party: StoredEvent): Told[] => [
  ['Bill', `The bill for ${monthOf(today())} is ready.`, '/billing'],
  ['Plan', 'Lena’s new care plan has been approved.'],
  ['Uam', 'Your account has been updated.', '/my-profile'],
  ['Tour', 'Thank you for visiting the school.'],
  ['Meal', 'Ida’s lunch has been changed to gluten free.'],
  ['User', 'Elsbeth Brunner may now collect Nils.', '/my-child'],
  ['Lead', 'We have received your registration.'],
  ['Lounge', 'New photos of the forest day are in the lounge.', '/lounge'],
  ['Group', 'Lena has a new room: Acorn.', '/my-child'],
  ['Event', 'The lantern party begins at 16:00.', `/my-calendar/event-details?eventId=${party.ref_id}`],
  ['Leave', 'Moritz’s absence has been noted.'],
  ['Attendance', 'Ida was signed out at 17:10.'],
  ['Child', 'Please check Nils’s health records.', '/my-child'],
]

const hour = 60 * 60 * 1000
const notice = (user_id: string, i: number, [module, body, redirect]: Told): Notice => ({
  user_id,
  notification_id: idOf(`notice ${i} of ${user_id}`),
  body,
  read: false,
  created_at: new Date(Date.now() - (i * i + 1) * hour).toISOString(),
  actor: school,
  meta: { module, redirect },
})

type Known = {
  children: Child[]
  planRequests: StoredPlanRequest[]
  lunches: { log: LunchLogEntry[] }
  events: StoredEvent[]
  extraDays: ExtraDay[]
  leads: Lead[]
  tours: StoredTour[]
}

/** What waits for the office, each with the way to the very entry. */
function officeNotices({ children, planRequests, lunches, events, extraDays }: Known): Told[] {
  const flavia = children.find(({ basic_profile }) => basic_profile.first_name === 'Flavia')!
  const { effect_from } = planRequests.find(({ child_id }) => child_id === flavia._id)!
  const { _id, performed_on_date } = lunches.log.find(({ child_id }) => child_id === flavia._id)!
  const name = 'Flavia Tschudi'
  const request = { child_name: name, effect_from }
  const entry = { mode: 'activity-log', query: name, date: performed_on_date, meal_activity_log_id: _id }
  const eventPage = (wanted: string) => `/calendar?eventId=${events.find(event => event.name === wanted)!.ref_id}`
  const zoe = children.find(({ basic_profile }) => basic_profile.first_name === 'Zoé')!
  const givenUp = extraDays.find(({ child_id, state }) => child_id === zoe._id && state === 'cancelled')!
  const extraDay = { item: 'extra_day', state: 'cancelled', date: givenUp.date, id: givenUp._id }
  return [
    ['Plan', `${name} is to have another care plan.`, `/attendance/schedule-requests?${stringify(request)}`],
    ['Meal', `Lunches of ${name} have been cancelled.`, `/meals?${stringify(entry)}`],
    ['Event', 'Jonas Keller asks for a birthday visit.', eventPage('Birthday Visit')],
    ['Event', 'Jonas Keller comes to the lantern party.', eventPage('Lantern Party')],
    ['Attendance', 'Zoé Dubois’s extra day has been cancelled.', `/store?${stringify(extraDay)}`],
  ]
}

/** What families who aren't here yet have done, each with the way to the very entry. */
function boardNotices({ leads, tours }: Known): Told[] {
  const olga = leads.find(({ parents }) => parents[0]!.basic_profile.first_name === 'Olga')!
  const visitOf = (name: string) => tours.find(({ suppliant }) => suppliant?.last_name === name)!._id
  const lead = { view: 'leads', query: 'Petrova', leadId: olga._id }
  const tour = { view: 'tours', query: 'Steffen', tourId: visitOf('Steffen') }
  return [
    ['Lead', 'Olga Petrova has paid for a place on the waiting list.', `/leads?${stringify(lead)}`],
    ['Tour', 'Marco Steffen would like to visit the school.', `/leads?${stringify(tour)}`],
    ['Tour', 'Yara Benz has moved her visit.', `/calendar?tourId=${visitOf('Benz')}`],
  ]
}

export function seedNotices(known: Known): Notice[] {
  const parent = idOf('parent@oakvane.test')
  const superAdmin = idOf('superadmin@oakvane.test')
  const forOffice = officeNotices(known).map((told, i) => notice(idOf('admin@oakvane.test'), i, told))
  const toParent = parentNotices(known.events.find(({ name }) => name === 'Lantern Party')!)
  const forParent = Array.from({ length: 46 }, (_, i) => ({
    ...notice(parent, i, toParent[i % toParent.length]!),
    read: i >= 20,
  }))
  const ofBoard = boardNotices(known)
  const forSuperAdmin = Array.from({ length: 501 }, (_, i) =>
    notice(superAdmin, i, ofBoard[i] ?? ['Lead', `A family has asked for a place (${501 - i}).`, '/leads']),
  )
  return [...forParent, ...forOffice, ...forSuperAdmin]
}
