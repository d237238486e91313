/*
 * Draws a man with a raised arm before a tall document that bears a tilted stamp, with a plant, a
 * speech bubble and a window behind. It is painted from back to front: room, floor shadow,
 * document, stamp, plant, bubble, man. There are no gradients or clips, so no ids are needed, and
 * overlaps come from paint order alone. The theme's palette colours the stamp, leaves, bubble and
 * trousers; the rest is fixed.
 */
import { Circle, Ellipse, G, Path, Rect, Svg } from '#/platform/drawing/svg';
import { usePalette } from '#/ui/theme';
import type { DrawingProps } from '../PathIcon';

const DARK = '#263238';
/**
 * Covers the face, neck and front arm. The arm behind the head has a darker tone of its own, and
 * the ankles have two more, so changing this constant alone leaves those parts as they were.
 */
const SKIN = '#E4897B';

/** The width of each line of the document. */
const LINES = [96, 120, 108, 120, 74, 120, 112, 120, 90, 120, 104, 64, 48];

/**
 * The nested maps make four window panes of 94 by 87: columns start at 54 and 156, rows at 46 and
 * 141, which leaves a bar of 8 both ways (54 + 94 = 148, then 156). The glints and buildings are
 * not clipped. Their paths were shaped to end at the pane edges, for example the right-hand glint
 * that stops at x = 250 = 156 + 94, so moving a pane means redrawing them.
 */
const Room = () => (
  <>
    <Path d="M14 22h214v308H14zM272 22h214v308H272z" stroke="#EBEBEB" />
    <Path d="M0 330h500M60 342h46M122 342h12M330 346h60M404 346h10M226 352h22" stroke="#EBEBEB" />
    <Rect x="44" y="36" width="216" height="202" fill="#E0E0E0" />
    <Rect x="48" y="40" width="208" height="194" fill="#EBEBEB" />
    {[54, 156].map((x) =>
      [46, 141].map((y) => <Rect key={`${x} ${y}`} x={x} y={y} width="94" height="87" fill="#FAFAFA" />),
    )}
    <Path
      d="M54 133l62-87h26l-62 87zM156 133l62-87h32v8l-56 79zM54 228l62-87h14l-62 87zM190 228l60-84v30l-38 54z"
      fill="#F5F5F5"
    />
    <Path
      d="M58 228v-38h20v-14h18v52zM104 228v-60h24v24h16v36zM160 228v-44h22v44zM188 228v-66h20v20h18v46zM230 228v-32h16v32z"
      fill="#F0F0F0"
    />
    <Path
      d="M64 198h5v6h-5zM64 210h5v6h-5zM83 184h6v6h-6zM83 198h6v6h-6zM110 176h5v6h-5zM119 176h5v6h-5zM110 190h5v6h-5zM132 200h6v6h-6zM166 192h5v6h-5zM166 206h5v6h-5zM194 170h5v6h-5zM194 184h5v6h-5zM212 190h6v6h-6z"
      fill="#E6E6E6"
    />
  </>
);

/**
 * The document's bars start at y = 84 and step by 19, so the thirteenth and last is at 84 + 12 *
 * 19 = 312. Its bottom lies at 318, above the page's lower edge at 352, and at 48 wide it ends at
 * x = 344, clear of the folded corner that begins at 398. Longer lists or wider last lines would
 * run into the fold or off the page. The width 120 occurs several times, so the key adds the
 * index: 12001, 12003 and so on, unique for fewer than 100 lines.
 */
