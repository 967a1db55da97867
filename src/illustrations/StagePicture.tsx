import type { ReactNode } from 'react'
import type { StudentStage } from '@/core/enums/students'
import { Circle, G, Path, Svg } from '@/ui/theme/drawing'
import { warm } from './SectionPicture'
import { useTenantShades } from './useTenantShades'

type StagePictureProps = { stage: StudentStage; size?: number }

/** A child of the stage: it lies, crawls, stands or goes to school. */
export function StagePicture({ stage, size = 41 }: StagePictureProps) {
  const shades = useTenantShades()
  const line = { stroke: shades[700], strokeWidth: 2 }
  const face = (x: number, y: number) => (
    <G transform={`translate(${x} ${y})`}>
      <Circle r={8} fill={warm.cream} {...line} />
      <Path d="M-3 -0.5h.01M3 -0.5h.01" {...line} strokeWidth={2.4} />
      <Path d="M-2.4 3Q0 5 2.4 3" {...line} strokeWidth={1.6} />
    </G>
  )
  const drawings: Record<StudentStage, ReactNode> = {
    nido: (
      <>
        <Path d="M8 38Q8 24 24 24T40 38Z" fill={shades[200]} {...line} />
        <Path d="M15 38Q24 30 33 38" {...line} />
        {face(24, 17)}
        <Path d="M24 9Q23 5.5 26.5 5.5" {...line} />
      </>
    ),
    toddler: (
      <>
        <Path d="M12 30Q12 21 22 21H30V31H12Z" fill={shades[200]} {...line} />
        <Path d="M29 30V39M14 31V36H7M20 31V39H13" {...line} strokeWidth={3} />
        {face(35, 17)}
        <Path d="M35 9Q34 5.5 37.5 5.5" {...line} />
      </>
    ),
    primary: (
      <>
        <Path d="M20 35V43M28 35V43M17 25L10 31M31 25L38 31" {...line} strokeWidth={3} />
        <Path d="M17 22H31L34 36H14Z" fill={shades[200]} {...line} />
        {face(24, 14)}
        <Path d="M16.5 12Q19 4.5 24 5T31.5 12" {...line} strokeWidth={3} />
      </>
    ),
    elementary: (
      <>
        <Path d="M20 35V43M28 35V43" {...line} strokeWidth={3} />
        <Path d="M12 22H20V35H12Z" fill={warm.coral} {...line} />
        <Path d="M17 22H31V36H17Z" fill={shades[200]} {...line} />
        <Path d="M31 25L37 31L33 35" {...line} strokeWidth={3} />
        {face(24, 14)}
        <Path d="M15 11H33M17 11Q18 4 24 4T31 11" fill={shades[300]} {...line} />
      </>
    ),
  }
  return (
    <Svg width={size} height={size} viewBox="0 0 48 48" fill="none" aria-hidden>
      <G strokeLinecap="round" strokeLinejoin="round">
        {drawings[stage]}
      </G>
    </Svg>
  )
}
