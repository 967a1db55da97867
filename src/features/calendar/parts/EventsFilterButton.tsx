import funnel from 'lucide/dist/esm/icons/funnel.mjs'
import { useState } from 'react'
import { useEventTypesQuery } from '@/core/api/events'
import { written } from '@/core/texts/translate'
import { LuIconButton } from '@/ui/basics/LuIconButton'
import { LuFiltersSlide } from '@/ui/lists/LuFiltersSlide'

type EventsFilterButtonProps = {
  /** Some types are filtered out. */
  isOn?: boolean
  /** The types that are ticked when it opens, by their ids. */
  ticked?: string[] | null
  /** Takes no list when nothing was ever ticked, and an empty one after a reset; both stand for all types. */
  onApplyFilters: (filters: { event_type_id?: string[] }) => void
}

/** Narrows a calendar or a board to some types of events. */
export function EventsFilterButton({ isOn, ticked, onApplyFilters }: EventsFilterButtonProps) {
  const [isOpen, setOpen] = useState(false)
  const { data: types = [], isError, refetch } = useEventTypesQuery(undefined, { skip: !isOpen })
  return (
    <>
      <LuIconButton
        icon={funnel}
        isOn={isOn}
        aria-label="LABEL_FILTER_EVENTS"
        testID="eventFilter"
        onPress={() => setOpen(true)}
      />
      <LuFiltersSlide
        isOpen={isOpen}
        onClose={() => setOpen(false)}
        title="LABEL_FILTER_EVENTS"
        items={[
          {
            key: 'event_type_id',
            label: 'LABEL_FILTER_EVENTS_TYPES',
            type: 'multiple',
            options: types.map(({ _id, name }) => ({ label: written(name), value: _id })),
            retry: isError && types.length === 0 ? refetch : undefined,
          },
        ]}
        initialFilterValues={ticked ? { event_type_id: ticked } : undefined}
        onApplyFilters={onApplyFilters}
      />
    </>
  )
}
