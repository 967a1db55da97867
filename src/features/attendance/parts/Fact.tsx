import type { ReactNode } from 'react'
import { View } from 'react-native'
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
    <UIText text={label} size={12} color="black60" />
    {typeof children === 'object' && children ? children : <UIText>{children || '-'}</UIText>}
  </View>
)
