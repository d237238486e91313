/** Vector drawing. Only attributes that browsers know too: `transform="translate(1 2)"`, no `style`, no `x` on a group. */
export {
  Circle,
  ClipPath,
  Defs,
  Ellipse,
  G,
  LinearGradient,
  Mask,
  Path,
  Rect,
  Stop,
  Svg,
  type SvgProps,
  Text as SvgText,
} from 'react-native-svg';
