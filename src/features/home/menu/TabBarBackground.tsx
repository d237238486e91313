import { Path, Svg } from '#/platform/drawing/svg';
import { useFrameSize } from '#/ui/PhoneFrame';

/** How far the notch reaches down from the upper edge. */
const DEPTH = 36;

/** The white of the bar, with a notch in the middle for the round button. */
export function TabBarBackground({
  height,
  strokeColor = '#f0f0f0',
  fillColor = 'white',
}: {
  height: number;
  strokeColor?: string;
  fillColor?: string;
}) {
  const { width } = useFrameSize();
  const left = width / 2 - 44;
  const notch = `c5 0 9 3 9 8c2 16 17 ${DEPTH - 8} 35 ${DEPTH - 8}s33 ${8 - DEPTH + 16} 35 ${8 - DEPTH}c0-5 4-8 9-8`;
  return (
    <Svg width={width} height={height} style={{ position: 'absolute', bottom: 0 }}>
      <Path
        d={`M-2 1H${left}${notch}H${width + 2}V${height + 2}H-2z`}
        fill={fillColor}
        stroke={strokeColor}
        strokeWidth={1}
      />
    </Svg>
  );
}
