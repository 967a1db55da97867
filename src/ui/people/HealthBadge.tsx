import info from 'lucide/dist/esm/icons/info.mjs'
import { translate } from '@/core/texts/translate'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { LuHealthPopover } from './LuHealthPopover'
import { useCategoryLabels } from './useHealthCategories'

/** Stands beside the name of a child with health concerns, and tells their categories when it is pressed. */
export function HealthBadge({ childName, categories }: { childName: string; categories: string[] }) {
  const labels = useCategoryLabels(categories)
  return (
    <LuHealthPopover
      healthCategories={labels}
      trigger={trigger => (
        <LuTouchableOpacity {...trigger} aria-label={`${translate('LABEL_HEALTH_CONCERNS')}: ${childName}`}>
          <LuIcon name={info} size={20} color="primary.500" />
        </LuTouchableOpacity>
      )}
    />
  )
}
