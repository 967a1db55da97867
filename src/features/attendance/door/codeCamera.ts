import type { ReadCode } from './wasmReader'

/** Shows the camera at the back of the device in a video, until the signal ends it. Fails where there is none to use. */
export async function openCamera(video: HTMLVideoElement, signal: AbortSignal) {
  // On the way while the camera starts, and perhaps while somebody is asked whether it may.
  loadReader().catch(() => {})
  const stream = await navigator.mediaDevices.getUserMedia({
    video: { facingMode: 'environment', width: { ideal: 1280 }, height: { ideal: 720 } },
  })
  const close = () => {
    for (const track of stream.getTracks()) track.stop()
  }
  if (signal.aborted) return close()
  signal.addEventListener('abort', close)
  video.srcObject = stream
  await video.play()
}

/** Tells of each code that the camera sees, until one is taken or the signal ends it. */
export async function readCodes(video: HTMLVideoElement, signal: AbortSignal, take: (code: string) => boolean) {
  while (!signal.aborted) {
    let code: string | undefined
    try {
      const read = await loadReader()
      code = await read(video)
    } catch {
      // The connection at the door may be poor: what didn't come is asked for again.
      await wait(1000)
    }
    if (code && !signal.aborted && take(code)) return
    await wait(40)
  }
}

const wait = (time: number) => new Promise(done => setTimeout(done, time))

let reader: Promise<ReadCode> | undefined

function loadReader() {
  reader ??= ownReader().then(own => own ?? import('./wasmReader').then(module => module.loadWasmReader()))
  reader.catch(() => {
    reader = undefined
  })
  return reader
}

type Detector = { detect: (picture: HTMLVideoElement) => Promise<{ rawValue: string }[]> }
type DetectorClass = { new (options: { formats: string[] }): Detector; getSupportedFormats: () => Promise<string[]> }

let isOwnBroken = false

/** Some browsers read codes by themselves, which spares the download of a reader. */
async function ownReader(): Promise<ReadCode | undefined> {
  const { BarcodeDetector } = globalThis as { BarcodeDetector?: DetectorClass }
  const formats = await BarcodeDetector?.getSupportedFormats()
  if (isOwnBroken || !BarcodeDetector || !formats?.includes('qr_code')) return undefined
  const detector = new BarcodeDetector({ formats: ['qr_code'] })
  return async video => {
    try {
      return (await detector.detect(video))[0]?.rawValue
    } catch {
      // Some phones lack the service behind it.
      isOwnBroken = true
      reader = undefined
    }
  }
}
