import { View } from 'react-native'
import { translate } from '@/core/texts/translate'
import { type DateInput, DateUtils } from '@/core/utils/DateUtils'
import { Loader } from '@/ui/basics/Loader'
import { lazyPart } from '@/ui/basics/lazyPart'
import { UIText } from '@/ui/basics/UIText'
import type { LuSelectCalendarProps } from './LuSelectCalendar'
import { PickerDialog } from './PickerDialog'

const MonthGrid = lazyPart(
  () => import('./LuSelectCalendar').then(module => module.LuSelectCalendar),
  // As large as the calendar that takes its place.
  () => (
    <View style={{ width: 324, maxWidth: '100%', height: 340 }}>
      <Loader />
    </View>
  ),
)

type CalendarDialogProps = LuSelectCalendarProps & {
  label?: string
  onCancel: () => void
  onConfirm: () => unknown
  /** Shows the two ends below the calendar; OKAY waits for both. */
  ends?: readonly (DateInput | undefined)[]
}

/** A calendar in a dialog of its own. */
export function CalendarDialog({ label, onCancel, onConfirm, ends, ...calendar }: CalendarDialogProps) {
  return (
    <PickerDialog
      label={label || translate('LABEL_SELECT_DATE')}
      onCancel={onCancel}
      onConfirm={onConfirm}
      isIncomplete={ends && !ends[1]}
    >
      <MonthGrid {...calendar} autoFocus />
      {ends && (
        <View>
          <RangeEnd label="From:" date={ends[0]} />
          <RangeEnd label="To:" date={ends[1]} />
        </View>
      )}
    </PickerDialog>
  )
}

const RangeEnd = ({ label, date }: { label: string; date?: DateInput }) => (
  <View style={{ flexDirection: 'row', alignItems: 'center', minHeight: 28, paddingHorizontal: 12 }}>
    <UIText color="black60" style={{ width: 56 }}>
      {label}
    </UIText>
    <UIText weight={date ? 'semiBold' : 'regular'} color={date ? 'black87' : 'black60'}>
      {date ? DateUtils.formatDate(date) : translate('LABEL_SELECT_DATE')}
    </UIText>
  </View>
)
