import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import { UIText } from '@/ui/basics/UIText'

type FormSectionProps = {
  title: string
  /** The first section of a page can name the page, too. */
  heading?: 1 | 2
  style?: ViewStyle
  children: ReactNode
}

/** Fields of a form, or what explains them, under what they are about. */
export const FormSection = ({ title, heading, style, children }: FormSectionProps) => (
  <View style={[{ gap: 12 }, style]}>
    <UIText text={title} heading={heading} size={heading ? 16 : 14} weight="semiBold" />
    {children}
  </View>
)
