import comments from 'lucide/dist/esm/icons/messages-square.mjs'
import { View } from 'react-native'
import { PhoneUtils } from '@/core/utils/PhoneUtils'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { CopyIcon } from '@/ui/menus/CopyIcon'
import { LuTooltip } from '@/ui/menus/LuTooltip'

type PhoneLineProps = {
  /** Whose phone it is. */
  name: string
  phone?: string
  /** Stands in place of a missing number. */
  none?: string
}

/** A phone number, with the ways to write to it and to copy it. */
export function PhoneLine({ name, phone, none = '-' }: PhoneLineProps) {
  if (!phone) return <UIText>{none}</UIText>
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
      <LuTooltip label="LABEL_WHATSAPP">
        <LuTouchableOpacity aria-label={`Write to ${name}`} onPress={() => PhoneUtils.openInWhatsApp(phone)}>
          <LuIcon name={comments} color="primary.500" />
        </LuTouchableOpacity>
      </LuTooltip>
      <CopyIcon value={phone} />
      <UIText style={{ flexShrink: 1 }}>{PhoneUtils.formatPhoneNumber(phone)}</UIText>
    </View>
  )
}
