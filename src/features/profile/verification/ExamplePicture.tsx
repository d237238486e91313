/*
 * Draws the example for each photo as vector shapes, coloured with the theme's main colour. Every
 * part has its own coordinates and is moved and scaled where it is used: a Person inside a
 * Portrait, a Portrait inside a document, and a document inside the selfie. ExamplePicture chooses
 * the document and the viewBox that fits it. Shapes drawn later cover earlier ones, so the order
 * of the elements matters throughout.
 */
import type { ReactNode } from 'react';
import { type DimensionValue, View } from 'react-native';
import { Circle, G, Path, Rect, Svg } from '#/platform/drawing/svg';
import { usePalette } from '#/ui/theme';
import type { DocType, PhotoRole } from './documents';

const PAPER = '#F3F5F9';
const EDGE = '#C3C9D6';
const INK = '#2B4255';
const SKIN = '#F2C4A0';

/** Lines of print: where each begins, and how long it is. */
const Print = ({
  lines,
  color = EDGE,
}: {
  /**
   * Each entry becomes one horizontal stroke of a shared path: [18, 14, 80] gives "M18 14h80". The
   * round caps add 2.5 at either end.
   */
  lines: [x: number, y: number, length: number][];
  color?: string;
}) => (
  <Path
    d={lines.map(([x, y, length]) => `M${x} ${y}h${length}`).join('')}
    stroke={color}
    strokeWidth={5}
    strokeLinecap="round"
  />
);

/** The lines that machines read. */
const Code = ({ at }: { at: number[] }) => (
  <Path d={at.map((y) => `M16 ${y}h168`).join('')} stroke={INK} strokeWidth={5} strokeDasharray="4 2.5" />
);

/** Head and shoulders, in a box of 100 by 110. */
const Person = ({ shirt }: { shirt: string }) => (
  <G>
    <Path d="M6 110c0-24 17-36 44-36s44 12 44 36z" fill={shirt} />
    <Path d="M41 60h18v15a9 9 0 01-18 0z" fill="#E0A982" />
    <Rect x={28} y={14} width={44} height={54} rx={22} fill={SKIN} />
    <Path d="M26 42C21 18 35 6 51 6s29 12 23 36c-3-8-5-12-10-16-9 5-21 6-31 5-3 3-5 6-7 11z" fill={INK} />
    <Circle cx={41} cy={43} r={2.2} fill={INK} />
    <Circle cx={59} cy={43} r={2.2} fill={INK} />
    <Path d="M43 55q7 5 14 0" stroke={INK} strokeWidth={2} strokeLinecap="round" fill="none" />
  </G>
);

/**
 * At a scale of .54 the person's 100 by 110 becomes 54 by 59.4. Moved by 1 and 4.6, it leaves 1
 * free on both sides of the 56 wide box and ends at 4.6 + 59.4 = 64, exactly on the lower edge.
 */
const Portrait = ({ x, y, accent }: { x: number; y: number; accent: string }) => (
  <G transform={`translate(${x} ${y})`}>
    <Rect width={56} height={64} rx={4} fill="#DDE3EE" />
    <G transform="translate(1 4.6) scale(.54)">
      <Person shirt={accent} />
    </G>
  </G>
);

/** Each document is drawn 200 wide. */
const Sheet = ({ height, children }: { height: number; children: ReactNode }) => (
  <G>
    <Rect width={200} height={height} rx={10} fill={PAPER} stroke={EDGE} strokeWidth={2} />
    {children}
  </G>
);

/**
 * The coloured band is a path because only its upper corners are round, with the sheet's own
 * radius of 10; it ends straight at 10 + 18 = 28.
 */
const CardFront = ({ accent }: { accent: string }) => (
  <Sheet height={126}>
    <Path d="M0 10A10 10 0 0110 0h180a10 10 0 0110 10v18H0z" fill={accent} />
    <Print color="white" lines={[[18, 14, 80]]} />
    <Portrait x={16} y={44} accent={accent} />
    <Print
      color={INK}
      lines={[
        [90, 52, 70],
        [90, 66, 48],
      ]}
    />
    <Print
      lines={[
        [90, 87, 92],
        [90, 101, 60],
      ]}
    />
  </Sheet>
);

