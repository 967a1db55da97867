import { LuGroupRadio, type LuGroupRadioProps, type RadioValue } from './LuGroupRadio'
import { LuRadioCard } from './LuRadioCard'

/** One choice out of a few, each on a card, two in a row. */
export const LuRadioCardGroup = <Value extends RadioValue>(
  group: Pick<LuGroupRadioProps<Value>, 'name' | 'value' | 'defaultValue' | 'onChange' | 'options' | 'aria-label'>,
) => (
  <LuGroupRadio
    testID="radioCardGroup"
    {...group}
    style={{ alignItems: 'stretch' }}
    renderItem={({ radio, children, option }) => (
      <LuRadioCard {...radio} label={option.label}>
        {children}
      </LuRadioCard>
    )}
  />
)
