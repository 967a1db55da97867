import { listYears } from './monthGrid'
import { PeriodMenu } from './PeriodMenu'

type YearSelectProps = {
  value: number
  onChange: (year: number) => void
  minYear?: number
  maxYear?: number
}

/** The year of a calendar, and a menu of the others. */
export function YearSelect({ minYear, maxYear, ...menu }: YearSelectProps) {
  const options = listYears(minYear, maxYear).map(year => ({ value: year, text: String(year) }))
  return (
    <PeriodMenu {...menu} testID="year" label="Year" options={options} width={40} menuWidth={100} maxHeight={320} />
  )
}
