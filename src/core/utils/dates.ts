import dayjs, { type Dayjs } from 'dayjs'
import english from 'dayjs/locale/en'
import advancedFormat from 'dayjs/plugin/advancedFormat'
import customParseFormat from 'dayjs/plugin/customParseFormat'
import relativeTime from 'dayjs/plugin/relativeTime'

dayjs.extend(advancedFormat)
dayjs.extend(customParseFormat)
dayjs.extend(relativeTime)

// After the plugins, which bring texts of their own.
dayjs.locale({
  ...english,
  // The headings of calendars follow it. Also by it the weeks of lists run, and those for which lunches are ordered and
  // changed: the school reckons them from Monday.
  weekStart: 1,
  relativeTime: {
    future: 'in %s',
    past: '%s ago',
    s: 'A few seconds',
    m: '1 minute',
    mm: '%d minutes',
    h: '1 hour',
    hh: '%d hours',
    d: '1 day',
    dd: '%d days',
    M: '1 month',
    MM: '%d months',
    y: '1 year',
    yy: '%d years',
  },
})

/** The date library as the whole app uses it: in English, with weeks that begin on Monday. */
export { type Dayjs, dayjs }
