import { type ReactNode, use } from 'react'
import { SendingContext } from '@/ui/entries/sending'

type ListEntryProps = {
  /** What Enter does in place of sending the form, such as going on to the next entry. */
  onReturn?: () => void
  children: ReactNode
}

const stay = () => {}

/** The fields of one entry of a list within a form. Who ends a line there is not done with the whole form. */
export function ListEntry({ onReturn = stay, children }: ListEntryProps) {
  return <SendingContext value={{ ...use(SendingContext), onReturn }}>{children}</SendingContext>
}
