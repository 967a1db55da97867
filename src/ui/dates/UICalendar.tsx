import { useMemo } from 'react'
import { View } from 'react-native'
import type { CalendarHeaderForMonthViewProps, CalendarProps, ICalendarEventBase } from 'react-native-big-calendar'
import { dayjs } from '@/core/utils/dates'
import { Loader } from '@/ui/basics/Loader'
import { lazyPart } from '@/ui/basics/lazyPart'
import { UIText } from '@/ui/basics/UIText'
import { fonts, type Theme, themed, useTheme } from '@/ui/theme/theme'

const EventCalendar = lazyPart<CalendarProps<ICalendarEventBase>>(
  () => import('react-native-big-calendar').then(module => module.Calendar),
  ({ height }) => (
    <View style={{ height }}>
      <Loader />
    </View>
  ),
)

const useStyles = themed(theme => ({
  hour: {
    alignSelf: 'flex-start',
    marginLeft: 10,
    fontFamily: fonts.regular,
    fontSize: 11,
    color: theme.color('primary.700'),
  },
  weekdays: { flexDirection: 'row', paddingBottom: theme.space(2) },
  weekday: { flex: 1 },
}))

/** The app's look in the words of the event calendar. */
const describeLook = ({ color }: Theme) => ({
  palette: {
    primary: { main: color('primary.700'), contrastText: color('white') },
    nowIndicator: color('danger.500'),
    moreLabel: color('black60'),
    gray: {
      100: color('gray.100'),
      200: color('gray.200'),
      300: color('gray.300'),
      500: color('gray.600'),
      800: color('black87'),
    },
  },
  eventCellOverlappings: (['blueGray.700', 'secondary.700'] as const).map(token => ({
    main: color(token),
    contrastText: color('white'),
  })),
  typography: {
    xs: { fontFamily: fonts.regular },
    sm: { fontFamily: fonts.regular },
    xl: { fontFamily: fonts.regular },
    moreLabel: { fontFamily: fonts.semiBold, fontWeight: 'normal' as const },
  },
})

/** The weekdays over a month: those of the event calendar would stand in the device's own font. */
function MonthHeader({ weekStartsOn, style }: CalendarHeaderForMonthViewProps) {
  const styles = useStyles()
  const today = dayjs()
  return (
    <View style={[styles.weekdays, style]}>
      {[0, 1, 2, 3, 4, 5, 6].map(i => {
        const day = today.day(weekStartsOn + i)
        return (
          <UIText
            key={i}
            color={day.day() === today.day() ? 'primary.700' : 'black87'}
            align="center"
            style={styles.weekday}
          >
            {day.format('ddd')}
          </UIText>
        )
      })}
    </View>
  )
}

/** Events on the hours of a day or a week, or in the days of a month. */
export function UICalendar<Event extends ICalendarEventBase>({ theme: own, ...calendar }: CalendarProps<Event>) {
  const theme = useTheme()
  const styles = useStyles()
  const look = useMemo(() => {
    const look = describeLook(theme)
    return { ...look, ...own, palette: { ...look.palette, ...own?.palette } }
  }, [theme, own])
  return (
    <EventCalendar
      mode="day"
      ampm
      theme={look}
      hourStyle={styles.hour}
      maxVisibleEventCount={3}
      showAllDayEventCell={false}
      renderHeaderForMonthView={MonthHeader}
      overlapOffset={8}
      {...(calendar as unknown as CalendarProps<ICalendarEventBase>)}
    />
  )
}
