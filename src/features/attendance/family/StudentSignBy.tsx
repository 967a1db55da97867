import logIn from 'lucide/dist/esm/icons/log-in.mjs'
import logOut from 'lucide/dist/esm/icons/log-out.mjs'
import { View } from 'react-native'
import type { AttendanceTransaction } from '@/core/api/attendance'
import { DateUtils } from '@/core/utils/DateUtils'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { themed, useTheme } from '@/ui/theme/theme'
import { latestSigning } from './signers'

const useStyles = themed(theme => ({
  time: { flexDirection: 'row', alignItems: 'center', gap: theme.space(2) },
  mark: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center', borderRadius: theme.radius.sm },
}))

const looks = {
  in: ['success.200', 'success.800'],
  out: ['primary.50', 'primary.700'],
  none: ['gray.100', 'black38'],
} as const

type StudentSignByProps = { transactions?: AttendanceTransaction[]; isSignIn?: boolean }

/** When a child was last signed in or out on a day, and by whom. */
export function StudentSignBy({ transactions, isSignIn = false }: StudentSignByProps) {
  const theme = useTheme()
  const styles = useStyles()
  const { time, by } = latestSigning(transactions, isSignIn)
  // Colour says that it has happened.
  const [ground, ink] = time ? (isSignIn ? looks.in : looks.out) : looks.none
  return (
    <>
      <View style={styles.time}>
        <View style={[styles.mark, { backgroundColor: theme.color(ground) }]}>
          <LuIcon name={isSignIn ? logIn : logOut} size={14} color={ink} />
        </View>
        <UIText size={16} weight="semiBold">
          {DateUtils.format12HourTime(time)}
        </UIText>
      </View>
      <UIText size={12}>{by || '-'}</UIText>
    </>
  )
}
