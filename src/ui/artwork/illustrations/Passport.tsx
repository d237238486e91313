/*
 * Draws a passport cover with a globe, a plane's trail around it and two bars below, over a tilted
 * black sheet. The cover takes the theme's main colour and the line work is white. The two curved
 * bands of the globe serve both as clip shapes and as outlines, which keeps their strokes inside
 * the globe.
 */
import { useId } from 'react';
import { ClipPath, Defs, G, Path, Rect, Svg } from '#/platform/drawing/svg';
import { usePalette } from '#/ui/theme';
import type { DrawingProps } from '../PathIcon';

/**
 * The globe is centred on 55, 76 with radius 34. This band starts at 58.5, which is 17.5 above the
 * centre, and LOWER_BAND mirrors it at 93.5, 17.5 below. Change both together to keep the globe
 * even.
 */
const UPPER_BAND = 'M27 58.5a34 34 0 0156 0c-18 9-38 9-56 0z';
const LOWER_BAND = 'M27 93.5a34 34 0 0056 0c-18-9-38-9-56 0z';

export function Passport(box: DrawingProps) {
  const { primary } = usePalette();
  const id = useId();
  const line = { stroke: 'white', strokeWidth: 3, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;
  // A stroke lies half on each side of its path. Clipping a band to its own shape cuts off the
  // outer half, so a stroke of 6 shows as 3 and matches the other lines. For that, strokeWidth={6}
  // has to come after the spread of line, which would otherwise set it back to 3.
  return (
    <Svg width={125} height={167} viewBox="0 0 125 167" fill="none" {...box}>
      <Defs>
        <ClipPath id={`${id}u`}>
          <Path d={UPPER_BAND} />
        </ClipPath>
        <ClipPath id={`${id}l`}>
          <Path d={LOWER_BAND} />
        </ClipPath>
      </Defs>
      <Rect x="10" y="5" width="106" height="152" rx="5" fill="#000" transform="rotate(6.5 63 81)" />
      <Rect y="9" width="110" height="158" rx="5" fill={primary.main} />
      <Path
        d="M21 76a34 34 0 1068 0 34 34 0 10-68 0zM41 76a14 34 0 1028 0 14 34 0 10-28 0zM21 76h68"
        {...line}
      />
      <G clipPath={`url(#${id}u)`}>
        <Path d={UPPER_BAND} {...line} strokeWidth={6} />
      </G>
      <G clipPath={`url(#${id}l)`}>
        <Path d={LOWER_BAND} {...line} strokeWidth={6} />
      </G>
      <Path d="M22 96c-13 12-14 20-3 17 20-5 60-38 72-60 6-11 1-13-8-9" {...line} />
      <Path d="M88 38l-6 6 7 5" {...line} />
      <Rect x="24" y="130" width="62" height="6" rx="3" fill="white" />
      <Rect x="35" y="143" width="40" height="6" rx="3" fill="white" />
    </Svg>
  );
}
