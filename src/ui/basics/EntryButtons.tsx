import pen from 'lucide/dist/esm/icons/square-pen.mjs'
import trash from 'lucide/dist/esm/icons/trash.mjs'
import type { ComponentProps } from 'react'
import { translate } from '@/core/texts/translate'
import { LuIcon } from './LuIcon'
import { LuTouchableOpacity } from './LuTouchableOpacity'

type EntryButtonsProps = {
  /** What they edit and delete, for whoever doesn't see where they stand. */
  name: string
  onEdit?: () => void
  onDelete?: () => void
  /** Shows what can't be done any more. */
  disabled?: boolean
  editRef?: ComponentProps<typeof LuTouchableOpacity>['ref']
}

const action = { width: 44, height: 44, alignItems: 'center' } as const

/** The pencil and the bin at the end of an entry, as far as it may be changed. */
export const EntryButtons = ({ name, onEdit, onDelete, disabled = false, editRef }: EntryButtonsProps) => (
  <>
    {onEdit && (
      <LuTouchableOpacity
        ref={editRef}
        aria-label={`${translate('BTN_EDIT')} ${name}`}
        disabled={disabled}
        onPress={onEdit}
        style={action}
      >
        <LuIcon name={pen} size={18} color={disabled ? 'black38' : 'primary.700'} />
      </LuTouchableOpacity>
    )}
    {onDelete && (
      <LuTouchableOpacity
        aria-label={`${translate('BTN_DELETE')} ${name}`}
        disabled={disabled}
        onPress={onDelete}
        style={action}
      >
        <LuIcon name={trash} size={18} color={disabled ? 'black38' : 'error.500'} />
      </LuTouchableOpacity>
    )}
  </>
)
