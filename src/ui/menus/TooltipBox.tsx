import { type HostInstance, View } from 'react-native'
import { UIText } from '@/ui/basics/UIText'
import { useTheme } from '@/ui/theme/theme'
import type { LuTooltipProps } from './LuTooltip.types'
import { usePlace } from './Popup'

type TooltipBoxProps = Omit<LuTooltipProps, 'style' | 'children'> & { anchor: { current: HostInstance | null } }

export function TooltipBox({ label, placement = 'bottom', anchor }: TooltipBoxProps) {
  const theme = useTheme()
  const { onLayout, spot } = usePlace(anchor, placement, 4)
  return (
    <View
      onLayout={onLayout}
      role={'tooltip' as never}
      style={{
        position: 'absolute',
        maxWidth: 280,
        paddingHorizontal: theme.space(2),
        paddingVertical: theme.space(1),
        borderRadius: theme.radius.sm,
        backgroundColor: theme.color('gray.800'),
        ...(spot ? { left: spot.x, top: spot.y } : { opacity: 0 }),
      }}
    >
      <UIText text={label} size={12} color="white" />
    </View>
  )
}
