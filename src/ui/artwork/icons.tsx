/*
 * Draws pictures piece by piece and gathers them by key for drawings.ts, from which SvgIcon picks
 * one and renders it with a width and height of 100% and the caller's colour. A component heeds
 * only the props it names: without width and height it keeps a fixed size, and without color it
 * keeps its own paints. The order of elements is the stacking order, as later ones paint over
 * earlier ones. Where there is a viewBox, coordinates and stroke widths are in its units and scale
 * with the picture.
 */
import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import { Circle, Defs, G, LinearGradient, Path, Rect, Stop, Svg, SvgText } from '#/platform/drawing/svg';
import { fonts } from '#/ui/palettes';
import type { DrawingProps } from './PathIcon';
import { shapePaths } from './picturePaths';

// Most of these keep their own size at the top of the box, whatever the box: screens are laid out for it.

/** One ready shape at a size of its own, in the colour of the caller or in a fixed one. */
const shape = (path: string, width: number, height = width, fixed?: string) =>
  function Shape({ color }: DrawingProps) {
    // A fixed colour wins over the caller's, so giftColored stays #6979F8 whatever is asked for. A
    // size that isn't square, such as 16 by 17 for phoneTalvek, doesn't stretch the path: it is
    // scaled by 16/24 and centred in the spare height.
    return (
      <Svg width={width} height={height} viewBox="0 0 24 24" fill="none">
        <Path d={path} fill={fixed ?? color} />
      </Svg>
    );
  };

/** Lines with round ends in the caller's colour. */
const line = (color: DrawingProps['color'], strokeWidth: number) => ({
  stroke: color,
  strokeWidth,
  strokeLinecap: 'round' as const,
  strokeLinejoin: 'round' as const,
});

/**
 * The 30 units are drawn at 15, so the stroke of 4 comes out 2 wide.
 */
const Check = ({ color }: DrawingProps) => (
  <Svg width={15} height={15} viewBox="0 0 30 30" fill="none">
    <Path d="M4 16l8 8L26 8" {...line(color, 4)} />
  </Svg>
);

/**
 * Unlike the results of shape, this one follows the box: 17 counts only for a caller that gives no
 * size.
 */
const Website = ({ width = 17, height = 17, color }: DrawingProps) => (
  <Svg width={width} height={height} viewBox="0 0 24 24" fill="none">
    <Path d={shapePaths.globe} fill={color} />
  </Svg>
);

/**
 * The transform puts the point 12, 12 of the path at 28, 34, the middle of the viewBox. Width
 * limits the scale to 16/56, so the picture is about 19 high and the rest of the 38 stays empty
 * above and below it.
 */
const Pin = () => (
  <Svg width={16} height={38} viewBox="0 0 56 68" fill="none">
    <G transform="translate(-12.8 -6.8) scale(3.4)">
      <Path d={shapePaths.pin} fill="#902FE7" />
    </G>
  </Svg>
);

/**
 * The grey copy comes first and one unit lower and further right, so that only its edge shows, as
 * a shadow.
 */
const ArrowsRight = () => (
  <Svg width={15} height={15} viewBox="0 0 24 24" fill="none">
    <Path d={shapePaths.chevrons} fill="#607D8B" transform="translate(1 1)" />
    <Path d={shapePaths.chevrons} fill="#FFAB75" />
  </Svg>
);

/**
 * The first two share a centre, since 12, 12 lands on 9.4, 11.4 in both: the darker small one must
 * follow the large one or it would be hidden.
 */
const Stars = () => (
  <Svg width={26} height={26} viewBox="0 0 21 21" fill="none">
    <Path d={shapePaths.sparkle} fill="#FFD83B" transform="translate(1 3) scale(.7)" />
    <Path d={shapePaths.sparkle} fill="#F3C432" transform="translate(5.8 7.8) scale(.3)" />
    <Path d={shapePaths.sparkle} fill="#FFD83B" transform="translate(14.2 0) scale(.28)" />
    <Path d={shapePaths.sparkle} fill="#FFD83B" transform="translate(15.6 14.2) scale(.22)" />
    <Path d={shapePaths.sparkle} fill="#FFD83B" transform="translate(0 1) scale(.2)" />
  </Svg>
);

