import exchange from 'lucide/dist/esm/icons/arrow-left-right.mjs'
import { translate } from '@/core/texts/translate'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { LuTooltip } from '@/ui/menus/LuTooltip'

/** Stands beside the groups of somebody in a table, and leads to other ones. */
export const ChangeGroupButton = ({ name, onPress }: { name: string; onPress: () => void }) => (
  <LuTooltip label="LABEL_CHANGE_USER_GROUP">
    <LuTouchableOpacity
      testID="changeRoom"
      aria-label={`${translate('LABEL_CHANGE_GROUP')}: ${name}`}
      onPress={onPress}
    >
      <LuIcon name={exchange} color="primary.500" />
    </LuTouchableOpacity>
  </LuTooltip>
)
