import { translate } from '@/core/texts/translate'
import { FunnelButton } from '@/ui/lists/FunnelButton'
import { LuRadioMenu } from '@/ui/menus/LuRadioMenu'

type ChoiceFilterProps<Value extends string> = {
  /** The title of the column, a text key. */
  title: string
  /** The labels are text keys, too. */
  items: { label: string; value: Value }[]
  /** Nothing lets every row pass. */
  value?: Value
  onChange: (value?: Value) => void
}

/** Narrows a table to the rows with one value. It is the `control` of a column. */
export function ChoiceFilter<Value extends string>({ title, items, value, onChange }: ChoiceFilterProps<Value>) {
  const label = `Filter ${translate(title)}`
  const chosen = items.find(item => item.value === value)
  return (
    <LuRadioMenu
      title={title}
      items={[{ label: 'LABEL_ALL', value: '' }, ...items]}
      value={value ?? ''}
      onChange={next => onChange((next as Value) || undefined)}
      trigger={trigger => (
        <FunnelButton
          {...trigger}
          aria-label={chosen ? `${label}, ${translate(chosen.label)}` : label}
          isOn={chosen !== undefined}
        />
      )}
    />
  )
}
