import type { ReactNode } from 'react'
import { LuButton } from '@/ui/basics/LuButton'
import { FormArea } from '@/ui/entries/FormArea'
import { SendButton } from '@/ui/entries/SendButton'
import { OverlayBody } from '@/ui/overlays/OverlayBody'
import { OverlayFooter } from '@/ui/overlays/OverlayFooter'
import { planColumn } from './PlanNotes'

type CareFormProps = {
  label: string
  onSave: () => void
  onClose: () => void
  /** Stay in sight while the options scroll. */
  notes?: ReactNode
  children: ReactNode
}

/** What can be added to a plan, over the two ways back to it. */
export function CareForm({ label, onSave, onClose, notes, children }: CareFormProps) {
  const half = { flex: 1, maxWidth: 240 }
  return (
    <FormArea label={label} onSubmit={onSave}>
      <OverlayBody style={{ flexGrow: 1 }} contentContainerStyle={planColumn}>
        {children}
      </OverlayBody>
      {notes}
      <OverlayFooter>
        <LuButton variant="outline" testID="closeBtn" onPress={onClose} style={half}>
          BTN_CLOSE
        </LuButton>
        <SendButton testID="saveBtn" style={half}>
          BTN_SAVE
        </SendButton>
      </OverlayFooter>
    </FormArea>
  )
}
