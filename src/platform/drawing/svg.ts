/** Vector drawing. Only attributes that browsers know too: `transform="translate(1 2)"`, no `style`, no `x` on a group. */
export {
  Circle,
  ClipPath,
  Defs,
  Ellipse,
  G,
  LinearGradient,
  Path,
  Rect,
  Stop,
  Svg,
  Text as SvgText,
} from 'react-native-svg';
