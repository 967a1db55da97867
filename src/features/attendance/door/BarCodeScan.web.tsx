import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react'
import type { BarCodeScanProps } from './BarCodeScan.types'
import { openCamera, readCodes } from './codeCamera'
import { ScanFrame } from './ScanFrame'

/** Looks for the code at the door. The camera is off while another page or app is in front. */
export function BarCodeScan(props: BarCodeScanProps) {
  const isInFront = useSyncExternalStore(subscribeToVisibility, () => document.visibilityState === 'visible')
  // Begins anew for whoever comes back, perhaps from the settings in which the camera was refused until now.
  return isInFront ? <Scanner {...props} /> : <ScanFrame camera="waiting" />
}

function Scanner({ onScanQr }: BarCodeScanProps) {
  const video = useRef<HTMLVideoElement>(null)
  const [camera, setCamera] = useState<'waiting' | 'ready' | 'denied'>('waiting')
  const take = useEffectEvent(onScanQr)

  useEffect(() => {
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
    void scan(video.current!)
    return () => end.abort()
  }, [])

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
