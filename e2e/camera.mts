import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { create } from 'qrcode'

const folder = mkdtempSync(join(tmpdir(), 'camera-'))
const film = join(folder, 'film.y4m')
process.on('exit', () => rmSync(folder, { recursive: true }))

/** What a browser is started with, for its camera to see what `holdUp` shows. */
export const cameraArgs = [
  '--use-fake-device-for-media-stream',
  `--use-file-for-fake-video-capture=${film}`,
  // A browser without windows can't ask whether the page may look, and would say no.
  '--use-fake-ui-for-media-stream',
]

/** Holds a code in front of every camera that starts from now on. */
export function holdUp(code: string) {
  const [width, height, dot, margin] = [640, 480, 8, 4]
  const { size, data } = create(code).modules
  const left = Math.floor((width / dot - size) / 2)
  const top = Math.floor((height / dot - size) / 2)
  const isDark = (x: number, y: number) => x >= 0 && y >= 0 && x < size && y < size && data[y * size + x] === 1
  // A sheet of paper before a grey wall: the brightness of every dot, then colours that say nothing.
  const picture = Buffer.alloc(width * height * 1.5, 128)
  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++) {
      const [column, row] = [Math.floor(x / dot) - left, Math.floor(y / dot) - top]
      const isPaper = Math.min(column, row) >= -margin && Math.max(column, row) < size + margin
      if (isPaper) picture[y * width + x] = isDark(column, row) ? 16 : 235
    }
  const frame = Buffer.concat([Buffer.from('FRAME\n'), picture])
  writeFileSync(film, Buffer.concat([Buffer.from(`YUV4MPEG2 W${width} H${height} F20:1 Ip A1:1 C420\n`), frame, frame]))
}
