/*
 * Draws two busts in SectionPicture, the left one overlapping the right, each with shoulders, head
 * and hair in that order.
 */
import { Circle, Path } from '@/ui/theme/drawing'
import { SectionPicture, warm } from './SectionPicture'
import { useTenantShades } from './useTenantShades'

/** Two adults, side by side. */
export function ParentInformationSvg() {
  const shades = useTenantShades()
  // The shoulders meet between 21 and 27. The pale stroke around the left pair keeps the two apart
  // there, and it works because the right person is painted first.
  return (
    <SectionPicture>
      <Path d="M21 37C21 30.4 24.6 27.4 30 27.4S39 30.4 39 37Z" fill={warm.ochre} />
      <Circle cx={30} cy={20} r={5.6} fill={warm.cream} />
      <Path
        d="M24.2 20.4C23.4 11.6 36.6 11.6 35.8 20.4C33.6 18.8 32.2 17.4 30 17.4S26.4 18.8 24.2 20.4Z"
        fill={shades[700]}
      />
      <Path
        d="M9 37C9 30.9 12.6 28.2 18 28.2S27 30.9 27 37Z"
        fill={shades[500]}
        stroke={shades[50]}
        strokeWidth={1.6}
      />
      <Circle cx={18} cy={21.4} r={5.6} fill={warm.cream} />
      <Path
        d="M12 27.4C10.4 12.2 25.6 12.2 24 27.4C23.4 23.4 22.4 20.4 20.4 18.4C18 20.4 15.2 21 13.4 21.2C12.8 23.2 12.2 25.2 12 27.4Z"
        fill={warm.coral}
      />
    </SectionPicture>
  )
}
