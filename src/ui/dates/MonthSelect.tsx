import { PeriodMenu } from './PeriodMenu'

const names = 'January February March April May June July August September October November December'.split(' ')
const options = names.map((text, value) => ({ value, text, testID: text }))

type MonthSelectProps = {
  /** 0 for January. */
  value: number
  onChange: (month: number) => void
}

/** The month of a calendar, and a menu of the others. */
export function MonthSelect(menu: MonthSelectProps) {
  return (
    <PeriodMenu {...menu} testID="month" label="Month" options={options} width={84} menuWidth={140} maxHeight={200} />
  )
}
