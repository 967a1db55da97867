import { translate } from '@/core/texts/translate'
import { ColorUtils } from '@/core/utils/ColorUtils'
import { dayjs } from '@/core/utils/dates'
import type { ColorToken, Theme } from '@/ui/theme/theme'
import type { CalendarItem } from './CalendarItem'

export const isWhite = ({ state, keepsColor }: CalendarItem) => state === 'requested' && !keepsColor

/** The ground and the edges of an item. */
export const itemColors = (item: CalendarItem, { color }: Theme) =>
  isWhite(item)
    ? { backgroundColor: color('white'), borderColor: color('error.100'), borderLeftColor: color('error.300') }
    : {
        backgroundColor: ColorUtils.seedColor(item.colorName),
        borderColor: 'transparent',
        borderLeftColor: ColorUtils.seedColor(item.colorName, true),
      }

export function badgeColors({ state, keepsColor }: CalendarItem): { ground: ColorToken; text: ColorToken } {
  if (keepsColor) return { ground: 'primary.50', text: 'black87' }
  if (state === 'canceled') return { ground: 'error.500', text: 'white' }
  return { ground: state === 'requested' ? 'error.100' : 'white', text: 'black87' }
}

export const stateWords = ({ state = '' }: CalendarItem) => translate(`LABEL_${state.toUpperCase()}`)

export const speakDay = (day: string) => dayjs(day).format('dddd D MMMM')

/** An item for those who listen: its place on the page tells them neither day nor time. */
export const speakItem = (item: CalendarItem, times: string, spokenDay: string) =>
  [item.title, spokenDay, times, item.showsState && stateWords(item)].filter(Boolean).join(', ')
