import { type DragEvent, useEffect, useState } from 'react'
import type { DropAreaProps } from './DropArea.types'

/** Takes files that are dropped on it. */
export function DropArea({ onFilesDropped, children }: DropAreaProps) {
  const [isOver, setOver] = useState(false)
  useEffect(keepPage, [])

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: what lies inside does the same for keyboards
    <div
      style={{ display: 'flex', flexDirection: 'column', width: '100%' }}
      onDragOver={event => {
        if (!onFilesDropped || !holdsFiles(event)) return
        event.preventDefault()
        setOver(true)
      }}
      onDragLeave={event => {
        if (!event.currentTarget.contains(event.relatedTarget as Node | null)) setOver(false)
      }}
      onDrop={event => {
        setOver(false)
        const files = [...event.dataTransfer.files]
        if (files.length) onFilesDropped?.(files)
      }}
    >
      {children(isOver)}
    </div>
  )
}

const holdsFiles = ({ dataTransfer }: DragEvent | globalThis.DragEvent) => dataTransfer?.types.includes('Files')

/** A file that lands beside the area would otherwise replace the page, and whatever was filled in with it. */
function keepPage() {
  const refuse = (event: globalThis.DragEvent) => {
    if (event.defaultPrevented || !holdsFiles(event)) return
    event.preventDefault()
    event.dataTransfer!.dropEffect = 'none'
  }
  window.addEventListener('dragover', refuse)
  window.addEventListener('drop', refuse)
  return () => {
    window.removeEventListener('dragover', refuse)
    window.removeEventListener('drop', refuse)
  }
}
