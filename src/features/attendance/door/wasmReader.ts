import { prepareZXingModule, purgeZXingModule, readBarcodes } from 'zxing-wasm/reader'
import program from 'zxing-wasm/reader/zxing_reader.wasm'

/** The text of a QR code in the middle of the picture, if there is one. */
export type ReadCode = (video: HTMLVideoElement) => Promise<string | undefined>

/** A reader for browsers without one of their own, such as those of iPhones. */
export async function loadWasmReader(): Promise<ReadCode> {
  try {
    await prepareZXingModule({ overrides: { locateFile: () => program }, fireImmediately: true })
  } catch (failure) {
    // It would hand out the same failure for good.
    purgeZXingModule()
    throw failure
  }
  const canvas = document.createElement('canvas')
  const context = canvas.getContext('2d', { willReadFrequently: true })!
  return async video => {
    const { videoWidth: width, videoHeight: height } = video
    const side = Math.min(width, height)
    canvas.width = side
    canvas.height = side
    context.drawImage(video, (side - width) / 2, (side - height) / 2)
    const picture = context.getImageData(0, 0, side, side)
    const [code] = await readBarcodes(picture, { formats: ['QRCode'], maxNumberOfSymbols: 1 })
    return code?.text
  }
}
