/*
 * Draws a woman beside a large phone whose screen shows her portrait above a panel of three rows.
 * Shapes are painted in the order they are written, and that order gives the depth: the room
 * first, then the woman, the phone over her, the contents of the screen, and last the hand that
 * grips the phone's edge. The same head is drawn twice, once for the woman and once inside the
 * round portrait. The accents come from the theme's palette, while the room, skin, hair and phone
 * body keep fixed colours.
 */
import { useId } from 'react';
import {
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
} from '#/platform/drawing/svg';
import { usePalette } from '#/ui/theme';
import type { DrawingProps } from '../PathIcon';

const DARK = '#263238';
/**
 * Used for the face, the neck and the raised arm. The feet and the hand on the phone take PALE
 * instead, so a new skin tone means changing both constants.
 */
const SKIN = '#FF8B7B';
const PALE = '#FFC3BD';
/**
 * The const assertion keeps 'round' as a literal type. Without it the values widen to string, and
 * spreading them into a shape's props may no longer type-check.
 */
const round = { strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/**
 * Uses fixed greys and no palette, so a change of theme leaves the background as it is. It returns
 * bare shapes in a fragment and therefore has to stand inside an Svg with the 500 by 428 grid. It
 * must stay the first thing painted there, because its filled shapes would cover whatever came
 * before them.
 */
const Room = () => (
  <>
    <Path d="M14 24h214v360H14zM272 24h214v360H272z" stroke="#EBEBEB" />
    <Path d="M0 384h500M420 396h44" stroke="#EBEBEB" />
    <Rect x="120" y="52" width="260" height="104" fill="#E0E0E0" />
    <Rect x="120" y="52" width="256" height="100" fill="#F0F0F0" />
    <Rect x="130" y="62" width="236" height="80" fill="#FAFAFA" />
    <Path d="M160 142l60-80h34l-60 80zM206 142l60-80h10l-60 80z" fill="white" />

    <Path d="M30 290a12 12 0 0112-12h110a12 12 0 0112 12v60H30z" fill="#F0F0F0" />
    <Path d="M96 282v44" stroke="#E0E0E0" />
    <Path d="M34 326h126v34H34z" fill="#F5F5F5" />
    <Path d="M20 318a10 10 0 0120 0v50H20zM154 318a10 10 0 0120 0v50h-20z" fill="#E0E0E0" />
    <Path d="M34 350h126v18H34z" fill="#F0F0F0" />
    <Path d="M28 368h8v16h-8zM158 368h8v16h-8z" fill="#E0E0E0" />

    <Path d="M392 296h88v76h-88z" fill="#F0F0F0" />
    <Path d="M386 290h100v8H386z" fill="#E0E0E0" />
    <Path d="M398 304h36v62h-36zM438 304h36v62h-36z" fill="#E6E6E6" />
    <Path d="M428 330v10M444 330v10" stroke="#E0E0E0" strokeWidth="3" {...round} />
    <Path d="M398 372h8v12h-8zM466 372h8v12h-8z" fill="#E0E0E0" />
    <Ellipse cx="250" cy="410" rx="194" ry="11" fill="#F5F5F5" />
  </>
);

/** Head and shoulders; the neck stands at 0, 0. */
const Head = () => (
  <>
    <Path
      d="M-24-26c-2-22 10-32 25-31 17 1 24 15 21 32-2 14 6 24 0 35-14 8-36 7-46 0-7-10 2-22 0-36z"
      fill={DARK}
    />
    <Path d="M-8-8h16V8L0 16-8 8z" fill={SKIN} />
    <Path d="M-7-4C-2 0 3 0 8-4v5C3 4-3 4-8 0z" fill="black" opacity="0.2" />
    <Path d="M-16-28c0-14 6-20 16-20s16 7 16 20C16-12 9-1 0-1s-16-11-16-27z" fill={SKIN} />
    <Path d="M-17-26c2-14 9-17 17-17 7 0 13 4 17 14 1-18-6-26-17-26s-19 9-17 29z" fill={DARK} />
    <Circle cx="-6" cy="-26" r="1.7" fill={DARK} />
    <Circle cx="8" cy="-26" r="1.7" fill={DARK} />
    <Path d="M-9-31c2-1.5 4-1.5 6-.5M5-31.5c2-1 4-1 6 .5M1-25v7" stroke={DARK} strokeWidth="1.2" {...round} />
    <Path d="M-5-13c4 2 8 2 12-.5-1 5-3.5 7-6 7s-5-2-6-6.5z" fill="#FF5652" />
  </>
);

/** The rows of the panel on the screen, each with its sign. */
const ROWS = [
  { y: 268, lines: [84, 56] },
  { y: 308, lines: [72, 92, 48] },
  { y: 348, lines: [88, 62] },
];

/**
 * Each row's white card runs from y - 12 to y + 20, so its middle is y + 4. The bars are 9 units
 * apart around that middle, and the final - 2 is half a bar's height. For y = 308 with three bars,
 * they start at 301, 310 and 319, and the middle one is centred on 312. Two bars at y = 268 start
 * at 265.5 and 274.5. The bars use their width as key, so widths within one row must differ. The
 * signs left of the bars have coordinates of their own and don't follow a changed y.
 */
export function IdentifyId(box: DrawingProps) {
  const { primary } = usePalette();
  // Ids in inline SVG are shared by the whole page in a browser, so fixed names would let two
  // copies of the picture pick up each other's gradient or clip. The suffixes f and p keep the two
  // definitions of one copy apart, and each url(#...) below must use the same suffix as its
  // definition.
  const id = useId();
  // The caller's props are spread last on the Svg, so a given width or height replaces the default
  // while the viewBox scales the drawing. The portrait's clip has radius 45 inside a disc of 48,
  // which leaves a rim of 3. The clip sits on the outer group and the shift of the head on an
  // inner one; on a single group the clip circle would be shifted too.
  return (
    <Svg width={500} height={428} viewBox="0 0 500 428" fill="none" {...box}>
      <Defs>
        <LinearGradient id={`${id}f`} x1="196" y1="30" x2="376" y2="400" gradientUnits="userSpaceOnUse">
          <Stop offset="0" stopColor="#444B8C" />
          <Stop offset="1" stopColor="#26264F" />
        </LinearGradient>
        <ClipPath id={`${id}p`}>
          <Circle cx="286" cy="160" r="45" />
        </ClipPath>
      </Defs>
      <Room />

      {/* The woman; the phone covers her other leg down to its foot. */}
      <Path d="M204 384l2 18" stroke={PALE} strokeWidth="9" />
      <Path d="M200 398h13c2 8 14 8 15 14h-28z" fill={primary.main} />
      <Path d="M130 168l-26-28 6-42" stroke={SKIN} strokeWidth="11" {...round} />
      <Path d="M109 96l-6-11M110 95l-1-14M113 96l5-11" stroke={SKIN} strokeWidth="4" {...round} />
      <Path d="M136 176l-22-24" stroke={DARK} strokeWidth="18" {...round} />
      <Path d="M128 164c8-6 16-7 26-7s18 1 24 7c4 18-2 32-2 54h-46c0-22-6-36-2-54z" fill={DARK} />
      <G transform="translate(153 154)">
        <Head />
      </G>
      <Path d="M144 156l9 11-7 9-8-15zM162 156l-9 11 7 9 8-15z" fill="white" />
      <Path d="M130 224h47l26 166h-24l-28-120-6 120h-24z" fill={primary.main} />
      <Path d="M151 244v30" stroke="black" strokeWidth="1.5" opacity="0.2" />
      <Path d="M130 216h47v10h-47z" fill="#407BFF" />
      <Path d="M130 216h47v10h-47z" fill="white" opacity="0.3" />
      <Path d="M118 384h30v8h-30z" fill={DARK} />
      <Path d="M128 392h10v9h-10z" fill={PALE} />
      <Path d="M126 399h14v13h-32c1-8 15-6 18-13z" fill={primary.main} />

      <Rect x="196" y="30" width="180" height="366" rx="20" fill={`url(#${id}f)`} />
      <Rect x="205" y="40" width="162" height="346" rx="12" fill="black" />
      <Rect x="204" y="39" width="162" height="346" rx="12" fill="white" />

      <Rect x="216" y="56" width="26" height="6" rx="3" fill={primary.main} />
      <Rect x="260" y="52" width="52" height="14" rx="7" fill="#407BFF" opacity="0.1" />
      <Path d="M338 54h16M338 59h16M338 64h16" stroke={primary.main} strokeWidth="2.5" {...round} />

      <Circle cx="286" cy="160" r="57" fill={primary.secondary} />
      <Path
        d="M248 114a60 60 0 0130-14M332 198a60 60 0 01-24 18"
        stroke="#407BFF"
        strokeWidth="2"
        {...round}
      />
      <Circle cx="286" cy="160" r="48" fill={primary.main} />
      <G clipPath={`url(#${id}p)`}>
        <Path d="M250 212c0-24 12-32 36-32s36 8 36 32z" fill={DARK} />
        <G transform="translate(286 182)">
          <Head />
        </G>
        <Path d="M277 184l9 11-7 9-8-15zM295 184l-9 11 7 9 8-15z" fill="white" />
      </G>

      <Path d="M204 246h162v127a12 12 0 01-12 12H216a12 12 0 01-12-12z" fill={primary.secondary} />
      {ROWS.map(({ y, lines }) => (
        <G key={y}>
          <Rect x="214" y={y - 12} width="142" height="32" rx="8" fill="white" />
          {lines.map((width, index) => (
            <Rect
              key={width}
              x="246"
              y={y + 4 + (index - (lines.length - 1) / 2) * 9 - 2}
              width={width}
              height="4"
              rx="2"
              fill="#407BFF"
              opacity="0.2"
            />
          ))}
        </G>
      ))}
      <Circle cx="230" cy="272" r="8" fill={primary.main} />
      <Path
        d="M230 303l2.7 5.6 6.1.8-4.4 4.3 1.1 6.1-5.5-3-5.5 3 1.1-6.1-4.4-4.3 6.1-.8z"
        fill={primary.main}
      />
      <Path d="M224 343h8l5 5v12h-13z" fill={primary.main} />
      <Path d="M232 343l5 5h-5z" fill="white" />

      {/* Her hand on the edge of the phone. */}
      <Path d="M174 172l10 44 14 6" stroke={PALE} strokeWidth="10" {...round} />
      <Path d="M170 170l9 26" stroke={DARK} strokeWidth="17" {...round} />
      <Path d="M197 218h9M197 223h10M197 228h8" stroke={PALE} strokeWidth="4.5" {...round} />
    </Svg>
  );
}
