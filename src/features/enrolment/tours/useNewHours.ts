import { useState } from 'react'
import { isDone, type WriteOutcome } from '@/core/api/isRefused'
import { type TourSlot, useAddSlotMutation, useDeleteSlotMutation } from '@/core/api/tours'
import { showResultToast } from '@/ui/overlays/toasts'
import { newSlot, proposeHours } from './newSlots'

/** An hour for visits on one of the chosen days, or one that is about to be published. */
export type Hour = {
  /** "YYYY-MM-DDTHH:mm:ss" */
  start: string
  isNew: boolean
  isRemoved: boolean
  /** Missing where it has to stay, as a family comes. */
  remove?: () => unknown
}

const startOf = ({ start_time }: TourSlot) => start_time

/** The hours that the office is about to publish, beside those that the school has in the month on show. */
export function useNewHours(slots: readonly TourSlot[] = []) {
  const [days, setDays] = useState<string[]>([])
  const [time, setTime] = useState('')
  const [fresh, setFresh] = useState<string[]>([])
  /** These keep their places until somebody goes on: a second press would remove the next hour, too. */
  const [removed, setRemoved] = useState<string[]>([])
  const [isSaving, setSaving] = useState(false)
  const [addSlot] = useAddSlotMutation()
  const [deleteSlot] = useDeleteSlotMutation()

  const isKept = (start: string) => !removed.includes(start)
  const unsaved = fresh.filter(isKept)
  const remove = (start: string) => setRemoved(others => [...others, start])

  function goOn(nextDays: string[], nextFresh: string[]) {
    setDays(nextDays)
    setFresh(nextFresh)
    setRemoved([])
  }

  const published = [...new Set([...slots.map(startOf), ...removed])].filter(
    start => days.includes(start.slice(0, 10)) && !fresh.includes(start),
  )
  const hours: Hour[] = [
    ...published.sort().map(start => {
      const slot = slots.find(({ start_time }) => start_time === start)
      const isFree = !slot || slot.available
      const isRemoved = !isKept(start)
      const send = async () => isDone(await deleteSlot({ slotId: slot!._id })) && remove(start)
      return { start, isNew: false, isRemoved, remove: isFree ? send : undefined }
    }),
    // Whatever is to be saved is in sight, also when its day is no longer chosen.
    ...fresh.map(start => ({ start, isNew: true, isRemoved: !isKept(start), remove: () => remove(start) })),
  ]

  return {
    days,
    time,
    hours,
    /** How many would be saved. */
    count: unsaved.length,
    isSaving,

    toggleDay: (day: string) =>
      goOn(days.includes(day) ? days.filter(other => other !== day) : [...days, day], unsaved),

    /** Adds an hour on each chosen day that has room for it. */
    add(chosenTime: string) {
      const others = slots.map(startOf).filter(isKept)
      const { free, taken } = proposeHours(days, chosenTime, [...others, ...unsaved])
      for (const _ of taken) showResultToast('error', 'ERROR_TIME_SLOT_OVERLAPS')
      goOn(days, [...unsaved, ...free])
      setTime(free.length > 0 ? '' : chosenTime)
    },

    clear() {
      goOn([], [])
      setTime('')
    },

    /** One after the other. What is refused stays for the next time, which sends nothing else. */
    async save() {
      let outcome: WriteOutcome = {}
      setSaving(true)
      for (const start of unsaved) {
        const answer = await addSlot({ body: { slot: newSlot(start) } })
        if (isDone(answer)) setFresh(left => left.filter(other => other !== start))
        else outcome = answer
      }
      setSaving(false)
      if (isDone(outcome)) showResultToast('success', 'SUCCESS_TOUR_DATES_UPDATED')
      return outcome
    },
  }
}
