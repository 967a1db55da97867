import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import { UIText } from '@/ui/basics/UIText'

type FormSectionProps = {
  title: string
  /** The first one of a page can be its heading. */
  isPageHeading?: boolean
  style?: ViewStyle
  children: ReactNode
}

/** Fields of a form, or what explains them, under what they are about. */
export const FormSection = ({ title, isPageHeading, style, children }: FormSectionProps) => (
  <View style={[{ gap: 12 }, style]}>
    <UIText text={title} weight="semiBold" {...(isPageHeading && { heading: 1, size: 18 })} />
    {children}
  </View>
)
