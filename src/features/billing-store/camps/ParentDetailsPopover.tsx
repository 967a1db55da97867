import { View } from 'react-native'
import family from '@/assets/images/family.svg'
import type { CampParticipant } from '@/core/api/camps'
import { translate } from '@/core/texts/translate'
import { ownEmail } from '@/core/utils/ownEmail'
import { PhoneUtils } from '@/core/utils/PhoneUtils'
import { UIImage } from '@/ui/basics/UIImage'
import { UIText } from '@/ui/basics/UIText'
import { CopyIcon } from '@/ui/menus/CopyIcon'
import { LuPopover } from '@/ui/menus/LuPopover'
import type { PopupProps } from '@/ui/menus/Popup'
import { useSmMediaQuery } from '@/ui/theme/responsive'

type ParentDetailsPopoverProps = {
  trigger: PopupProps['trigger']
  parentDetails: NonNullable<CampParticipant['parent_details']>
}

/** How to reach the family of a child in a list. */
export function ParentDetailsPopover({ trigger, parentDetails: { email, phone } }: ParentDetailsPopoverProps) {
  return (
    <LuPopover
      trigger={trigger}
      placement="right"
      headerText="LABEL_PARENT_DETAILS"
      rightChild={<UIImage source={family} width={32} height={32} />}
      contentWidth={useSmMediaQuery() ? 340 : 430}
    >
      <View style={{ gap: 12, padding: 16 }}>
        {email && ownEmail(email) && (
          <Contact label="LABEL_EMAIL" value={email}>
            {email}
          </Contact>
        )}
        {phone && (
          <Contact label="LABEL_PHONE_NUMBER" value={phone}>
            {PhoneUtils.formatPhoneNumber(phone)}
          </Contact>
        )}
      </View>
    </LuPopover>
  )
}

/** What is copied is the value as the school keeps it. */
const Contact = ({ label, value, children }: { label: string; value: string; children: string }) => (
  <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
    <UIText color="black60">{`${translate(label)}:`}</UIText>
    <UIText style={{ flexShrink: 1 }}>{children}</UIText>
    <CopyIcon value={value} />
  </View>
)
