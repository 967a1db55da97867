/*
 * Frames a set of gallery examples under a heading and an optional note, and names the group after
 * its title for assistive technology.
 */
import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import { UIText } from '@/ui/basics/UIText'
import { useTheme } from '@/ui/theme/theme'

type SpecimenProps = { title: string; note?: string; style?: ViewStyle; children: ReactNode }

/** One piece of the kit with its states side by side. */
export function Specimen({ title, note, style, children }: SpecimenProps) {
  const { space } = useTheme()
  // The caller's style comes last in its array, so it overrides the defaults of the wrapping row,
  // such as direction or gap.
  return (
    <View role="group" aria-label={title} style={{ gap: space(3) }}>
      <View>
        <UIText heading={2} size={16} weight="semiBold">
          {title}
        </UIText>
        {note && (
          <UIText size={12} color="black60">
            {note}
          </UIText>
        )}
      </View>
      <View style={[{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: space(4) }, style]}>
        {children}
      </View>
    </View>
  )
}
