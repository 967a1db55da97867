import plus from 'lucide/dist/esm/icons/plus.mjs'
import { type Ref, useImperativeHandle } from 'react'
import type { Event } from '@/core/api/events'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuButton } from '@/ui/basics/LuButton'
import { useKeptDialog } from '@/ui/overlays/useKeptDialog'
import { AddEventSlide } from './editor/AddEventSlide'

export type AddEventButtonHandle = { editEvent: (event: Pick<Event, 'ref_id'>) => void }

/** Plans an event, for those who may. The editor that it brings also changes events, for whoever holds its `ref`. */
export function AddEventButton({ ref }: { ref: Ref<AddEventButtonHandle> }) {
  const mayCreate = useUserAuthority().currentUserHasPermission(['calendar.event.create'])
  const { subject: eventId, isOpen, open, close } = useKeptDialog<string | undefined>()
  useImperativeHandle(ref, () => ({ editEvent: ({ ref_id }) => open(ref_id) }), [open])
  return (
    <>
      {mayCreate && (
        <LuButton LeftIconName={plus} testID="addEventBtn" onPress={() => open(undefined)}>
          BTN_ADD_EVENT
        </LuButton>
      )}
      <AddEventSlide isOpen={isOpen} onClose={close} eventId={eventId} />
    </>
  )
}
