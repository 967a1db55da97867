import { type ReactNode, useState } from 'react'
import { LuButton } from '@/ui/basics/LuButton'

/** A button, and the dialog or panel that it opens. */
export function Opened({ by, children }: { by: string; children: (isOpen: boolean, close: () => void) => ReactNode }) {
  const [isOpen, setOpen] = useState(false)
  return (
    <>
      <LuButton variant="outline" onPress={() => setOpen(true)}>
        {by}
      </LuButton>
      {children(isOpen, () => setOpen(false))}
    </>
  )
}
