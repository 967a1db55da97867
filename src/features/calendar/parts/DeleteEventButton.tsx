import trash from 'lucide/dist/esm/icons/trash.mjs'
import { useRemoveEventMutation } from '@/core/api/events'
import { isDone } from '@/core/api/isRefused'
import { written } from '@/core/texts/translate'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { inTurn } from '@/ui/overlays/turns'
import { useConfirmation } from '@/ui/overlays/useConfirmation'

type DeleteEventButtonProps = {
  /** Its `ref_id`. */
  eventId: string
  /** Says in the question which event is to go. */
  name?: string
  /** The school has deleted it. */
  afterDelete?: () => void
}

/** The bin in the head of an event’s panel, for the staff who may delete events. */
export function DeleteEventButton({ eventId, name, afterDelete }: DeleteEventButtonProps) {
  const mayDelete = useUserAuthority().currentUserHasPermission(['calendar.event.delete'])
  const [removeEvent] = useRemoveEventMutation()
  const { ask, confirmation } = useConfirmation()
  if (!mayDelete) return null

  async function write() {
    const outcome = await removeEvent({ eventId })
    if (isDone(outcome)) await inTurn(afterDelete)()
    return outcome
  }

  return (
    <>
      <LuTouchableOpacity
        testID="removeEvent"
        aria-label={name ? `Delete ${name}` : 'Delete the event'}
        onPress={() =>
          ask({
            description: 'Are you sure you want to delete this event? This action cannot be undone.',
            about: name ? written(name) : undefined,
            write,
          })
        }
        style={{ width: 32, height: 32, alignItems: 'center' }}
      >
        <LuIcon name={trash} size={20} color="black54" />
      </LuTouchableOpacity>
      {confirmation}
    </>
  )
}
