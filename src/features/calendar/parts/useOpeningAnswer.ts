import { useState } from 'react'

/**
 * The first answer that came after its reader had opened; it never changes again. A form that starts from it neither
 * takes old values from the store, nor loses what was typed when the record is read anew. The read itself has to be one
 * with `refetchOnMountOrArgChange`.
 */
export function useOpeningAnswer<Answer>(read: { currentData?: Answer; fulfilledTimeStamp?: number }) {
  const [openedAt] = useState(Date.now)
  const [answer, setAnswer] = useState<Answer>()
  const isNew = (read.fulfilledTimeStamp ?? 0) >= openedAt
  if (answer === undefined && isNew && read.currentData !== undefined) setAnswer(read.currentData)
  return answer
}
