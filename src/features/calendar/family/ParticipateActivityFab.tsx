import calendarPlus from 'lucide/dist/esm/icons/calendar-plus.mjs'
import { AppLink } from '@/shell/router/AppLink'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  button: {
    position: 'absolute',
    right: 16,
    bottom: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(2),
    minHeight: 44,
    paddingHorizontal: theme.space(4),
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('primary.700'),
    ...theme.shadow(2),
  },
  caption: { textTransform: 'uppercase' },
}))

/** Floats over the calendar, and leads to the events for which a family can ask. */
export function ParticipateActivityFab() {
  const styles = useStyles()
  return (
    <AppLink href="/my-calendar/participate" style={styles.button}>
      <LuIcon name={calendarPlus} size={18} color="white" />
      <UIText text="LABEL_EVENT_REQUEST" size={12} weight="semiBold" color="white" style={styles.caption} />
    </AppLink>
  )
}
