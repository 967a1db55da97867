import plus from 'lucide/dist/esm/icons/plus.mjs'
import { useState } from 'react'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuButton } from '@/ui/basics/LuButton'
import { AddEventSlide } from './editor/AddEventSlide'

/** Plans an event, for those who may. */
export function AddEventButton() {
  const mayCreate = useUserAuthority().currentUserHasPermission(['calendar.event.create'])
  const [isOpen, setOpen] = useState(false)
  if (!mayCreate) return null
  return (
    <>
      <LuButton LeftIconName={plus} testID="addEventBtn" onPress={() => setOpen(true)}>
        BTN_ADD_EVENT
      </LuButton>
      <AddEventSlide isOpen={isOpen} onClose={() => setOpen(false)} />
    </>
  )
}
