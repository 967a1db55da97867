/*
 * Layers a folder's back, a sheet, a photo and the folder's front in SectionPicture.
 */
import { Circle, Path, Rect } from '@/ui/theme/drawing'
import { SectionPicture, warm } from './SectionPicture'
import { useTenantShades } from './useTenantShades'

/** A folder with a photo and a sheet in it. */
export function LoungeSvg() {
  const shades = useTenantShades()
  // The front comes after the papers to hide their lower parts. Each paper turns around its own
  // center, such as 12.5 + 7 and 15.5 + 8 for the sheet. The writing on the sheet has its slope in
  // its coordinates: 0.7 up over 6.5 is about 6 degrees.
  return (
    <SectionPicture>
      <Path d="M9 14.500A2.5 2.5 0 0 1 11.5 12H19L22 15.500H36.500A2.5 2.5 0 0 1 39 18V34H9Z" fill={shades[700]} />
      <Rect x={12.5} y={15.5} width={14} height={16} rx={1.5} fill="white" transform="rotate(-6 19.5 23.5)" />
      <Path d="M15.5 21.500L22 20.8" stroke={shades[300]} strokeWidth={2} />
      <Rect x={23} y={14} width={13} height={16} rx={1.5} fill={warm.cream} transform="rotate(5 29.5 22)" />
      <Circle cx={32.5} cy={18.5} r={1.8} fill={warm.ochre} />
      <Path d="M24.5 25L28 20.500L31 24L33 22.500L35 25.500Z" fill={warm.coral} />
      <Path d="M7.5 24.500H40.500L38.5 36A2 2 0 0 1 36.5 37.500H11.500A2 2 0 0 1 9.5 36Z" fill={shades[500]} />
      <Path d="M14 31H21" stroke="white" strokeWidth={2.2} />
    </SectionPicture>
  )
}
