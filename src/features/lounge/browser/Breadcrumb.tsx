/*
 * Draws the path to a folder as a row that scrolls sideways: links for the folders above, plain
 * text for the one on show.
 */
import chevronRight from 'lucide/dist/esm/icons/chevron-right.mjs'
import { Fragment } from 'react'
import { ScrollView } from 'react-native'
import { AppLink } from '@/shell/router/AppLink'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'

type BreadcrumbProps = {
  /** Stands for the first folder, in place of its name. */
  iconName?: IconShape
  /** The way down to the folder on show, which is the last. */
  crumbs: { name: string; link: string }[]
}

/**
 * The minimum size keeps a bare icon or a very short name easy to hit. The trail does not grow
 * into spare room but may shrink, and then scrolls.
 */
const useStyles = themed(theme => ({
  trail: { flexGrow: 0, flexShrink: 1 },
  crumbs: { alignItems: 'center', gap: theme.space(2) },
  crumb: { justifyContent: 'center', minWidth: 24, minHeight: 44 },
}))

/** The way back up from a folder that lies in others. */
export function Breadcrumb({ iconName, crumbs }: BreadcrumbProps) {
  const styles = useStyles()
  const [home, ...others] = crumbs
  // The rest pattern made others a new array, so pop leaves the crumbs prop untouched. Of A, B and
  // C, home is A, here is C, and B remains to be drawn between them.
  const here = others.pop()
  // With a single crumb here is undefined: there is no way up to show, so nothing is drawn.
  if (!home || !here) return null
  return (
    <ScrollView
      horizontal
      role="navigation"
      aria-label="Folders"
      showsHorizontalScrollIndicator={false}
      style={styles.trail}
      contentContainerStyle={styles.crumbs}
    >
      <AppLink href={home.link} testID="homeCrumb" aria-label={home.name} style={styles.crumb}>
        {iconName ? (
          <LuIcon name={iconName} size={18} color="primary.500" />
        ) : (
          <UIText color="primary.700">{home.name}</UIText>
        )}
      </AppLink>
      {others.map(({ name, link }) => (
        <Fragment key={link}>
          <LuIcon name={chevronRight} size={16} color="black38" />
          <AppLink href={link} testID="registrationLabel" style={styles.crumb}>
            <UIText color="primary.700">{name}</UIText>
          </AppLink>
        </Fragment>
      ))}
      <LuIcon name={chevronRight} size={16} color="black38" />
      <UIText aria-current="page" weight="semiBold">
        {here.name}
      </UIText>
    </ScrollView>
  )
}
