import ellipsis from 'lucide/dist/esm/icons/ellipsis.mjs'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import type { ItemAction, LoungeItem } from './itemActions'
import { LoungeActionMenu } from './LoungeActionMenu'
import type { ActOnItem } from './useItemActions'

export type ItemControlProps = {
  item: LoungeItem
  /** Parents choose from a sheet, close to the thumb. Without either, there is nothing to choose. */
  control?: 'sheet' | 'menu'
  actions: ItemAction[]
  act: ActOnItem
  iconName?: IconShape
}

/** Opens what can be done with a folder or file. */
export function ItemControl({ item, control, actions, act, iconName }: ItemControlProps) {
  if (control === 'menu')
    return (
      <LoungeActionMenu
        name={item.name}
        actions={actions}
        onOpen={() => act('open', item)}
        onClose={() => act('close', item)}
        onSelectItem={action => act(action, item)}
        iconName={iconName}
      />
    )
  return (
    control === 'sheet' && (
      <LuTouchableOpacity
        aria-label={`Actions for ${item.name}`}
        onPress={() => act('sheet', item)}
        style={{ minWidth: 28, minHeight: 28, alignItems: 'center' }}
      >
        <LuIcon name={ellipsis} size={20} color="black54" />
      </LuTouchableOpacity>
    )
  )
}
