import { findOpening, piecesByDay, placePieces } from './placing'

/** "Tour 09:00-10:30" on 3 February, or with days: "Camp 3T19:00-4T08:00". */
const read = (text: string) =>
  text.split(', ').map(entry => {
    const [title, start, end] = entry.split(/[ -]/) as [string, string, string]
    const at = (time: string) => `2025-02-0${time.includes('T') ? time : `3T${time}`}`
    return { title, start: at(start), end: at(end) }
  })

const clock = (minutes: number) => `${Math.floor(minutes / 60)}:${String(minutes % 60).padStart(2, '0')}`

test.each([
  ['Tour 10:00-11:00, Music 09:00-10:00, Camp 09:00-17:00', 'Camp 9:00-17:00, Music 9:00-10:00, Tour 10:00-11:00', ''],
  ['Night 3T19:00-4T08:00', 'Night 19:00-24:00', 'Night 0:00-8:00'],
  ['Party 3T20:00-4T00:00', 'Party 20:00-24:00', ''],
  ['Camp 2T09:00-5T17:00', 'Camp 0:00-24:00', 'Camp 0:00-24:00'],
  ['Bell 10:00-10:00, Typo 10:00-08:00', 'Bell 10:00-10:15, Typo 10:00-10:15', ''],
  ['Late 23:55-23:59', 'Late 23:45-24:00', ''],
  ['Over 2T09:00-2T10:00, Later 5T09:00-5T10:00', '', ''],
])('of "%s" Monday shows "%s" and Tuesday "%s"', (items, ...shown) => {
  const days = piecesByDay(read(items), ['2025-02-03', '2025-02-04'])
  expect(
    days.map(pieces => pieces.map(({ item, from, to }) => `${item.title} ${clock(from)}-${clock(to)}`).join(', ')),
  ).toEqual(shown)
})

test.each([
  ['one after the other', 'A 9:00-10:00, B 10:00-11:00', 'A 0+120, B 0+120'],
  ['two at one time', 'A 9:00-10:00, B 9:30-11:00', 'A 0+60, B 60+60'],
  ['a gap is filled again', 'A 9:00-12:00, B 9:00-10:00, C 10:00-11:00', 'A 0+60, B 60+60, C 60+60'],
  [
    'as wide as the neighbours leave it',
    'A 9:00-12:00, B 9:00-10:00, C 9:00-10:00, D 11:00-12:00',
    'A 0+40, B 40+40, C 80+40, D 40+80',
  ],
  ['short ones keep the height of a line', 'A 9:00-9:05, B 9:10-9:20', 'A 0+60, B 60+60'],
])('%s', (_, items, places) => {
  expect(place(items, 0)).toBe(places)
})

const crowd = 'A 9:00-10:00, B 9:00-10:00, C 9:00-10:00, D 9:30-11:00, E 12:00-13:00'
test.each([
  ['four where four fit', 120, 30, 'A 0+30, B 30+30, C 60+30, D 90+30, E 0+120'],
  ['two, and two behind the button', 120, 42, 'A 0+42, B 42+42, C&D 84+36, E 0+120'],
  ['one, and three behind the button', 120, 60, 'A 0+84, B&C&D 84+36, E 0+120'],
  ['one, if narrower than it should be', 80, 52, 'A 0+44, B&C&D 44+36, E 0+80'],
  ['only the button where there is room for no more', 60, 52, 'A&B&C&D 0+60, E 0+60'],
])('a crowded hour of a week shows %s', (_, width, narrowest, places) => {
  expect(place(crowd, narrowest, width)).toBe(places)
})

function place(items: string, narrowest: number, width = 120) {
  const timed = read(items.replaceAll(/\b9:/g, '09:'))
  const [pieces] = piecesByDay(timed, ['2025-02-03'])
  return placePieces(pieces!, width, narrowest)
    .map(({ pieces, left, width }) => `${pieces.map(({ item }) => item.title).join('&')} ${left}+${width}`)
    .join(', ')
}

test.each([
  ['the time asked for', 'A 09:00-10:00', '13:30', 690],
  ['the earliest item of all days', 'A 3T10:00-3T11:00, B 4T08:30-4T09:00', undefined, 390],
  ['now', '', undefined, 720],
  ['an hour that is no earlier than midnight', 'A 01:00-02:00', undefined, 0],
])('the hours open before %s', (_, items, time, minute) => {
  const days = piecesByDay(items ? read(items) : [], ['2025-02-03', '2025-02-04'])
  expect(findOpening(days, time, new Date('2025-02-03T14:00'))).toBe(minute)
})
