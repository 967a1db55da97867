/*
 * Holds the whole table of changes, in order, against the expected rows, so an added, dropped or
 * reordered change fails here.
 */
import { changesIn } from './billChanges'

test('each tab offers what may become of its bills, and asks before it', () => {
  // Splitting the question leaves its last word, such as "paid?", which shows that wording and
  // resulting state match.
  const offered = Object.entries(changesIn).flatMap(([tab, changes]) =>
    changes.map(({ question, state, refusal }) => [tab, question.split(' mark this bill as ')[1], refusal, state]),
  )
  expect(offered).toEqual([
    ['overdue', 'paid?', 'BTN_CANCEL', 'paid'],
    ['pending', 'paid?', 'BTN_CANCEL', 'paid'],
    ['pending', 'cancelled?', 'LABEL_NO', 'cancelled'],
    ['paid', 'unpaid?', 'BTN_CANCEL', 'pending'],
    ['cancelled', 'pending?', 'LABEL_NO', 'pending'],
  ])
})
