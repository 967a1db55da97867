import minus from 'lucide/dist/esm/icons/minus.mjs'
import plus from 'lucide/dist/esm/icons/plus.mjs'
import { AccessibilityInfo, View } from 'react-native'
import { translate } from '@/core/texts/translate'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'

type IncrementCounterProps = {
  value: number
  onChange: (value: number) => void
  min?: number
  max?: number
  /** What is counted. */
  'aria-label': string
}

const useStyles = themed(theme => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: theme.space(3),
    padding: theme.space(3),
    borderWidth: 1,
    borderRadius: theme.radius.sm,
    borderColor: theme.color('black20'),
  },
  value: { minWidth: 24, fontVariant: ['tabular-nums'] },
}))

/** A number that goes up and down by one. */
export function IncrementCounter({ value, onChange, min = 0, max = 1000, 'aria-label': label }: IncrementCounterProps) {
  const counted = translate(label)
  const styles = useStyles()
  function change(next: number) {
    onChange(next)
    // Browsers read the new number by themselves.
    AccessibilityInfo.announceForAccessibility(String(next))
  }
  return (
    <View role="group" aria-label={counted} style={styles.row}>
      <Step
        icon={minus}
        aria-label={`Less ${counted}`}
        testID="iconDecrement"
        disabled={value <= min}
        onPress={() => change(value - 1)}
      />
      <UIText aria-live="polite" weight="semiBold" size={16} color="primary.700" align="center" style={styles.value}>
        {value}
      </UIText>
      <Step
        icon={plus}
        aria-label={`More ${counted}`}
        testID="iconIncrement"
        disabled={value >= max}
        onPress={() => change(value + 1)}
      />
    </View>
  )
}

type StepProps = { icon: IconShape; 'aria-label': string; testID: string; disabled: boolean; onPress: () => void }

const Step = ({ icon, ...button }: StepProps) => (
  <LuTouchableOpacity {...button} style={{ opacity: button.disabled ? 0.5 : 1 }}>
    <LuIcon name={icon} size={20} />
  </LuTouchableOpacity>
)
