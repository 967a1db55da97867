import chevronDown from 'lucide/dist/esm/icons/chevron-down.mjs'
import type { ReactNode } from 'react'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { LuRadioMenu, type LuRadioMenuProps } from './LuRadioMenu'

type StatusMenuProps = Omit<LuRadioMenuProps, 'trigger'> & {
  trigger?: LuRadioMenuProps['trigger']
  /** The state that holds now, as a rule its name. */
  triggerChild?: ReactNode
  /** Also says whose state it is, where there are many. */
  'aria-label'?: string
  disabled?: boolean
}

/** Shows a state, and the ones that may follow it. */
export function StatusMenu({ items, disabled = false, triggerChild, 'aria-label': label, ...menu }: StatusMenuProps) {
  const isDisabled = disabled || items.length === 0
  return (
    <LuRadioMenu
      title="LABEL_STATUS"
      placement="bottom"
      trigger={trigger => (
        <LuTouchableOpacity
          {...trigger}
          testID="statusMenuTrigger"
          aria-label={label}
          disabled={isDisabled}
          // Without a menu, a press belongs to the row around it.
          style={{ flexDirection: 'row', alignItems: 'center', gap: 8, pointerEvents: isDisabled ? 'none' : 'auto' }}
        >
          {typeof triggerChild === 'string' ? <UIText size={12}>{triggerChild}</UIText> : triggerChild}
          {!isDisabled && <LuIcon name={chevronDown} color="black54" />}
        </LuTouchableOpacity>
      )}
      {...menu}
      items={items}
    />
  )
}
