import { useState } from 'react'

/**
 * What a form begins with: the first answer that came after it was opened, whatever is read later. With an older one it
 * would undo what others have changed since. The read has to be `readOnReturn`.
 */
export function useOpeningAnswer<Answer>(read: { currentData?: Answer; fulfilledTimeStamp?: number }) {
  const [opened] = useState(Date.now)
  const [answer, setAnswer] = useState<Answer>()
  const { currentData, fulfilledTimeStamp = 0 } = read
  if (answer === undefined && currentData !== undefined && fulfilledTimeStamp > opened) setAnswer(currentData)
  return answer
}
