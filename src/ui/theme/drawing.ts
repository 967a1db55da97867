/** The elements that icons and pictures are drawn with. */
export { Circle, ClipPath, Defs, Ellipse, G, Line, Mask, Path, Polygon, Polyline, Rect, Svg } from 'react-native-svg'
