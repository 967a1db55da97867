import type { ReactNode } from 'react'
import { View } from 'react-native'
import { translate } from '@/core/texts/translate'
import { UIText } from '@/ui/basics/UIText'

type FactProps = {
  /** A text key. */
  label: string
  /** Nothing shows as "-". */
  children: ReactNode
}

/** One thing that a card tells of a day. */
export const Fact = ({ label, children }: FactProps) => (
  <View style={{ gap: 4 }}>
    <UIText size={12} color="black60">
      {translate(label)}
    </UIText>
    {typeof children === 'object' && children ? children : <UIText>{children || '-'}</UIText>}
  </View>
)
