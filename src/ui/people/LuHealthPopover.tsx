import { View } from 'react-native'
import { UIText } from '@/ui/basics/UIText'
import { Popup, type PopupProps } from '@/ui/menus/Popup'

type LuHealthPopoverProps = Pick<PopupProps, 'trigger' | 'placement'> & { healthCategories: string[] }

/** Names a child's health concerns to who presses the mark beside its name. */
export function LuHealthPopover({ healthCategories, ...popup }: LuHealthPopoverProps) {
  return (
    <Popup {...popup} label="LABEL_HEALTH_CONCERNS" maxWidth={180} arrow="white">
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: 12 }}>
        {healthCategories.map((name, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two concerns may share a category
          <UIText key={i} color="gray.500">
            {i < healthCategories.length - 1 ? `${name},` : name}
          </UIText>
        ))}
      </View>
    </Popup>
  )
}
