import type { IconNode } from 'lucide'
import type { ColorToken } from '@/ui/theme/theme'

/** The shape of an icon, imported by itself: `import eye from 'lucide/dist/esm/icons/eye.mjs'`. */
export type IconShape = IconNode

export type LuIconProps = { name: IconShape; color?: ColorToken; size?: number; strokeWidth?: number }
