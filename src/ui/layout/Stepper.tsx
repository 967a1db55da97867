import { Slot, usePathname } from 'expo-router'
import { useEffect, useRef } from 'react'
import { ScrollView, type ScrollViewInstance, View } from 'react-native'
import { useResponsiveValue, useSmMediaQuery } from '@/ui/theme/responsive'
import { useTheme } from '@/ui/theme/theme'
import { LuContainer } from './LuContainer'
import { LuProgressStepIndicator } from './LuProgressStepIndicator'

/** `path` is where the page of the step lies, or how that ends, as one form may lie under several paths. */
type StepperProps = { steps: { label: string; path: string }[] }

/** The layout of a group of routes that are the pages of one form. */
export function Stepper({ steps }: StepperProps) {
  const theme = useTheme()
  const pathname = usePathname()
  const isSmall = useSmMediaQuery()
  const alignItems = useResponsiveValue({ base: 'stretch', sm: 'center' } as const)
  const borderRadius = useResponsiveValue({ base: 0, md: 4, lg: 12 })
  const page = useRef<ScrollViewInstance>(null)

  // biome-ignore lint/correctness/useExhaustiveDependencies: every page begins at its top
  useEffect(() => page.current?.scrollTo({ y: 0, animated: false }), [pathname])

  return (
    <LuContainer>
      <View style={{ flex: 1, margin: isSmall ? 0 : 12, borderRadius, backgroundColor: theme.color('white') }}>
        <LuProgressStepIndicator
          labels={steps.map(step => step.label)}
          currentStep={steps.findIndex(step => pathname.endsWith(step.path))}
        />
        <ScrollView
          ref={page}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={{ flexGrow: 1, alignItems }}
        >
          <Slot />
        </ScrollView>
      </View>
    </LuContainer>
  )
}
