import type { ReactNode } from 'react'
import { View } from 'react-native'
import { EventIconSvg } from '@/illustrations/EventIconSvg'
import { UIText } from '@/ui/basics/UIText'

/** What a panel is about, beside the picture of a calendar. What stands within comes at the right. */
export const EventHeading = ({ name, children }: { name: string; children?: ReactNode }) => (
  <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
    <EventIconSvg />
    <UIText heading={3} size={18} weight="semiBold" style={{ flex: 1 }}>
      {name}
    </UIText>
    {children}
  </View>
)
