/*
 * Checks the lookup and filling of texts against the real English table, then searches the source
 * for quoted keys that the table lacks.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { english } from './english'
import { translate, translateRuns, written } from './translate'

// A value goes in as it is: its markup isn't escaped, and the `{{endDate}}` inside it isn't filled
// again. "constructor" would find an inherited property if the lookup didn't ask for own keys.
test.each([
  ['LABEL_SIBLINGS', { count: 2 }, 'Siblings (2)'],
  ['LABEL_COUNT_ADMINS', { count: 0 }, '0 Admins'],
  ['HINT_CHOSEN_UNSUBS_MEAL', { endDate: '<b> & {{endDate}}' }, /on <b> & {{endDate}}\.$/],
  [
    'HINT_CHOSEN_UNSUBSCRIBE_STUDENT_MEAL',
    { studentName: 'Mia', endDate: 'Friday' },
    /unsubscribe Mia's .* Mia's last/,
  ],
  ['LABEL_OOPS_TEXT', {}, ' Oops!'],
  ['HINT_CONTACT_US', {}, /<1>Oakvane Alderwyn office<\/1>\.$/],
  ['OKAY', {}, 'OKAY'],
  ['LABEL_STUDENT', {}, 'LABEL_STUDENT'],
  ['constructor', {}, 'constructor'],
  ['Error 12: e-mail {{name}} is taken. Sorry.', {}, 'Error 12: e-mail {{name}} is taken. Sorry.'],
  [undefined, {}, ''],
  [written('BTN_SAVE'), {}, 'BTN_SAVE'],
])('%s reads %s', (text, values, words) => {
  if (typeof words === 'string') expect(translate(text, values)).toBe(words)
  else expect(translate(text, values)).toMatch(words)
})

test('a text with numbered tags falls into runs, and a value can’t bring tags', () => {
  // The template is split before it is filled, so the tags in the value stay plain words.
  expect(translateRuns('HINT_PURCHASE_ADDITIONAL_VOUCHER', { voucherHours: '<0>2</0>' })).toEqual([
    { tag: 0, words: '☝️ Dear parent, you are short of ' },
    { words: ' ' },
    { tag: 1, words: '<0>2</0> hours.' },
    { words: ' ' },
    { tag: 0, words: 'Please purchase additional voucher first and then avail extra care!' },
  ])
  expect(translateRuns('No key')).toEqual([{ words: 'No key' }])
})

test('every key in the source has its words', () => {
  const source = `${__dirname}/../..`
  const files = readdirSync(source, { recursive: true, encoding: 'utf8' }).filter(
    file => /\.tsx?$/.test(file) && !/\.test\.|english\.ts$/.test(file),
  )
  // Finds keys quoted whole; those put together at run time, as in nameValue, escape it.
  const used = files.flatMap(file =>
    [
      ...readFileSync(`${source}/${file}`, 'utf8').matchAll(
        /['"`]((?:LABEL|LABEl|HINT|BTN|ERROR|QUEST|SUCCESS)_\w+)['"`]/g,
      ),
    ].map(([, key]) => key!),
  )
  // A search that found nothing would pass the next check.
  expect(used.length).toBeGreaterThan(50)
  expect(used.filter(key => !Object.hasOwn(english, key))).toEqual([])
})
