import logIn from 'lucide/dist/esm/icons/log-in.mjs'
import logOut from 'lucide/dist/esm/icons/log-out.mjs'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { Attendance } from '@/core/api/attendance'
import { nameValue } from '@/core/texts/nameValue'
import { DateUtils } from '@/core/utils/DateUtils'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { UIText } from '@/ui/basics/UIText'
import { LuModal } from '@/ui/overlays/LuModal'
import { LuSidePanel } from '@/ui/overlays/LuSidePanel'
import { OverlayBody } from '@/ui/overlays/OverlayBody'
import { Person } from '@/ui/people/Person'
import { useResponsiveValue } from '@/ui/theme/responsive'
import { type ColorToken, themed } from '@/ui/theme/theme'

type AttendanceLogProps = {
  attendanceData: Pick<Attendance, 'date' | 'transactions'>
  student: Attendance['student']
  onClose: () => void
}

/** Every sign-in and sign-out of one child on one day, in a dialog. */
export function AttendanceLogModal({ onClose, ...log }: AttendanceLogProps) {
  return (
    <LuModal isOpen onClose={onClose} headingText="LABEL_SIGN_IN_OUT_LOG" hideFooter showCloseButton>
      <AttendanceLog {...log} />
    </LuModal>
  )
}

/** The same beside the kiosk, which a press next to the panel doesn't close. */
export function AttendanceLogSlider({ onClose, ...log }: AttendanceLogProps) {
  const width = useResponsiveValue<'100%' | '40%'>({ base: '100%', lg: '40%' })
  return (
    <LuSidePanel isOpen onClose={onClose} title="LABEL_SIGN_IN_OUT_LOG" tone="tenant" width={width}>
      <OverlayBody contentContainerStyle={{ padding: 24 }}>
        <AttendanceLog {...log} />
      </OverlayBody>
    </LuSidePanel>
  )
}

const useStyles = themed(theme => ({
  child: { alignItems: 'center', gap: theme.space(1), marginBottom: theme.space(4) },
  stays: { gap: theme.space(2) },
  stay: {
    flexDirection: 'row',
    gap: theme.space(3),
    padding: theme.space(3),
    borderWidth: 1,
    borderRadius: theme.radius.sm,
    borderColor: theme.color('primary.100'),
  },
  half: { flex: 1, flexDirection: 'row', gap: theme.space(2) },
}))

function AttendanceLog({ attendanceData, student }: Omit<AttendanceLogProps, 'onClose'>) {
  const styles = useStyles()
  return (
    <>
      <View style={styles.child}>
        <Person isStacked name={student.name} photo={student.avatar?.url} about={nameValue(student.stage)} />
        <UIText>{DateUtils.formatLongDate(attendanceData.date)}</UIText>
      </View>
      <View role="list" style={styles.stays}>
        {attendanceData.transactions?.map(({ entry_data, exit_data }, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the stays of a day only ever grow at their end
          <View key={i} role="listitem" style={styles.stay}>
            <Half icon={logIn} color="success.700" time={entry_data?.sign_in_time}>
              Signed in by <Name>{entry_data?.by?.name}</Name>
            </Half>
            <Half icon={logOut} color="error.700" time={exit_data?.sign_out_time}>
              {exit_data?.by?.name && (
                <>
                  Signed out by <Name>{exit_data.by.name}</Name>
                </>
              )}
            </Half>
          </View>
        ))}
      </View>
    </>
  )
}

const Name = ({ children }: { children?: string }) => (
  <UIText size={12} weight="bold">
    {children}
  </UIText>
)

type HalfProps = { icon: IconShape; color: ColorToken; time?: string; children: ReactNode }

function Half({ icon, color, time, children }: HalfProps) {
  const styles = useStyles()
  return (
    <View style={styles.half}>
      <LuIcon name={icon} color={color} />
      <View style={{ flexShrink: 1 }}>
        <UIText weight="semiBold">{DateUtils.format12HourTime(time)}</UIText>
        {children && <UIText size={12}>{children}</UIText>}
      </View>
    </View>
  )
}
