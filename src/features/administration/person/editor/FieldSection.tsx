import type { ReactNode } from 'react'
import { View } from 'react-native'
import { translate } from '@/core/texts/translate'
import { UIText } from '@/ui/basics/UIText'

/** Fields that belong together, under their title. */
export const FieldSection = ({ title, children }: { title: string; children: ReactNode }) => (
  <View role="group" aria-label={translate(title)} style={{ gap: 16 }}>
    <UIText text={title} size={16} weight="semiBold" />
    {children}
  </View>
)
