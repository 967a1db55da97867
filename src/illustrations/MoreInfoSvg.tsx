/*
 * Draws a white speech bubble with the letter i in SectionPicture.
 */
import { Circle, Path } from '@/ui/theme/drawing'
import { SectionPicture, warm } from './SectionPicture'
import { useTenantShades } from './useTenantShades'

/**
 * The tail belongs to the outline: the lower edge stops at 25, runs to the tip at 17.5 39.5 and
 * returns to 33.
 */
const bubble = 'M11 10H37A4 4 0 0 1 41 14V29A4 4 0 0 1 37 33H25L17.5 39.5V33H11A4 4 0 0 1 7 29V14A4 4 0 0 1 11 10Z'

/** What a page is for, told beside it. */
export function MoreInfoSvg() {
  const shades = useTenantShades()
  return (
    <SectionPicture>
      <Path d={bubble} fill="white" />
      <Circle cx={24} cy={15.6} r={2.2} fill={warm.ochre} />
      <Path d="M22.2 20.8H24V27.6M21.6 27.6H26.4" stroke={shades[500]} strokeWidth={3.4} />
    </SectionPicture>
  )
}
