import type * as Phone from './drawing'

// A browser draws by itself; the drawing library of the phones would only weigh on the first load.
const elements = {
  Svg: 'svg',
  G: 'g',
  Defs: 'defs',
  ClipPath: 'clipPath',
  Mask: 'mask',
  Path: 'path',
  Circle: 'circle',
  Ellipse: 'ellipse',
  Rect: 'rect',
  Line: 'line',
  Polygon: 'polygon',
  Polyline: 'polyline',
} as unknown as typeof Phone

export const { Circle, ClipPath, Defs, Ellipse, G, Line, Mask, Path, Polygon, Polyline, Rect, Svg } = elements
