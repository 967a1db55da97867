// Draws the app's icon and its start picture into src/assets/icon, from the school's own mark.
import { execFileSync } from 'node:child_process'
import { mkdirSync } from 'node:fs'
import { chromium } from 'playwright-core'
import { teal, warm } from '../sandbox/pictures/colours.mts'
import { mark, plainMark } from '../sandbox/pictures/logo.mts'
import { at, dot, fill } from '../sandbox/pictures/shapes.mts'

const folder = 'src/assets/icon'

/** The icon is the square from 0 0 to 100 100. Android moves its layers, which go on for a quarter on each side. */
const wide = '-25 -25 150 150'

const place = (shape: string, scale: number) => at(50 - 50 * scale, 50 - 50 * scale, shape, { scale })
const oak = place(mark, 0.84)
const sun = dot(warm.straw, 50, 43, 38)
const hill = fill(teal[600], 'M-25 86Q50 58 125 86V125H-25Z')
const sky = fill(teal[400], 'M-25-25H125V125H-25Z')

/** Each file with what it shows. */
const pictures: Record<string, { view?: string; shapes: string }> = {
  icon: { shapes: sky + sun + hill + oak },
  // An iPhone puts these on a ground of its own, and gives the second one a colour.
  'icon-dark': {
    shapes: `<g clip-path="circle(45px at 50px 50px) view-box">${dot(warm.straw, 50, 50, 45)}${hill}</g>${place(mark, 0.78)}`,
  },
  'icon-tinted': { shapes: fill('#000', 'M0 0H100V100H0Z') + place(plainMark('#fff'), 0.84) },
  'android-front': { view: wide, shapes: oak },
  'android-ground': { view: wide, shapes: sky + sun + hill },
  'android-plain': { view: wide, shapes: place(plainMark('#fff'), 0.8) },
  // Beside the time, in the bar above an Android phone's pages.
  notice: { shapes: plainMark('#fff') },
  start: { shapes: mark },
}

const executablePath = execFileSync('node', ['tools/chromium.mjs'], { encoding: 'utf8' }).trim()
const browser = await chromium.launch({ executablePath })
const page = await browser.newPage({ viewport: { width: 1024, height: 1024 } })
mkdirSync(folder, { recursive: true })
for (const [name, { view = '0 0 100 100', shapes }] of Object.entries(pictures)) {
  await page.setContent(`<style>body{margin:0}</style><svg viewBox="${view}" width="1024" fill="none">${shapes}</svg>`)
  await page.screenshot({ path: `${folder}/${name}.png`, omitBackground: true })
}
await browser.close()
