import type { ColorValue } from 'react-native';
import { Path, Svg } from '#/platform/drawing/svg';

/** What `SvgIcon` gives every drawing. */
export interface DrawingProps {
  width?: number | string;
  height?: number | string;
  color?: ColorValue;
}

/** Some callers name no colour, and a path without one can't be seen: this one shows in both themes. */
export const FALLBACK = '#FFBE04';

export const PathIcon = ({ path, width, height, color = FALLBACK }: DrawingProps & { path: string }) => (
  <Svg width={width} height={height} viewBox="0 0 24 24">
    <Path d={path} fill={color} />
  </Svg>
);
