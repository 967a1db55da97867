import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import ellipsis from 'lucide/dist/esm/icons/ellipsis-vertical.mjs'
import pen from 'lucide/dist/esm/icons/pen.mjs'
import x from 'lucide/dist/esm/icons/x.mjs'
import { memo } from 'react'
import { View } from 'react-native'
import type { ExtraCareRequest } from '@/core/api/extraCare'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { IconDisc } from '@/ui/layout/IconFact'
import { LuActionSheet } from '@/ui/overlays/LuActionSheet'
import { Person } from '@/ui/people/Person'
import { themed } from '@/ui/theme/theme'

type ExtraCareRequestCardProps = {
  request: ExtraCareRequest
  /** What is being done is about this one. */
  isSelected: boolean
  /** It can only be read. */
  isFixed: boolean
  onPressAction: (request: ExtraCareRequest) => void
}

const useStyles = themed(theme => ({
  request: { gap: theme.space(2), paddingHorizontal: theme.space(4), paddingBottom: theme.space(6) },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: theme.space(3) },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(3),
    padding: theme.space(3),
    borderWidth: 1,
    borderRadius: theme.radius.md,
    borderColor: theme.color('black24'),
    backgroundColor: theme.color('white'),
  },
  selected: { borderColor: theme.color('primary.500'), backgroundColor: theme.color('primary24') },
  // Large letters need a line of their own for the time.
  when: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: theme.space(3) },
  time: { flexGrow: 1, alignItems: 'flex-end' },
  action: { width: 44, height: 44, alignItems: 'center', marginRight: -12 },
}))

/** An extra day, or extra hours, in the list of a family. */
export const ExtraCareRequestCard = memo(function ExtraCareRequestCard({
  request,
  isSelected,
  isFixed,
  onPressAction,
}: ExtraCareRequestCardProps) {
  const styles = useStyles()
  const { child_details: child, date, start_time, pick_up_time, flag } = request
  const day = DateUtils.formatToDotDate(date)
  return (
    <View role="article" aria-label={`${child.name}, ${day}`} style={styles.request}>
      <View style={styles.line}>
        <Person size="xs" name={child.name} photo={child.avatar?.url} />
        {flag && start_time && pick_up_time && (
          <UIText weight="bold" color="primary.700">
            {`${DateUtils.getTimeDifference(start_time, pick_up_time)} ${translate('LABEL_HOURS')}`}
          </UIText>
        )}
      </View>
      <View style={[styles.box, isSelected && styles.selected]}>
        <IconDisc icon={calendar} />
        <View style={styles.when}>
          <View>
            <UIText size={12} color="black60">
              {DateUtils.formatToDay(date)}
            </UIText>
            <UIText weight="bold">{day}</UIText>
          </View>
          <View style={styles.time}>
            <UIText text="LABEL_TIME" size={12} color="black60" />
            <UIText weight="bold">{DateUtils.formatTimeRange(start_time, pick_up_time)}</UIText>
          </View>
        </View>
        <LuTouchableOpacity
          aria-label={`Actions for ${child.name}, ${day}`}
          disabled={isFixed}
          onPress={() => onPressAction(request)}
          style={styles.action}
        >
          <LuIcon name={ellipsis} size={20} color={isFixed ? 'black24' : 'primary.500'} />
        </LuTouchableOpacity>
      </View>
    </View>
  )
})

type ExtraCareRequestActionSheetProps = { onClose: () => void; onEditRequest: () => void; onCancelRequest: () => void }

/** What a family can still do about a request. */
export const ExtraCareRequestActionSheet = ({
  onClose,
  onEditRequest,
  onCancelRequest,
}: ExtraCareRequestActionSheetProps) => (
  <LuActionSheet isOpen onClose={onClose}>
    <LuActionSheet.Content>
      <LuActionSheet.Item icon={pen} onPress={onEditRequest}>
        LABEL_EDIT_REQUEST
      </LuActionSheet.Item>
      <LuActionSheet.Item icon={x} onPress={onCancelRequest}>
        LABEL_CANCEL_REQUEST
      </LuActionSheet.Item>
    </LuActionSheet.Content>
  </LuActionSheet>
)
