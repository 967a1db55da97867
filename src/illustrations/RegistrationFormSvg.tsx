/*
 * Paints a desk scene from back to front: the ground, the plant, the clipboard with its form, the
 * pencil and the blocks. The form's ticked rows come from one helper, while the last row is
 * written out with an empty box. Tenant shades carry the scene and warm colors accent it.
 */
import { Circle, Ellipse, G, Path, Rect, Svg } from '@/ui/theme/drawing'
import { warm } from './SectionPicture'
import { useTenantShades } from './useTenantShades'

/** A form on its clipboard that is nearly filled in, between a plant and a stack of building blocks. */
export function RegistrationFormSvg() {
  const shades = useTenantShades()
  // y is the middle of the row and width the length of its line: row(50, 20) draws from 95 to 115.
  // The paper ends at 122, so a width above 25 would run over its edge.
  const row = (y: number, width: number) => (
    <>
      <Path d={`M82 ${y}L84.6 ${y + 2.6}L89 ${y - 2.4}`} stroke={shades[500]} strokeWidth={2.2} />
      <Path d={`M95 ${y}H${95 + width}`} stroke={shades[200]} strokeWidth={3.4} />
    </>
  )
  // The outer group hands its round caps down to the strokes, which the eyes, 0.01 long, need to
  // become dots. The pencil is drawn upright and turned by 32 degrees around 128 72, which brings
  // its tip from 128 89 to about 119 86, on the paper beside the open row.
  return (
    <Svg width={195} height={109} viewBox="0 0 195 109" fill="none" aria-hidden>
      <Ellipse cx={97.5} cy={97} rx={90} ry={9} fill={shades[50]} />
      <G strokeLinecap="round" strokeLinejoin="round">
        <Path
          d="M36 82C34 66 24 58 14 56C14 70 22 80 36 82ZM38 84C36 62 42 48 54 42C58 60 52 76 38 84Z"
          fill={shades[300]}
        />
        <Path d="M37 86V70M38 84L48 58" stroke={shades[700]} strokeWidth={1.8} />
        <Path d="M27 82H47L44.5 98H29.5Z" fill={warm.coral} />
        <Rect x={68} y={12} width={60} height={86} rx={6} fill={shades[500]} />
        <Rect x={74} y={19} width={48} height={73} rx={3} fill="white" />
        <Rect x={86} y={7} width={24} height={10} rx={4} fill={shades[700]} />
        <Circle cx={98} cy={33} r={7} fill={warm.cream} />
        <Path d="M95.6 32.4h.01M100.4 32.4h.01M95.4 35.6Q98 37.8 100.6 35.6" stroke={shades[700]} strokeWidth={1.6} />
        {row(50, 20)}
        {row(61, 14)}
        {row(72, 18)}
        <Rect x={81} y={80} width={6} height={6} rx={1.5} stroke={shades[300]} strokeWidth={1.8} />
        <Path d="M95 83H105" stroke={shades[200]} strokeWidth={3.4} />
        <G transform="rotate(32 128 72)">
          <Rect x={124} y={50} width={8} height={30} fill={warm.ochre} />
          <Path d="M124 80H132L128 89Z" fill={warm.cream} />
          <Path d="M126.7 86H129.3L128 89Z" fill={shades[700]} />
          <Path d="M124 50V47A4 4 0 0 1 132 47V50Z" fill={warm.coral} />
        </G>
        <Rect x={146} y={80} width={17} height={17} rx={2.5} fill={shades[300]} />
        <Rect x={165} y={80} width={17} height={17} rx={2.5} fill={warm.ochre} />
        <Rect x={155} y={62} width={17} height={17} rx={2.5} fill={shades[500]} />
        <Path d="M151 88.5H158M173.5 85V92M160 74L163.5 66.5L167 74" stroke="white" strokeWidth={2} />
      </G>
    </Svg>
  )
}