export function SumUp(box: DrawingProps) {
  const { primary } = usePalette();
  // Spread on the stamp's group, these caps and joins are inherited by the paths inside it, as is
  // the group's stroke colour. The thin scratches override that stroke with #D9E5FF, the page's
  // own fill, so they look like gaps in the ink; a new page colour has to be set there as well.
  const round = { strokeLinecap: 'round', strokeLinejoin: 'round' } as const;
  // The bubble's outline is painted twice, first in the theme's secondary colour and then in
  // half-opaque white, which gives a lighter tint without another palette entry. The two path
  // strings have to stay identical. For the man, one arm comes before the head and the other after
  // it, and the torso follows the sleeves so that it covers their inner ends.
  return (
    <Svg width={500} height={373} viewBox="0 0 500 373" fill="none" {...box}>
      <Room />
      <Ellipse cx="250" cy="354" rx="194" ry="11" fill="#F5F5F5" />

      <Path d="M276 62h156v250l-34 40H276z" fill="#D9E5FF" />
      <Path d="M276 352V62h156" stroke="#407BFF" strokeWidth="1.5" />
      {LINES.map((width, index) => (
        <Rect
          key={width * 100 + index}
          x="296"
          y={84 + index * 19}
          width={width}
          height="6"
          rx="3"
          fill="white"
        />
      ))}
      <Path d="M398 352v-40h34z" fill="#D9E5FF" />
      <Path d="M398 352v-40h34z" fill="black" opacity="0.2" />

      <G transform="rotate(-16 354 196)" stroke={primary.main} {...round}>
        <Path d="M292 168l62-1 63 2 1 27-1 28-62 1-64-1-1-28z" strokeWidth="6" />
        <Path
          d="M306 182v28c20 2 20-30 0-28zM341 181c-13 0-13 30 0 30s13-30 0-30zM364 211v-29l17 28v-28M409 182h-14v28h14M395 196h11"
          strokeWidth="7"
        />
        <Path
          d="M300 173l9 4M399 218l10-5M345 167l6 3M330 199l6-3M371 189l4 5M395 188l5 1M311 203l4-3"
          stroke="#D9E5FF"
          strokeWidth="1.5"
        />
      </G>

      <G>
        <Path
          d="M440 308c-6-34-26-50-40-54 2 24 14 46 38 56zM444 306c0-40 16-62 34-70 4 28-6 56-30 72zM442 306c-10-44 0-74 12-90 12 26 10 62-8 92z"
          fill={primary.main}
        />
        <Path
          d="M440 310c-10-20-26-26-38-26 6 16 20 28 38 28zM446 310c6-22 20-30 34-32-2 18-14 32-32 34z"
          fill={primary.secondary}
        />
        <Path d="M420 308h46l-6 44h-34z" fill={DARK} />
      </G>

      <G>
        <Path
          d="M236 44h44a12 12 0 0112 12v38a12 12 0 01-12 12h-32l-16 14 2-16a12 12 0 01-10-10V56a12 12 0 0112-12z"
          fill={primary.secondary}
        />
        <Path
          d="M236 44h44a12 12 0 0112 12v38a12 12 0 01-12 12h-32l-16 14 2-16a12 12 0 01-10-10V56a12 12 0 0112-12z"
          fill="white"
          fillOpacity="0.5"
        />
        <Circle cx="258" cy="75" r="20" fill={primary.secondary} />
        <Circle cx="258" cy="75" r="16" fill={primary.main} />
        <Path d="M250 76l6 6 11-13" stroke="white" strokeWidth="4" {...round} />
      </G>

      {/* The arm behind the head, then the head and the body. */}
      <Path d="M204 158l26-30-26-18" stroke="#CF6C5D" strokeWidth="11" {...round} />
      <Path d="M198 164l18-20" stroke={DARK} strokeWidth="17" {...round} />
      <Path
        d="M168 112c-2-22 10-34 26-32 16 1 24 14 21 32-2 16 4 24-4 34-12 8-34 6-42-2-6-8 0-18-1-32z"
        fill={DARK}
      />
      <Path d="M175 112c0-14 6-20 16-20s16 7 16 20c0 16-7 27-16 27s-16-11-16-27z" fill={SKIN} />
      <Path d="M174 112c2-12 8-16 16-16 6 0 12 3 18 12 0-18-6-25-18-25s-18 9-16 29z" fill={DARK} />
      <Path
        d="M180 114c2 2 5 2 7 0M195 114c2 2 5 2 7 0M191 115v6"
        stroke={DARK}
        strokeWidth="1.3"
        {...round}
      />
      <Path d="M184 125c4 1 9 1 14 0-1 7-4 9-7 9s-6-2-7-9z" fill="#DE5753" />
      <Path d="M185 125.5c4 1 8 1 12 0l-.6 2.5c-4 .8-7 .8-10.8 0z" fill="white" />
      <Path d="M170 160l-14-42 8-42" stroke={SKIN} strokeWidth="11" {...round} />
      <Path d="M164 74l-3-12M165 73l2-13M167 76l6-9" stroke={SKIN} strokeWidth="4" {...round} />
      <Path d="M174 166l-12-30" stroke={DARK} strokeWidth="18" {...round} />
      <Path d="M170 154c6-5 12-6 22-6s16 1 22 6c2 18-4 30-3 54h-40c1-24-5-36-1-54z" fill={DARK} />
      <Path d="M184 134h16v14l-8 9-8-9z" fill={SKIN} />
      <Path d="M185 137c5 4 9 4 14 0l1 4c-5 4-11 4-16 0z" fill="black" opacity="0.2" />
      <Path d="M183 145l9 11-7 9-8-15zM201 145l-9 11 7 9 8-15z" fill="white" />

      <Path d="M171 206h40l6 62 2 62h-24l-4-74-6 74h-24l4-62z" fill={primary.main} />
      <Path d="M191 222v34" stroke="black" strokeWidth="1.5" {...round} />
      <Path d="M170 205h42v8h-42z" fill="#60400E" />
      <Path d="M160 326h26v7h-26zM194 326h26v7h-26z" fill={DARK} />
      <Path d="M167 333h11v8h-11z" fill="#FFC3BD" />
      <Path d="M202 333h11v8h-11z" fill="#FF8B7B" />
      <Path
        d="M165 339h15v14h-4l-1-5-6 5h-18c0-6 12-6 14-14zM200 339h15c2 8 14 8 14 14h-18l-6-5-1 5h-4z"
        fill={DARK}
      />
    </Svg>
  );
}
