import { View } from 'react-native'
import { UIText } from '@/ui/basics/UIText'
import { LuField } from '@/ui/fields/LuField'
import { DiscountRadioField } from '@/ui/forms/DiscountRadioField'

/** What staff pay for their own children. */
export const DiscountField = () => (
  <View style={{ gap: 12 }}>
    <UIText text="HINT_SELECT_STAFF_TUITION_DISCOUNT" weight="semiBold" />
    <LuField<number> name="profile_attributes.discount_type">{input => <DiscountRadioField {...input} />}</LuField>
  </View>
)