/** Cards from back to front, each with its height in the holder. */
const CARDS = [
  { y: 1, fill: '#3B99C9' },
  { y: 3.4, fill: '#FFB003' },
  { y: 5.8, fill: '#50BE3D' },
  { y: 8.2, fill: '#F26D5F' },
];

/**
 * Each card is 12 high but starts only 2.4 below the one before, so a strip of each rear card
 * stays in view. From the second on, a white rim 0.4 wider goes under the card to part it from its
 * neighbour. The front of the holder comes last and covers the lower ends.
 */
function Wallet() {
  // On the web an id counts for the whole page, so a fixed one would clash when two wallets are
  // shown.
  const shade = useId();
  // The gradient is given in the units of the picture, from y 9 to 13, which is just the band that
  // it fills. If the band moves, both must change. The white front starts 0.4 above the grey one
  // and so leaves a light edge along the notch.
  return (
    <View style={styles.centred}>
      <Svg width={70} height={72} viewBox="0 0 30 22" fill="none">
        <Defs>
          <LinearGradient id={shade} x1="15" y1="9" x2="15" y2="13" gradientUnits="userSpaceOnUse">
            <Stop offset="0" stopColor="#D9D6CC" />
            <Stop offset="0.305" stopColor="#C7C4BB" />
            <Stop offset="0.918" stopColor="#979790" />
            <Stop offset="1" stopColor="#90908A" />
          </LinearGradient>
        </Defs>
        <Rect width="30" height="22" rx="2.4" fill="#D9D6CC" />
        <Rect y="9" width="30" height="4" fill={`url(#${shade})`} />
        {CARDS.map(({ y, fill }, index) => (
          <G key={fill}>
            {index > 0 && <Rect x="1.6" y={y - 0.4} width="26.8" height="12" rx="1.8" fill="#FFFFFF" />}
            <Rect x="2" y={y} width="26" height="12" rx="1.5" fill={fill} />
            <Rect x="3.6" y={y + 0.8} width="6" height="0.8" rx="0.4" fill="#FFFFFF" opacity="0.5" />
          </G>
        ))}
        <Path
          d="M0 10.6h9.3c.8 0 1.4.4 1.7 1a4.5 4.5 0 008 0c.3-.6.9-1 1.7-1H30v9a2.4 2.4 0 01-2.4 2.4H2.4A2.4 2.4 0 010 19.6z"
          fill="#FFFFFF"
        />
        <Path
          d="M0 11h9c.7 0 1.3.4 1.6 1a5 5 0 008.8 0c.3-.6.9-1 1.6-1h9v8.6a2.4 2.4 0 01-2.4 2.4H2.4A2.4 2.4 0 010 19.6z"
          fill="#D9D6CC"
        />
      </Svg>
    </View>
  );
}

/**
 * The font size is in viewBox units: at 80/524 the letters of 180 come out about 27 high.
 */
const letters = { fontFamily: fonts.PoppinsMedium, fontSize: 180 };

/**
 * The viewBox is far wider than high, so the words take about 31 of the 80 in height and stand in
 * the middle.
 */
const GPay = () => (
  <View style={styles.centred}>
    <Svg width={80} height={80} viewBox="0 0 524 206" fill="none">
      <SvgText {...letters} x="10" y="160" fill="#4285F4">
        G
      </SvgText>
      <SvgText {...letters} x="172" y="160" fill="#80868B">
        Pay
      </SvgText>
    </Svg>
  </View>
);

/**
 * The shadow is the card's own rectangle moved by 10 both ways. It sits inside the rotated group,
 * so it tilts with the card. The two circles have centres 20 apart and a radius of 16, so they
 * overlap by 12.
 */
