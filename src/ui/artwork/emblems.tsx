/*
 * Builds pictures from shared paths, drawn letters and a path of its own, and gathers them by key
 * for drawings.ts. Two makers return components, one for a subject in a bubble and one for a name.
 * They are called once, as the module loads: a component made anew in each render would also be
 * mounted anew.
 */
import { G, Path, Svg, SvgText } from '#/platform/drawing/svg';
import { fonts } from '#/ui/palettes';
import { type DrawingProps, FALLBACK } from './PathIcon';
import { shapePaths } from './picturePaths';

/** An assistant: its subject in a speech bubble. */
const assistant = (subject: string) =>
  function Assistant({ width, height, color = FALLBACK }: DrawingProps) {
    // The subject's 24 units shrink to 24 * .417, about 10, so it lies from 7 to 17 across and
    // from 5 to 15 down.
    return (
      <Svg width={width} height={height} viewBox="0 0 24 24">
        <Path d={shapePaths.bubble} fill={color} />
        <G transform="translate(7 5) scale(.417)">
          <Path d={subject} fill={color} />
        </G>
      </Svg>
    );
  };

/** A company's name in plain letters, a line a word or two. */
const name = (...lines: string[]) =>
  function Name({ width, height, color = FALLBACK }: DrawingProps) {
    // The longest line sets the size for all: 6 letters give 150 / 6 = 25, 12 give 12.5, and 5 or
    // fewer stop at 30.
    const size = Math.min(30, 150 / Math.max(...lines.map((line) => line.length)));
    // Baselines are 1.1 sizes apart around the middle, each lowered by 0.35 to centre its letters:
    // at size 30 two lines get y 44 and 77. The lines of a name must differ, as they are the keys.
    return (
      <Svg width={width} height={height} viewBox="0 0 100 100">
        {lines.map((line, index) => (
          <SvgText
            key={line}
            x="50"
            y={50 + size * (0.35 + 1.1 * (index - (lines.length - 1) / 2))}
            textAnchor="middle"
            fontFamily={fonts.PoppinsSemiBold}
            fontSize={size}
            fill={color}
          >
            {line}
          </SvgText>
        ))}
      </Svg>
    );
  };

const NotebookLock = ({ width, height, color = FALLBACK }: DrawingProps) => (
  <Svg width={width} height={height} viewBox="0 0 24 24">
    <Path d={shapePaths.notebook} fill={color} />
    <G transform="translate(8.5 7.5) scale(.4)">
      <Path d={shapePaths.lock} fill={color} />
    </G>
  </Svg>
);

/** A soft blob that other icons are laid over. */
const VectorBackground = ({ width, height, color = '#EFEFEF' }: DrawingProps) => (
  <Svg width={width} height={height} viewBox="0 0 100 100">
    <Path
      d="M49 5c17-4 34 3 42 18 6 12 0 20 2 33 3 19-9 36-30 38-14 2-21-5-34-6C12 86 2 73 5 55c2-11 9-14 12-25C21 15 33 9 49 5z"
      fill={color}
    />
  </Svg>
);

export const emblems = {
  chatAI1: assistant(shapePaths.everyday),
  chatAI2: assistant(shapePaths.savings),
  chatAI3: assistant(shapePaths.law),
  chatAI4: assistant(shapePaths.health),
  chatAI5: assistant(shapePaths.market),
  chatAI6: assistant(shapePaths.travel),
  notebookLock: NotebookLock,
  vectorBackground: VectorBackground,
  talvekLogo: name('Talvek'),
  dovrinLogo: name('Dovrin'),
  loanByLinkLogo: name('Loan', 'by link'),
  loanByLinkPartnersLogo: name('Loan by link', 'partners'),
  inpostLogo: name('InPost'),
  orvane: name('Orvane'),
  profiAuto: name('Profi', 'Auto'),
};
