import { Defs, LinearGradient, Stop } from '#/platform/drawing/svg';

/** One colour that runs into another, for a fill or a stroke of `url(#id)`. */
export const Gradient = ({
  id,
  colors: [from, to],
  isRising = false,
}: {
  id: string;
  colors: readonly string[];
  /** From the lower left to the upper right, not straight to the right. */
  isRising?: boolean;
}) => (
  <Defs>
    <LinearGradient id={id} x1="0" y1={isRising ? '1' : '0'} x2="1" y2="0">
      <Stop offset="0" stopColor={from} />
      <Stop offset="1" stopColor={to} />
    </LinearGradient>
  </Defs>
);
