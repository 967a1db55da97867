import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import plus from 'lucide/dist/esm/icons/plus.mjs'
import { useState } from 'react'
import { View } from 'react-native'
import { type EventType, useDeleteEventTypeMutation, useEventTypesQuery } from '@/core/api/events'
import { readOnReturn } from '@/core/api/lists'
import { written } from '@/core/texts/translate'
import { ParticipateActivityCard } from '@/features/calendar/parts/ParticipateActivityCard'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuButton } from '@/ui/basics/LuButton'
import { LuEmptyStateView } from '@/ui/basics/LuEmptyStateView'
import { LuSidePanel } from '@/ui/overlays/LuSidePanel'
import { useConfirmation } from '@/ui/overlays/useConfirmation'
import { CreateEventType } from './CreateEventType'

type EventTypeSlideProps = { isOpen: boolean; onClose: () => void }

/** The kinds of events that the school knows, for those who look after them. */
export function EventTypeSlide({ isOpen, onClose }: EventTypeSlideProps) {
  const read = useEventTypesQuery(undefined, { ...readOnReturn, skip: !isOpen })
  const types = read.currentData
  const mayCreate = useUserAuthority().currentUserHasPermission(['calendar.event_type.create'])
  const [deleteType] = useDeleteEventTypeMutation()
  const { ask, confirmation } = useConfirmation()
  // The editor takes the panel's place, and outlives it.
  const [edited, setEdited] = useState<{ type?: EventType }>()

  function edit(type?: EventType) {
    onClose()
    setEdited({ type })
  }
  const askToDelete = ({ _id, name }: EventType) =>
    ask({
      description: 'Are you sure you want to delete this event type?',
      about: written(name),
      write: () => deleteType({ id: _id }),
    })

  return (
    <>
      <LuSidePanel isOpen={isOpen} onClose={onClose} title="BTN_EVENT_TYPES" icon={calendar} width={750}>
        {mayCreate && (
          <LuButton LeftIconName={plus} onPress={() => edit()} style={{ margin: 24, marginBottom: 12 }}>
            BTN_ADD_EVENT_TYPE
          </LuButton>
        )}
        <View style={{ flex: 1, paddingHorizontal: 8 }}>
          {types ? (
            <LuEmptyStateView isEmpty={types.length === 0}>
              <ParticipateActivityCard types={types} onEdit={edit} onDelete={askToDelete} />
            </LuEmptyStateView>
          ) : (
            <MissingAnswers reads={[read]} />
          )}
        </View>
      </LuSidePanel>
      {confirmation}
      {edited && <CreateEventType isOpen eventType={edited.type} onClose={() => setEdited(undefined)} />}
    </>
  )
}
