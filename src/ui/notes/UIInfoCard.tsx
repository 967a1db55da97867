import info from 'lucide/dist/esm/icons/info.mjs'
import type { ReactNode } from 'react'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import type { ColorToken } from '@/ui/theme/theme'
import { InfoCardRow } from './InfoCardRow'

const variants = {
  primary: { ground: 'primary.50', accent: 'primary.500' },
  warning: { ground: 'error.50', accent: 'error.500' },
} satisfies Record<string, { ground: ColorToken; accent: ColorToken }>

type UIInfoCardProps = {
  info?: string
  variant?: keyof typeof variants
  /** In place of `info`: what else can stand in a text, such as a link. */
  children?: ReactNode
}

/**
 * A rule, or what will follow, right where it applies: that a payment comes next, for instance. What stands in the way
 * there is a `warning`.
 */
export function UIInfoCard({ info: text, variant = 'primary', children }: UIInfoCardProps) {
  const { ground, accent } = variants[variant]
  return (
    <InfoCardRow backgroundColor={ground} borderLeftColor={accent} gap={12}>
      <LuIcon name={info} color={accent} />
      <UIText text={text} size={12} color="black60" style={{ flexShrink: 1 }}>
        {children}
      </UIText>
    </InfoCardRow>
  )
}
