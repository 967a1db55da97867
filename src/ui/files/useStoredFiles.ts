import { useForm } from 'react-final-form'
import { useFieldArray } from 'react-final-form-arrays'
import type { Attachment } from '@/core/api/attachments'
import { useKeptField } from '@/ui/overlays/useKeptField'

/** The records of stored files in a list field of the surrounding form. */
export function useStoredFiles(name: string) {
  const form = useForm()
  const { fields } = useFieldArray(name)
  useKeptField(name)
  return {
    files: (fields.value as Attachment[] | undefined) ?? [],
    keep: (records: Attachment[]) =>
      form.batch(() => {
        for (const record of records) fields.push(record)
      }),
    remove: (index: number) => void fields.remove(index),
  }
}
