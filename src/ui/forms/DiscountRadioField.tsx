import { translate } from '@/core/texts/translate'
import { LuRadioCardGroup } from '@/ui/choices/LuRadioCardGroup'

type DiscountRadioFieldProps = {
  name: string
  /** Per cent off the tuition fees of a staff member's children. */
  value?: number
  onChange: (percent: number) => void
}

/** The tuition discount of a staff member. The form that binds it supplies what stands there at first. */
export const DiscountRadioField = (field: DiscountRadioFieldProps) => (
  <LuRadioCardGroup
    {...field}
    aria-label={translate('LABEL_DISCOUNT')}
    options={[
      { value: 0, label: translate('LABEL_NO_DISCOUNT') },
      ...[50, 100].map(percent => ({
        value: percent,
        label: translate('LABEL_PERCENT_DISCOUNT_TUITION', { percent }),
      })),
    ]}
  />
)
