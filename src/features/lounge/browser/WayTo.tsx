import { AppLink } from '@/shell/router/AppLink'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'

const useStyles = themed(() => ({ link: { justifyContent: 'center', minHeight: 44 } }))

type WayToProps = {
  name: string
  href: string
  /** The folder on show lies there. */
  isActive?: boolean
  /** It is the folder on show itself. */
  isHere?: boolean
}

/** The name of a place in the lounge, which leads there. */
export function WayTo({ name, href, isHere = false, isActive = isHere }: WayToProps) {
  const styles = useStyles()
  return (
    <AppLink href={href} isShown={isHere} aria-current={isActive ? 'page' : undefined} style={styles.link}>
      <UIText color={isActive ? 'black' : 'primary.700'}>{name}</UIText>
    </AppLink>
  )
}
