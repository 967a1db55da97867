import type { ReactNode } from 'react'
import { LuModal } from '@/ui/overlays/LuModal'
import type { Member } from './groupForm'
import type { useSelection } from './selection'

type MemberPickerProps = {
  open: boolean
  title: string
  selection: ReturnType<typeof useSelection>
  /** Told of everybody who is chosen. */
  onSubmit: (members: Member[]) => void
  onClose: () => void
  children: ReactNode
}

/** The dialog in which the members of a group are ticked. */
export const MemberPicker = ({ open, title, selection, onSubmit, onClose, children }: MemberPickerProps) => (
  <LuModal
    isOpen={open}
    onClose={onClose}
    headingText={title}
    primaryBtnText="BTN_ADD"
    secondaryBtnText="BTN_CANCEL"
    height={780}
    onSubmit={() => {
      onSubmit(selection.chosen)
      selection.forget()
      return {}
    }}
  >
    {children}
  </LuModal>
)