/**
 * The back has no portrait. Its three machine lines run from 16 to 184, which leaves 16 on both
 * sides of the 200 wide sheet.
 */
const CardBack = ({ accent }: { accent: string }) => (
  <Sheet height={126}>
    <Rect x={146} y={18} width={38} height={30} rx={5} fill={accent} />
    <Print
      lines={[
        [18, 22, 100],
        [18, 36, 70],
        [18, 50, 88],
        [18, 64, 52],
      ]}
    />
    <Code at={[87, 98, 109]} />
  </Sheet>
);

/**
 * The cover is drawn first and reaches 7 beyond the sheet on every side (200 + 14 = 214 by 240 +
 * 14 = 254), so it shows as a coloured rim. The path starts with the fold at a height of 116; the
 * portrait and the machine lines stand below it.
 */
const OpenPassport = ({ accent }: { accent: string }) => (
  <G>
    <Rect x={-7} y={-7} width={214} height={254} rx={15} fill={accent} />
    <Sheet height={240}>
      <Path
        d="M0 116h200M74 50a26 26 0 1052 0 26 26 0 10-52 0h52M100 24c-16 14-16 38 0 52 16-14 16-38 0-52"
        stroke={EDGE}
        strokeWidth={2.5}
        fill="none"
      />
      <Print
        lines={[
          [66, 94, 68],
          [90, 173, 92],
          [90, 187, 60],
        ]}
      />
      <Portrait x={16} y={130} accent={accent} />
      <Print
        color={INK}
        lines={[
          [90, 138, 70],
          [90, 152, 48],
        ]}
      />
      <Code at={[211, 223]} />
    </Sheet>
  </G>
);

/** How the photo should look: a side of the document, or the user with it beside their face. */
export function ExamplePicture({
  photoRole,
  docType,
  width,
  height,
}: {
  photoRole: PhotoRole;
  docType: DocType;
  width: DimensionValue;
  height: number;
}) {
  const accent = usePalette().primary.main;
  const isPassport = docType === 'PASSPORT';
  // A passport looks the same for every role. For a card, BACK alone gives the back, so a selfie
  // shows the front.
  const Document = isPassport ? OpenPassport : photoRole === 'BACK' ? CardBack : CardFront;
  // Each box leaves a margin of 10 around its sheet: 200 by 126 becomes 220 by 146, and 200 by 240
  // becomes 220 by 260. The passport's rim of 7 fits into that margin.
  const documentBox = isPassport ? '-10 -10 220 260' : '-10 -10 220 146';
  // In the selfie the drawing order makes the depth: arm and palm first, the document over them,
  // and the thumb last, so the hand seems to hold it. The scales suit the different sheets: a card
  // becomes 92 by about 58, a passport 74 by about 89. The person, 110 × 1.45 = 159.5 high and
  // moved down by 20.5, ends at the lower edge of 180.
  return (
    <View aria-hidden style={{ width, height }}>
      <Svg width="100%" height="100%" viewBox={photoRole === 'SELFIE' ? '0 0 240 180' : documentBox}>
        {photoRole === 'SELFIE' ? (
          <G>
            <Rect width={240} height={180} rx={16} fill="#DDE3EE" />
            <G transform="translate(8 20.5) scale(1.45)">
              <Person shirt={accent} />
            </G>
            <Path d="M186 180l1-58" stroke={SKIN} strokeWidth={22} />
            <Rect x={168} y={96} width={38} height={42} rx={16} fill={SKIN} />
            <G transform={isPassport ? 'translate(150 26) scale(.37)' : 'translate(138 56) scale(.46)'}>
              <Document accent={accent} />
            </G>
            <Path d="M196 124l-4-12" stroke={SKIN} strokeWidth={11} strokeLinecap="round" />
          </G>
        ) : (
          <Document accent={accent} />
        )}
      </Svg>
    </View>
  );
}
