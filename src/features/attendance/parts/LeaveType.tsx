/*
 * Shows a kind of absence as a picture with its word, and lists the same kinds as items for a
 * choice. Both draw on the same two pictures, so a kind looks alike where it is picked and where
 * it is told.
 */
import { View } from 'react-native'
import holiday from '@/assets/images/holiday.svg'
import sick from '@/assets/images/sick.svg'
import { LeaveTypes } from '@/core/enums/attendance'
import { nameValue } from '@/core/texts/nameValue'
import { UIImage } from '@/ui/basics/UIImage'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'

/** The kinds of absence, as a choice. */
export const leaveTypeItems = [
  { name: 'LABEL_SICK_LEAVE', value: LeaveTypes.SICK_LEAVE, img: sick },
  { name: 'LABEL_HOLIDAY', value: LeaveTypes.HOLIDAY, img: holiday },
]

const useStyles = themed(theme => ({
  line: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: theme.space(2) },
  pill: {
    paddingVertical: theme.space(1),
    paddingLeft: theme.space(1),
    paddingRight: theme.space(3),
    borderWidth: 1,
    borderRadius: theme.radius.full,
    borderColor: theme.color('error.100'),
    backgroundColor: theme.color('error.50'),
  },
  small: { gap: theme.space(1) },
  smallPill: { paddingLeft: 3, paddingRight: 6 },
}))

type LeaveTypeProps = {
  type: LeaveTypes
  isPlain?: boolean
  /** For a place among much else. */
  isSmall?: boolean
}

/** Why a child stays at home: a small picture and the word, as a pill or plain. */
export function LeaveType({ type, isPlain = false, isSmall = false }: LeaveTypeProps) {
  const styles = useStyles()
  const size = isSmall ? 16 : 24
  // Later styles win: `small` narrows the gap of `line`, and `smallPill` replaces only the left
  // and right padding of `pill`, so a small pill keeps its border and colours. A plain one gets
  // neither pill style, whatever its size. Every type but HOLIDAY gets the sick picture.
  return (
    <View style={[styles.line, isSmall && styles.small, !isPlain && [styles.pill, isSmall && styles.smallPill]]}>
      <UIImage source={type === LeaveTypes.HOLIDAY ? holiday : sick} width={size} height={size} />
      <UIText size={12} weight={isPlain ? 'regular' : 'semiBold'}>
        {nameValue(type)}
      </UIText>
    </View>
  )
}