const Card = () => (
  <Svg width={80} height={83} viewBox="0 0 293 303" fill="none">
    <G transform="rotate(-12 146 151)">
      <Rect x="42" y="86" width="226" height="146" rx="16" fill="#000000" opacity="0.12" />
      <Rect x="32" y="76" width="226" height="146" rx="16" fill="#FFBE04" />
      <Rect x="32" y="100" width="226" height="28" fill="#383838" />
      <Rect x="52" y="148" width="38" height="28" rx="5" fill="#FFFFFF" opacity="0.85" />
      <Rect x="52" y="192" width="100" height="10" rx="5" fill="#FFFFFF" />
      <Circle cx="206" cy="188" r="16" fill="#FFFFFF" opacity="0.9" />
      <Circle cx="226" cy="188" r="16" fill="#FFFFFF" opacity="0.55" />
    </G>
  </Svg>
);

/**
 * The page's outline cuts its corner from 242, 24 to 308, 90, and the darker triangle fills the
 * fold along that same slant: move them together. The badge follows the page because it lies over
 * its lower right corner.
 */
const DocumentPicture = () => (
  <Svg width={98} height={75} viewBox="0 0 392 359" fill="none">
    <Rect x="92" y="34" width="212" height="300" rx="18" fill="#000000" opacity="0.12" />
    <Path d="M98 24h144l66 66v222a16 16 0 01-16 16H98a16 16 0 01-16-16V40a16 16 0 0116-16z" fill="#C2D2F1" />
    <Path d="M242 24l66 66h-50a16 16 0 01-16-16z" fill="#4379DE" />
    <Path
      d="M118 104h76M118 146h148M118 188h148M118 230h92"
      stroke="#FFFFFF"
      strokeWidth="16"
      strokeLinecap="round"
    />
    <Circle cx="272" cy="276" r="42" fill="#FFBE04" />
    <Path
      d="M252 277l14 14 26-28"
      stroke="#FFFFFF"
      strokeWidth="11"
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

/**
 * The windows are squares of 2 in a single path, the last two on the right wing. The ground line
 * comes last, to cover the feet of both walls at y 28.
 */
const Company = ({ width = 34, height = 34 }: DrawingProps) => (
  <Svg width={width} height={height} viewBox="0 0 34 34" fill="none">
    <Rect width="34" height="34" rx="8" fill="#E2EAF9" />
    <Path d="M8 28V9a2 2 0 012-2h8a2 2 0 012 2v19z" fill="#4379DE" />
    <Path d="M20 28V15h5a2 2 0 012 2v11z" fill="#2F5DB5" />
    <Path
      d="M11 11h2v2h-2zM15 11h2v2h-2zM11 15.5h2v2h-2zM15 15.5h2v2h-2zM11 20h2v2h-2zM15 20h2v2h-2zM22.5 18.5h2v2h-2zM22.5 23h2v2h-2z"
      fill="#FFFFFF"
    />
    <Path d="M6 28h22" stroke="#383838" strokeWidth="1.5" strokeLinecap="round" />
  </Svg>
);

/**
 * The sheets' lines end at 14 across and down, because the disc begins at 15 and 15.5: with their
 * round ends of 0.9 they stop just short of it.
 */
const Download = ({ color = '#0047CC' }: DrawingProps) => (
  <Svg width={30} height={30} viewBox="0 0 30 30" fill="none">
    <Path d="M4 9v14.5A2.5 2.5 0 006.5 26H14" {...line(color, 1.8)} />
    <Path
      d="M22 14V8.5L16.5 3H10a2.5 2.5 0 00-2.5 2.5v14A2.5 2.5 0 0010 22h4M16.5 3v5.5H22M11 12.5h7M11 16h4"
      {...line(color, 1.8)}
    />
    <Circle cx="21.5" cy="22" r="6.5" fill={color} />
    <Path d="M21.5 18.5v6.5M18.7 22.4l2.8 2.8 2.8-2.8" {...line('#FFFFFF', 1.6)} />
  </Svg>
);

/**
 * Each arc and arrowhead is the other turned by half a circle around 15, 15, so a change to one
 * needs its mirror in the other. The ticket has the same centre and tilts in place, while the
 * arrows stay outside its group.
 */
const BuyAgain = ({ color }: DrawingProps) => (
  <Svg width={30} height={30} viewBox="0 0 30 30" fill="none">
    <Path d="M26.5 12A12 12 0 005 8.5M3.5 18A12 12 0 0025 21.5" {...line(color, 1.8)} />
    <Path d="M5.5 3.5L5 8.5l5 .5M24.5 26.5l.5-5-5-.5" {...line(color, 1.8)} />
    <G transform="rotate(-20 15 15)">
      <Path
        d="M8.5 10.5h13a1 1 0 011 1v2a1.5 1.5 0 000 3v2a1 1 0 01-1 1h-13a1 1 0 01-1-1v-2a1.5 1.5 0 000-3v-2a1 1 0 011-1z"
        {...line(color, 1.5)}
      />
      <Path d="M17.2 12.8l-4.4 4.4" {...line(color, 1.4)} />
      <Circle cx="12.9" cy="13.2" r="1" fill={color} />
      <Circle cx="17.1" cy="16.8" r="1" fill={color} />
    </G>
  </Svg>
);

/**
 * Nothing is filled, so no part can hide another: the rear box has to start at x 18, where the
 * front one ends. The rest is symmetrical around x 15.
 */
const Present = ({ color }: DrawingProps) => (
  <Svg width={30} height={30} viewBox="0 0 30 30" fill="none">
    <Path d="M8 11.5V4.5a1 1 0 011-1h8a1 1 0 011 1v7M18 6.5h3.5a1 1 0 011 1v4M11 7h4" {...line(color, 1.6)} />
    <Path d="M4 12l-.5.5V25A1.5 1.5 0 005 26.5h20a1.5 1.5 0 001.5-1.5V12.5L26 12" {...line(color, 1.7)} />
    <Path d="M3.5 12.5l8.5 6M26.5 12.5l-8.5 6" {...line(color, 1.7)} />
    <Path
      d="M15 19.5c-1.5-3-5-3.2-5-1.2 0 1.8 3 2.2 5 1.2zM15 19.5c1.5-3 5-3.2 5-1.2 0 1.8-3 2.2-5 1.2zM14.7 19.7l-2.2 4M15.3 19.7l2.2 4"
      {...line(color, 1.5)}
    />
  </Svg>
);

/**
 * The handle starts about 14.1 from the centre, within the ring's outer edge of 13.5 + 1.25, so no
 * gap shows between them.
 */
const Show = ({ color }: DrawingProps) => (
  <Svg width={30} height={30} viewBox="0 0 40 40" fill="none">
    <Circle cx="17" cy="17" r="13.5" {...line(color, 2.5)} />
    <Path d="M27 27l9 9" {...line(color, 4)} />
    <Path
      d="M8.5 17c2-3.6 5-5.5 8.5-5.5s6.5 1.9 8.5 5.5c-2 3.6-5 5.5-8.5 5.5S10.5 20.6 8.5 17z"
      {...line(color, 2)}
    />
    <Circle cx="17" cy="17" r="2.8" fill={color} />
  </Svg>
);

/**
 * The pencil is drawn upright around x 44 and then turned by 45 degrees, which brings its tip to
 * the lower left. The frame is left open at the upper right, where the pencil crosses it. The
 * pencil's outline follows its fills, or they would cover half of the line.
 */
const Edit = () => (
  <Svg width={78} height={70} viewBox="0 0 78 70" fill="none">
    <Path
      d="M39 3c14-5 31 2 35 16 3 10-3 16-1 26 2 12-9 21-23 20-9-1-13 3-22 2C13 66 2 56 3 42 4 30 9 28 11 19 14 8 27 7 39 3z"
      fill="#EFEFEF"
    />
    <Path d="M43 19H24a4 4 0 00-4 4v26a4 4 0 004 4h26a4 4 0 004-4V33" {...line('#083863', 2.5)} />
    <G transform="rotate(45 44 32)">
      <Path d="M39.5 12h9v26l-4.5 9-4.5-9z" fill="#FEDB41" />
      <Rect x="39.5" y="15" width="9" height="23" fill="#0047CC" />
      <Rect x="39.5" y="9.5" width="9" height="6.5" rx="2" fill="#00ACEA" />
      <Path d="M39.5 11.5a2 2 0 012-2h5a2 2 0 012 2V38l-4.5 9-4.5-9z" {...line('#083863', 1.8)} />
    </G>
  </Svg>
);

/**
 * One colour for each row from the top; a fourth would land at y 35, outside the viewBox of 30.
 */
const DOTS = ['#B0B4F1', '#6E76E5', '#424EDE'];

/**
 * The keys repeat from row to row, which is fine: each row is an array of its own, and keys need
 * to differ only within one.
 */
const TalvekCategories = () => (
  <Svg width={30} height={30} viewBox="0 0 30 30" fill="none">
    {DOTS.map((fill, row) =>
      [5, 15, 25].map((x) => <Circle key={x} cx={x} cy={5 + row * 10} r="3.5" fill={fill} />),
    )}
  </Svg>
);

/**
 * Corners of a frame of 38 units: lines at 1 and 37 with a stroke of 2 just reach the edges. Qr
 * scales them through its viewBox, while BigQr has none and draws them unscaled.
 */
const BRACKETS = 'M1 9V3a2 2 0 012-2h6M29 1h6a2 2 0 012 2v6M37 29v6a2 2 0 01-2 2h-6M9 37H3a2 2 0 01-2-2v-6';

/**
 * Squares of 9 at 7 and 22 leave 7 free on both sides, and the inner 3 are centred by the offset
 * of 3. The line of almost no length at the end of the last path shows as a dot, thanks to the
 * round ends.
 */
const Qr = ({ color }: DrawingProps) => (
  <Svg width={30} height={30} viewBox="0 0 38 38" fill="none">
    <Path d={BRACKETS} {...line(color, 2)} />
    {[
      [7, 7],
      [22, 7],
      [7, 22],
      [22, 22],
    ].map(([x, y]) => (
      <G key={`${x} ${y}`}>
        <Rect x={x} y={y} width="9" height="9" rx="1" {...line(color, 2)} />
        <Rect x={x + 3} y={y + 3} width="3" height="3" fill={color} />
      </G>
    ))}
    <Path
      d="M19 8v2M19 14v1M8 19h2M14 19h1M19 23v1M19 28v2M23 19h1M28 19h2M19 19h.010"
      {...line(color, 1.8)}
    />
  </Svg>
);

/** Its outline keeps its units, also in a larger or smaller box. */
const BigQr = ({ width = 38, height = 38, color }: DrawingProps) => (
  <Svg width={width} height={height} fill="none">
    <Path d={BRACKETS} {...line(color, 2)} />
    <Path d="M8 8h8v8H8zM22 8h8v8h-8zM8 22h8v8H8z" {...line(color, 2)} />
    <Path d="M22 24v-2h2M28 22h2v2M30 28v2h-2M24 30h-2v-2M26 26h.010" {...line(color, 2)} />
  </Svg>
);

/**
 * A picture of fixed width would otherwise stand at the starting edge of a wider box.
 */
const styles = StyleSheet.create({ centred: { width: '100%', alignItems: 'center' } });

/**
 * In drawings.ts these are spread after picturePaths and before emblems, so a key that is in two
 * tables takes the later one.
 */
export const icons = {
  arrowsRight: ArrowsRight,
  bigQr: BigQr,
  buyAgain: BuyAgain,
  card: Card,
  cart: shape(shapePaths.basket, 14),
  check: Check,
  company: Company,
  document: DocumentPicture,
  download: Download,
  edit: Edit,
  gift: shape(shapePaths.gift, 14),
  giftColored: shape(shapePaths.giftSolid, 22, 22, '#6979F8'),
  gPay: GPay,
  house: shape(shapePaths.house, 17),
  phoneTalvek: shape(shapePaths.handset, 16, 17),
  pin: Pin,
  present: Present,
  qr: Qr,
  show: Show,
  stars: Stars,
  talvekCategories: TalvekCategories,
  voucherShare: shape(shapePaths.share, 22),
  wallet: Wallet,
  website: Website,
};
