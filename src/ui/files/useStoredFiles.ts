import { getIn } from 'final-form'
import { useLayoutEffect } from 'react'
import { useForm, useFormState } from 'react-final-form'
import { useFieldArray } from 'react-final-form-arrays'
import type { Attachment } from '@/core/api/attachments'
import { useKeptField } from '@/ui/entries/useKeptField'

/**
 * The records of stored files in a list field of the surrounding form. `keep` takes what an upload has brought, and is
 * handed to it when the files are chosen: they go where they were chosen for, or nowhere once that has gone.
 */
export function useStoredFiles(name: string) {
  const form = useForm()
  const { fields } = useFieldArray(name)
  useKeptField(name)
  const findName = useMovingName(name)
  return {
    files: (fields.value as Attachment[] | undefined) ?? [],
    keep(records: Attachment[]) {
      const place = findName()
      if (!place || records.length === 0) return
      const files = getIn(form.getState().values, place) as Attachment[] | undefined
      form.change(place, [...(files ?? []), ...records])
    },
    remove: (index: number) => void fields.remove(index),
  }
}

/** "health_profiles[1].attachments": what belongs to an entry of a list. */
const ofEntry = /^(.+)\[(\d+)\]\.(.+)$/
/** Stays with an entry while it is changed and others go. Neither the school nor the device's storage sees it. */
const mark = Symbol('entry')

type Entry = { [mark]?: object }

/** Finds the name by which the same field goes later, when entries before its own may have gone; none with its own. */
function useMovingName(name: string) {
  const form = useForm()
  const [, list = '', index, field] = ofEntry.exec(name) ?? []
  useFormState({ subscription: { values: list !== '' } })
  const entriesNow = () => (getIn(form.getState().values, list) ?? []) as Entry[]
  const entry = list ? entriesNow()[Number(index)] : undefined
  const own = entry?.[mark]

  useLayoutEffect(() => {
    if (entry && !own) form.change(`${list}[${index}]`, { ...entry, [mark]: {} })
  }, [form, list, index, entry, own])

  return () => {
    if (!list) return name
    const place = entriesNow().findIndex(other => own && other[mark] === own)
    return place < 0 ? undefined : `${list}[${place}].${field}`
  }
}
