/*
 * Puts a chip inside a link whose height is at least 44.
 */
import type { ComponentProps } from 'react'
import type { Words } from '@/core/texts/translate'
import { AppLink } from '@/shell/router/AppLink'
import { LuChipItem } from '@/ui/choices/LuChipItem'

/**
 * The chip link sets children and style itself; the other props of AppLink, href among them, are
 * passed through unchanged.
 */
type ChipLinkProps = Omit<ComponentProps<typeof AppLink>, 'children' | 'style'> & {
  isSelected: boolean
  children: Words
}

/** A chip that leads to a folder. */
export const ChipLink = ({ isSelected, children, ...link }: ChipLinkProps) => (
  <AppLink {...link} style={{ justifyContent: 'center', minHeight: 44 }}>
    <LuChipItem selected={isSelected}>{children}</LuChipItem>
  </AppLink>
)
