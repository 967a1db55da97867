import info from 'lucide/dist/esm/icons/info.mjs'
import { View } from 'react-native'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { LuField } from '@/ui/fields/LuField'
import { AttachmentField } from '@/ui/files/AttachmentField'
import { DiscountRadioField } from '@/ui/forms/DiscountRadioField'
import { FieldSection } from './FieldSection'
import { ProfileFields } from './ProfileFields'
import { employmentFields, payFields } from './profileSteps'

/** How somebody is employed and paid and, for those who may grant it, the discount for their own children. */
export const EmployeeFinancialInfo = ({ editsDiscount }: { editsDiscount: boolean }) => (
  <>
    <ProfileFields fields={employmentFields} />
    <FieldSection title="LABEL_ATTACHMENT">
      <AttachmentField label="LABEL_QUALIFICATION_CERTIFICATES" attachmentFieldName="qualification_certificates" />
    </FieldSection>
    <FieldSection title="LABEL_FINANCIAL_INFORMATION">
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
        <LuIcon name={info} color="primary.500" />
        <UIText text="HINT_VALID_ACC_NUMBER" size={12} color="black60" />
      </View>
      <ProfileFields fields={payFields} />
    </FieldSection>
    {editsDiscount && (
      <View style={{ gap: 16 }}>
        <UIText text="HINT_SELECT_STAFF_TUITION_DISCOUNT" weight="semiBold" />
        <LuField<number> name="discount_type">{input => <DiscountRadioField {...input} />}</LuField>
      </View>
    )}
  </>
)
