import { useNavigation } from 'expo-router'
import { useEffect, useRef } from 'react'
import { isRefused } from '@/core/api/isRefused'

type EditorExit = {
  /** Reads again what the editor changes. */
  refetch: () => Promise<unknown>
  /** Without it the page's `mode` brought the editor, and is cleared. */
  onClose?: () => void
}

/** The ways out of an editor that stands in place of what it edits. */
export function useEditorExit({ refetch, onClose }: EditorExit) {
  const navigation = useNavigation<{ setParams: (params: { mode: string }) => void }>()
  const close = onClose ?? (() => navigation.setParams({ mode: '' }))

  const isOpen = useRef(false)
  useEffect(() => {
    isOpen.current = true
    return () => {
      isOpen.current = false
    }
  }, [])

  return {
    close,
    /** A refused write leaves the editor as it is, with everything that was typed. */
    async closeAfter(write: PromiseLike<{ data?: unknown; error?: unknown }>) {
      const { data, error } = await write
      if (error || isRefused(data) || !isOpen.current) return
      // What stood here before the editor then returns with the new values, not with the old ones for a moment.
      await refetch()
      if (isOpen.current) close()
    },
  }
}
