import cyrillic from '@fontsource-variable/montserrat/files/montserrat-cyrillic-wght-normal.woff2'
import latinExtended from '@fontsource-variable/montserrat/files/montserrat-latin-ext-wght-normal.woff2'
import latin from '@fontsource-variable/montserrat/files/montserrat-latin-wght-normal.woff2'
import vietnamese from '@fontsource-variable/montserrat/files/montserrat-vietnamese-wght-normal.woff2'
import { endSplash } from '@/shell/router/splash'
import { fonts } from '@/ui/theme/theme'

/** One file holds every weight of a range of letters; the browser fetches a range once a text needs it. */
const ranges = [
  { file: latin, letters: 'U+0000-00FF,U+0131,U+0152-0153,U+02BB-02BC,U+02C6,U+02DA,U+02DC,U+2000-206F,U+20AC,U+2122' },
  { file: latinExtended, letters: 'U+0100-0130,U+0132-0151,U+0154-02BA,U+1E00-1E9F,U+20A0-20AB,U+20AD-20C0' },
  { file: cyrillic, letters: 'U+0400-045F,U+0490-0491,U+04B0-04B1,U+2116' },
  { file: vietnamese, letters: 'U+0300-0301,U+0303-0304,U+0308-0309,U+0323,U+0329,U+1EA0-1EF9' },
]
const weights = { [fonts.regular]: '400', [fonts.semiBold]: '600', [fonts.bold]: '700' }

for (const [family, weight] of Object.entries(weights)) {
  for (const { file, letters } of ranges) {
    const source = `url(${file}) format("woff2")`
    document.fonts.add(new FontFace(family, source, { weight, unicodeRange: letters, display: 'swap' }))
  }
  document.fonts.load(`16px ${family}`).catch(failure => console.warn('The fonts could not be loaded', failure))
}

// Should the first page take longer, its loader tells that something is on the way.
setTimeout(endSplash, 3000)

/** Nothing waits for the letters: the first page is drawn behind the splash, which stays until they are there. */
export const useCachedResources = () => true
