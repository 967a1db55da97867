import check from 'lucide/dist/esm/icons/check.mjs'
import close from 'lucide/dist/esm/icons/x.mjs'
import { ActivityIndicator, View } from 'react-native'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { type ColorToken, themed, useTheme } from '@/ui/theme/theme'

/** A letter, as the disc around it is drawn already. */
const info: IconShape = [
  ['path', { d: 'M12 18v-7' }],
  ['path', { d: 'M12 6h.01' }],
]

const variants = {
  success: { color: 'success.500', mark: check },
  info: { color: 'info.500', mark: info },
  error: { color: 'error.500', mark: info },
  loading: { color: 'primary.300', mark: undefined },
} satisfies Record<string, { color: ColorToken; mark: unknown }>

export type LuToastProps = {
  variant?: keyof typeof variants
  /** A key, or a finished text such as a message of the back end. */
  msg: string
  /** After how many it is cut. */
  lines?: number
  /** Adds a close mark. */
  onClose?: () => void
}

const useStyles = themed(theme => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    gap: theme.space(3),
    padding: theme.space(3),
    borderRadius: theme.radius.sm,
    ...theme.shadow(3),
  },
  words: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: theme.space(3) },
  disc: {
    width: 24,
    height: 24,
    borderRadius: theme.radius.full,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.color('white'),
  },
  close: {
    width: 16,
    height: 16,
    borderRadius: theme.radius.full,
    alignItems: 'center',
    backgroundColor: theme.color('primary24'),
  },
}))

/** A short notice of an outcome. Presses go through it, to whatever it covers; only its close mark takes them. */
export function LuToast({ variant = 'success', msg, lines = 3, onClose }: LuToastProps) {
  const theme = useTheme()
  const styles = useStyles()
  const { color, mark } = variants[variant]
  return (
    <View
      role={variant === 'error' ? 'alert' : 'status'}
      pointerEvents="box-none"
      style={[styles.row, { backgroundColor: theme.color(color) }, variant === 'loading' && { maxWidth: 250 }]}
    >
      <View pointerEvents="none" style={styles.words}>
        <View style={styles.disc}>
          {mark ? (
            <LuIcon name={mark} color={color} strokeWidth={3} />
          ) : (
            <ActivityIndicator size="small" color={theme.color(color)} aria-label="Loading" />
          )}
        </View>
        <UIText
          text={msg}
          size={12}
          weight="semiBold"
          color={variant === 'loading' ? 'black87' : 'white'}
          numberOfLines={lines}
          style={{ flex: 1 }}
        />
      </View>
      {onClose && (
        <LuTouchableOpacity onPress={onClose} aria-label="Close" style={styles.close}>
          <LuIcon name={close} color="white" size={12} strokeWidth={3} />
        </LuTouchableOpacity>
      )}
    </View>
  )
}
