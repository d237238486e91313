/*
 * Collects the illustrations in one table under the names by which they are looked up, and draws
 * two small ones itself. The table modules load this one as a whole, by require on phones and by a
 * dynamic import in browsers. Because the imports here are static, loading the table brings in
 * each picture it lists.
 */
import { Circle, Path, Rect, Svg } from '#/platform/drawing/svg';
import { usePalette } from '#/ui/theme';
import type { DrawingProps } from '../PathIcon';
import { IdentifyId } from './IdentifyId';
import { Passport } from './Passport';
import { SumUp } from './SumUp';
import { VerifyActive } from './VerifyActive';

/**
 * Shared by the two arrows of CurrencyCalculation, which add their own stroke colour to match the
 * coins.
 */
const arrow = { strokeWidth: 2, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** Two coins that change places. It keeps its size in every box. */
const CurrencyCalculation = () => (
  <Svg width={36} height={36} fill="none">
    <Path
      fillRule="evenodd"
      d="M7.5 21a6.5 6.5 0 100 13 6.5 6.5 0 000-13zm2.7 3.6l-.7 1.2a2.1 2.1 0 00-2.8.7h2v1.1H6.3v.8h2.4v1.1h-2a2.1 2.1 0 002.8.7l.7 1.2a3.5 3.5 0 01-5-1.9H4v-1.1h1v-.8H4v-1.1h1.2a3.5 3.5 0 015-1.9z"
      fill="#2b4255"
    />
    <Path
      fillRule="evenodd"
      d="M27.5 3a6.5 6.5 0 100 13 6.5 6.5 0 000-13zm.6 2v.9c1.2.2 2 .9 2.1 2h-1.4c-.1-.5-.6-.8-1.3-.8-.8 0-1.2.3-1.2.8 0 .4.3.6 1.4.8 1.7.3 2.6.9 2.6 2.1 0 1.1-.8 1.8-2.2 2v1h-1.2v-1c-1.4-.2-2.2-1-2.3-2.2H26c.1.7.7 1 1.5 1 .9 0 1.4-.3 1.4-.8s-.4-.7-1.5-.9c-1.7-.3-2.4-.9-2.4-2 0-1 .7-1.8 1.9-2V5z"
      fill="#f0ba48"
    />
    <Path d="M18.5 9.5h-6a5 5 0 00-5 5v3M4.5 15.2l3 3 3-3" stroke="#f0ba48" {...arrow} />
    <Path d="M16.5 27.5h6a5 5 0 005-5v-3M24.5 21.8l3-3 3 3" stroke="#2b4255" {...arrow} />
  </Svg>
);

/**
 * Each triple is x, y and width of a bar. The four at x = 84 stand right of the badge, whose edge
 * is at 41 + 27 = 68, and the two at x = 14 run below it. The widest ends at 14 + 126 = 140, which
 * leaves the same margin of 14 on the right. The y value is the key, so no two bars may share one.
 */
function IdDoc(box: DrawingProps) {
  const { primary } = usePalette();
  return (
    <Svg width={154} height={107} viewBox="0 0 154 107" fill="none" {...box}>
      <Rect width="154" height="107" rx="5" fill={primary.main} />
      <Circle cx="41" cy="40" r="27" fill={primary.secondary} />
      <Circle cx="41" cy="33" r="9" fill="white" />
      <Path d="M24.5 54.5a17 17 0 0133 0 27 27 0 01-33 0z" fill="white" />
      {[
        [84, 20, 52],
        [84, 30, 34],
        [84, 48, 52],
        [84, 58, 40],
        [14, 78, 126],
        [14, 90, 112],
      ].map(([x, y, width]) => (
        <Rect key={y} x={x} y={y} width={width} height="5" rx="2.5" fill="white" />
      ))}
    </Svg>
  );
}

/**
 * Both table modules read this export by the name illustrations, so a rename has to reach them
 * too. An entry must be a component that accepts DrawingProps; CurrencyCalculation fits although
 * it ignores them, since a function may take fewer parameters.
 */
export const illustrations = {
  currencyCalculation: CurrencyCalculation,
  idDoc: IdDoc,
  identifyId: IdentifyId,
  passport: Passport,
  sumUp: SumUp,
  verifyActive: VerifyActive,
};
