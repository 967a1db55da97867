import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react'
import type { BarCodeScanProps } from './BarCodeScan.types'
import { openCamera, readCodes } from './codeCamera'
import { ScanFrame } from './ScanFrame'

/** Looks for the code at the door. The camera is off while another page or app is in front. */
export function BarCodeScan({ onScanQr }: BarCodeScanProps) {
  const video = useRef<HTMLVideoElement>(null)
  const [camera, setCamera] = useState<'waiting' | 'ready' | 'denied'>('waiting')
  const isInFront = useSyncExternalStore(subscribeToVisibility, () => document.visibilityState === 'visible')
  const take = useEffectEvent(onScanQr)

  useEffect(() => {
    if (!isInFront) return
    const end = new AbortController()
    async function scan(view: HTMLVideoElement) {
      try {
        await openCamera(view, end.signal)
      } catch {
        if (!end.signal.aborted) setCamera('denied')
        return
      }
      setCamera('ready')
      await readCodes(view, end.signal, take)
    }
    scan(video.current!)
    return () => end.abort()
  }, [isInFront])

  return (
    <ScanFrame camera={camera}>
      <video
        ref={video}
        muted
        playsInline
        aria-hidden
        style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' }}
      />
    </ScanFrame>
  )
}

function subscribeToVisibility(tell: () => void) {
  document.addEventListener('visibilitychange', tell)
  return () => document.removeEventListener('visibilitychange', tell)
}
