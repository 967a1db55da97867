import { useState } from 'react'

/** Whether something is shown in full, such as a long description. */
export function useExpandedState() {
  const [isExpanded, setExpanded] = useState(false)
  return { isExpanded, toggleExpand: () => setExpanded(was => !was) }
}
