import { useState } from 'react'
import type { DateInput } from '@/core/utils/DateUtils'
import type { Dayjs } from '@/core/utils/dates'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { CalendarDialog } from './CalendarDialog'

type LuDateSelectorModalProps = {
  dateLabel: string
  /** The day or the days of the period that `dateLabel` names. */
  selectedDates: readonly DateInput[]
  onSelectDate: (date: Dayjs) => void
  allowPast?: boolean
  maxDate?: DateInput
}

/** A day or a week as a link to a calendar, in which every tap takes effect at once. */
export function LuDateSelectorModal({ dateLabel, ...calendar }: LuDateSelectorModalProps) {
  const [isOpen, setOpen] = useState(false)
  const close = () => setOpen(false)
  return (
    <>
      <LuTouchableOpacity aria-haspopup="dialog" onPress={() => setOpen(true)} style={{ flexShrink: 1 }}>
        <UIText weight="semiBold" color="primary.700" align="center">
          {dateLabel}
        </UIText>
      </LuTouchableOpacity>
      {isOpen && (
        <CalendarDialog
          {...calendar}
          label={dateLabel}
          dateRange={calendar.selectedDates}
          onCancel={close}
          onConfirm={close}
        />
      )}
    </>
  )
}
