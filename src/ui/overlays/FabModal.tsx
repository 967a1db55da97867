import x from 'lucide/dist/esm/icons/x.mjs'
import { type ImageSourcePropType, View } from 'react-native'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { StyledFab } from '@/ui/basics/StyledFab'
import { UIImage } from '@/ui/basics/UIImage'
import { themed } from '@/ui/theme/theme'
import { Overlay } from './Overlay'

type FabItem<Action> = {
  title: string
  img?: string | ImageSourcePropType
  /** Shown where there is no picture. */
  icon?: IconShape
  action: Action
}

type FabModalProps<Action> = {
  isOpen: boolean
  fabItems: FabItem<Action>[]
  /** The caller closes the dial in here. */
  onPressItem: (action: Action) => void
  onClose?: () => void
  /** Called after `onClose`, so that the button which opened the dial can show again. */
  fabOpen?: () => void
}

const useStyles = themed(theme => ({
  dial: { position: 'absolute', right: 20, bottom: '13%', alignItems: 'flex-end', gap: theme.space(6) },
  fab: { position: 'relative' },
}))

/** What a floating button offers, each thing a button of its own over the fading screen. */
export function FabModal<Action>({ isOpen, fabItems, onPressItem, onClose, fabOpen }: FabModalProps<Action>) {
  const styles = useStyles()
  function close() {
    onClose?.()
    fabOpen?.()
  }
  return (
    <Overlay isOpen={isOpen} onClose={close} keepsOnPressOutside label="Actions" at="bottom" veil="pale">
      <View style={styles.dial}>
        {fabItems.map(({ title, img, icon, action }) => (
          <StyledFab
            key={title}
            aria-label={title}
            isLabelled
            icon={
              img ? (
                <UIImage source={img} width={28} height={28} />
              ) : (
                icon && <LuIcon name={icon} size={18} color="primary.500" />
              )
            }
            onPress={() => onPressItem(action)}
            style={styles.fab}
          />
        ))}
        <StyledFab
          aria-label="BTN_CLOSE"
          bgColor="primary.700"
          icon={<LuIcon name={x} size={18} color="white" />}
          onPress={close}
          style={styles.fab}
        />
      </View>
    </Overlay>
  )
}
