import type { ComponentType } from 'react'
import { View } from 'react-native'
import { UIText } from '@/ui/basics/UIText'

/** The title of an opened section of the review. */
export const ReviewHead = ({ title, Picture }: { title: string; Picture: ComponentType }) => (
  <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
    <Picture />
    <UIText text={title} heading={2} size={16} weight="semiBold" style={{ flex: 1 }} />
  </View>
)
