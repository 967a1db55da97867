import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import { DateUtils } from '@/core/utils/DateUtils'
import { LuDatePickerModal, type LuDatePickerProps, readMode } from './LuDatePickerModal'
import { PickerField } from './PickerField'

/** A form field for one day, several days or a range. */
export function LuDatePicker(props: LuDatePickerProps) {
  const { label, testID, disabled, onFocus, onBlur } = props
  return (
    <PickerField
      label={label}
      testID={testID}
      disabled={disabled}
      onFocus={onFocus}
      onBlur={onBlur}
      aria-label={props['aria-label']}
      icon={calendar}
      value={describe(props)}
    >
      {close => <LuDatePickerModal {...props} onClose={close} />}
    </PickerField>
  )
}

/** Several days are shown by the screen, beside the field. */
function describe(props: LuDatePickerProps) {
  const { value } = props
  if (typeof value === 'string') return value && DateUtils.formatDate(value)
  const [first, last] = value ?? []
  return readMode(props) === 'range' && first && last ? DateUtils.formatDateRange(first, last) : ''
}
