import type { EventType } from '../../src/core/api/events.ts'
import { addDays, listDays, today, weekdayOf } from '../days.mts'
import { idOf } from './ids.mts'
import { pictureFile } from './people.mts'

/** On what days a type can be asked for: past ones, and every third school day of the next two months. */
const offered = (shift: number) =>
  listDays(addDays(today(), -14), addDays(today(), 60))
    .filter(day => !weekdayOf(day).startsWith('S'))
    .filter((_, i) => i % 3 === shift)

const type = (name: string, description: string, banner: string, rest: Partial<EventType>): EventType => ({
  _id: idOf(`event type ${name}`),
  name,
  description,
  banner: pictureFile(banner),
  ...rest,
})

const builtIn = { default_event_type: true }
const timed = (reference_name: string, start_time: string, end_time: string, shift: number) => ({
  ...builtIn,
  reference_name,
  start_time,
  end_time,
  available_dates: offered(shift),
})

export const seedEventTypes = (): EventType[] => [
  type('Holidays', 'The school is closed.', 'header_banner', {
    ...builtIn,
    general_event: true,
    reference_name: 'public_holiday',
    available_dates: listDays(today(), addDays(today(), 60)),
  }),
  type('General Events', 'What the whole school does together.', 'event_type_banner', {
    ...builtIn,
    general_event: true,
    reference_name: 'general_event',
    available_dates: listDays(today(), addDays(today(), 60)),
  }),
  type(
    'Let’s Chat',
    'Half an hour with your child’s teacher, about whatever is on your mind.',
    'header_banner',
    timed('let_chat', '16:30', '17:00', 0),
  ),
  type(
    'Be Our Guest',
    'Spend a morning in your child’s room (from the morning circle to lunch). Bring indoor shoes, and a book or an instrument that you would like to share with the children. Siblings are welcome, too, if they can sit through a story.',
    'event_type_banner',
    timed('be_our_guest', '09:00', '11:30', 1),
  ),
  type(
    'Watch Me Work',
    'Your child shows you what it is working on.',
    'header_banner',
    timed('watch_me_work', '10:00', '10:45', 2),
  ),
  type(
    'Progress Report',
    'We tell you how your child is doing, and plan the next months together.',
    'header_banner',
    timed('progress_report', '17:00', '17:45', 0),
  ),
  type('Birthday Visit', 'Celebrate your child’s birthday with its friends.', 'event_type_banner', {
    available_dates: offered(1),
  }),
  type('Garden Day', 'Planting, watering and a picnic. The next dates will follow.', 'event_type_banner', {
    available_dates: [addDays(today(), -30), addDays(today(), -9)],
  }),
]
