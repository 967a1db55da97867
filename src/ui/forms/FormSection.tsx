import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import { UIText } from '@/ui/basics/UIText'

type FormSectionProps = { title: string; style?: ViewStyle; children: ReactNode }

/** Fields of a form, or what explains them, under what they are about. */
export const FormSection = ({ title, style, children }: FormSectionProps) => (
  <View style={[{ gap: 12 }, style]}>
    <UIText text={title} weight="semiBold" />
    {children}
  </View>
)
