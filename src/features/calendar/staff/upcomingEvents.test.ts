import { upcomingEvents } from './upcomingEvents'

test('what goes on after today is ahead, too, and stands where it began', () => {
  const events = [
    { name: 'later', start_date: '2026-03-09', end_date: '2026-03-09' },
    { name: 'over', start_date: '2026-03-02', end_date: '2026-03-04' },
    { name: 'next', start_date: '2026-03-05', end_date: '2026-03-05' },
    { name: 'running', start_date: '2026-03-03', end_date: '2026-03-05' },
    { name: 'next, too', start_date: '2026-03-05', end_date: '2026-03-06' },
  ]
  expect(upcomingEvents(events, '2026-03-04').map(({ name }) => name)).toEqual([
    'running',
    'next',
    'next, too',
    'later',
  ])
})
