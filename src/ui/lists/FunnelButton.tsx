import funnel from 'lucide/dist/esm/icons/funnel.mjs'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity, type LuTouchableOpacityProps } from '@/ui/basics/LuTouchableOpacity'

type FunnelButtonProps = Omit<LuTouchableOpacityProps, 'children'> & {
  /** Something is filtered out. */
  isOn: boolean
}

/** Opens the filter of a table's column. */
export const FunnelButton = ({ isOn, ...button }: FunnelButtonProps) => (
  <LuTouchableOpacity {...button}>
    <LuIcon name={funnel} color={isOn ? 'primary.500' : 'black54'} />
  </LuTouchableOpacity>
)
