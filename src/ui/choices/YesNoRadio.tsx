import { LuGroupRadio, type LuGroupRadioProps } from './LuGroupRadio'

const options = [
  { label: 'LABEL_YES', value: true },
  { label: 'LABEL_NO', value: false },
]

/** The answer to a question of a form that takes no third one. */
export const YesNoRadio = (group: Pick<LuGroupRadioProps<boolean>, 'value' | 'onChange' | 'aria-label'>) => (
  <LuGroupRadio {...group} direction="column" options={options} />
)
