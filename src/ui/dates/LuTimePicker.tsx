import clock from 'lucide/dist/esm/icons/clock.mjs'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { ClockDialog } from './ClockDialog'
import { PickerField } from './PickerField'

type LuTimePickerProps = {
  /** "HH:mm" */
  value?: string
  onChange?: (time: string) => void
  /** Called when the clock opens, and when it closes with or without a time. */
  onFocus?: () => void
  onBlur?: () => void
  label?: string
  /** What the time is for, where the label alone doesn’t tell. */
  'aria-label'?: string
  disabled?: boolean
  /** Without effect: the form's validators compare two times. */
  minTime?: string
}

/** A form field for a time of day. */
export function LuTimePicker({
  value,
  onChange,
  onFocus,
  onBlur,
  label = 'LABEL_TIME',
  'aria-label': name = translate(label),
  disabled,
}: LuTimePickerProps) {
  return (
    <PickerField
      disabled={disabled}
      onFocus={onFocus}
      onBlur={onBlur}
      testID="timePicker"
      label={label}
      aria-label={name}
      value={value ? DateUtils.format12HourTime(value) : ''}
      icon={clock}
      rightIconTestId="timePickerIcon"
    >
      {close => (
        <ClockDialog
          label={name}
          start={value}
          onCancel={close}
          onConfirm={time => {
            close()
            onChange?.(time)
          }}
        />
      )}
    </PickerField>
  )
}
