import x from 'lucide/dist/esm/icons/x.mjs'
import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { themed } from '@/ui/theme/theme'
import { Overlay } from './Overlay'
import { HeaderMark } from './OverlayHeader'

export type BoxProps = {
  open: boolean
  onClose?: () => void
  /** Only the buttons lead out. */
  undismissible?: boolean
  /** Grows with a longer text. */
  height?: number
}

type QuestionBoxProps = BoxProps & {
  label: string
  style: StyleProp<ViewStyle>
  layer?: typeof Overlay
  children: ReactNode
}

const useStyles = themed(theme => ({
  box: {
    width: 400,
    maxWidth: '92%',
    justifyContent: 'center',
    backgroundColor: theme.color('white'),
    ...theme.shadow(3),
  },
  mark: { position: 'absolute', top: theme.space(3), right: theme.space(3) },
}))

/** The small box in the middle of the screen that asks one thing. One that holds a form is a `NoticeBox`. */
export function QuestionBox({
  open,
  onClose,
  undismissible = false,
  height = 220,
  label,
  style,
  layer: Layer = Overlay,
  children,
}: QuestionBoxProps) {
  const styles = useStyles()
  const dismiss = undismissible ? undefined : onClose
  return (
    <Layer isOpen={open} onClose={dismiss} role="alertdialog" label={label}>
      <View style={[styles.box, { minHeight: height }, style]}>
        {children}
        <View style={styles.mark}>
          <HeaderMark icon={x} color="black60" disabled={undismissible} onPress={dismiss} />
        </View>
      </View>
    </Layer>
  )
}
