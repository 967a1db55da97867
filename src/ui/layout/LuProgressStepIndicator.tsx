import { useEffect, useRef, useState } from 'react'
import { Pressable, ScrollView, type ScrollViewInstance, View } from 'react-native'
import { UIText } from '@/ui/basics/UIText'
import { useSmMediaQuery } from '@/ui/theme/responsive'
import { type ColorToken, themed, useTheme } from '@/ui/theme/theme'
import { useReducedMotion } from '@/ui/theme/useReducedMotion'

type LuProgressStepIndicatorProps = {
  labels: string[]
  totalSteps?: number
  /** Counted from 0; -1 while the user is at none of them. */
  currentStep: number
  /** Makes the steps buttons. */
  onStepChange?: (step: number) => void
}

const useStyles = themed(theme => ({
  steps: { flexDirection: 'row', paddingVertical: theme.space(4) },
  step: { flex: 1 },
  stepContent: { gap: theme.space(2) },
  circleRow: { flexDirection: 'row', alignItems: 'center', height: 30 },
  line: { flex: 1, height: 1 },
  circle: { alignItems: 'center', justifyContent: 'center', borderRadius: theme.radius.full },
  label: { paddingHorizontal: theme.space(1) },
}))

/** Where the user stands in a form of several pages. */
export function LuProgressStepIndicator({
  labels,
  totalSteps = labels.length,
  currentStep,
  onStepChange,
}: LuProgressStepIndicatorProps) {
  const styles = useStyles()
  const isSmall = useSmMediaQuery()
  const isReduced = useReducedMotion()
  const strip = useRef<ScrollViewInstance>(null)
  const [width, setWidth] = useState(1)

  // On a phone each step has half the width, and the current one stands in the middle.
  const stepWidth = width / 2
  const shown = useRef(currentStep)
  useEffect(() => {
    const hasMoved = shown.current !== currentStep
    shown.current = currentStep
    strip.current?.scrollTo({ x: Math.max(currentStep, 0) * stepWidth, animated: hasMoved && !isReduced })
  }, [currentStep, stepWidth, isReduced])

  const steps = labels
    .slice(0, totalSteps)
    .map((label, i) => (
      <Step
        key={label}
        i={i}
        isLast={i === totalSteps - 1}
        label={label}
        currentStep={currentStep}
        onStepChange={onStepChange}
      />
    ))

  if (!isSmall) {
    return (
      <View role="list" style={styles.steps}>
        {steps}
      </View>
    )
  }
  return (
    <ScrollView
      ref={strip}
      horizontal
      scrollEnabled={false}
      showsHorizontalScrollIndicator={false}
      onLayout={event => setWidth(event.nativeEvent.layout.width)}
      style={{ flexGrow: 0, flexShrink: 0 }}
    >
      <View role="list" style={[styles.steps, { width: stepWidth * totalSteps, marginHorizontal: stepWidth / 2 }]}>
        {steps}
      </View>
    </ScrollView>
  )
}

type StepProps = Pick<LuProgressStepIndicatorProps, 'currentStep' | 'onStepChange'> & {
  i: number
  label: string
  isLast: boolean
}

function Step({ i, label, currentStep, onStepChange, isLast }: StepProps) {
  const theme = useTheme()
  const styles = useStyles()
  const isCurrent = i === currentStep
  const isReached = i <= currentStep
  const line = (isDone: boolean): ColorToken => (isDone ? 'primary.600' : 'black38')
  const size = isCurrent ? 30 : 25

  const content = (
    <View style={styles.stepContent}>
      <View style={styles.circleRow}>
        <View style={[styles.line, { backgroundColor: theme.color(i === 0 ? 'transparent' : line(isReached)) }]} />
        <View
          style={[
            styles.circle,
            {
              width: size,
              height: size,
              borderWidth: isCurrent ? 3 : 1,
              borderColor: theme.color(isCurrent ? 'primary.300' : isReached ? 'primary.600' : 'black54'),
              backgroundColor: theme.color(isReached ? 'primary.700' : 'white'),
            },
          ]}
        >
          {/* The circle doesn't grow with the device's text size. */}
          <UIText maxFontSizeMultiplier={1.3} color={isReached ? 'white' : 'black60'}>
            {i + 1}
          </UIText>
        </View>
        <View style={[styles.line, { backgroundColor: theme.color(isLast ? 'transparent' : line(i < currentStep)) }]} />
      </View>
      <UIText text={label} align="center" color={isCurrent ? 'black87' : 'black60'} style={styles.label} />
    </View>
  )
  return (
    <View
      role="listitem"
      aria-current={isCurrent ? 'step' : undefined}
      // The same for a phone.
      accessible={!onStepChange}
      accessibilityState={{ selected: isCurrent }}
      style={styles.step}
    >
      {onStepChange ? (
        <Pressable role="button" onPress={() => onStepChange(i)}>
          {content}
        </Pressable>
      ) : (
        content
      )}
    </View>
  )
}
