import grid from 'lucide/dist/esm/icons/layout-grid.mjs'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { LuGridMenu } from '@/ui/menus/LuGridMenu'
import type { MenuAction } from '@/ui/menus/LuMenu'
import { themed } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  grid: {
    alignItems: 'center',
    width: 48,
    height: 48,
    borderRadius: theme.radius.sm,
    backgroundColor: theme.color('primary.50'),
  },
}))

type PlacesMenuProps = {
  /** About what there is more, such as "More about attendance". */
  label: string
  places: (MenuAction & { permission: string })[]
}

/** What else belongs to a page of the office, as far as this person may. */
export function PlacesMenu({ label, places }: PlacesMenuProps) {
  const styles = useStyles()
  const { currentUserHasPermission } = useUserAuthority()
  const items = places.filter(({ permission }) => currentUserHasPermission([permission]))
  if (items.length === 0) return null
  return (
    <LuGridMenu
      items={items}
      placement="bottom right"
      trigger={trigger => (
        <LuTouchableOpacity {...trigger} aria-label={label} style={styles.grid}>
          <LuIcon name={grid} size={26} color="primary.500" />
        </LuTouchableOpacity>
      )}
    />
  )
}
