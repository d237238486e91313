/*
 * Draws the bowl counters and, for a group, the way to the next bonus. The number of members
 * steers it: none leaves the counters alone, one adds a call to invite friends, and two or more
 * bring the bonus lines and the progress bar. Small text components share the styling, and the bar
 * turns the missing bowls into a filled share.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import type { FeederInfo } from './requests';

/**
 * BONUS only appears in the text. BOWLS_FOR_A_BONUS is the full length of the bar and also the
 * number missing when the service gives none, which leaves the bar empty.
 */
const BONUS = 5;
const BOWLS_FOR_A_BONUS = 20;

/** What the user and their group have collected, and how far it is to the next bonus. */
export function Bowls({
  feeder_group_id,
  members = 0,
  total_feeder_stats: own,
  total_group_stats: group,
  total_to_bonus: missing = BOWLS_FOR_A_BONUS,
}: FeederInfo) {
  // A group without this figure, or no group at all, counts as 0 and hides the line on bonus
  // bowls.
  const bonus = Number(group?.bonus_bowls ?? 0);
  // With 5 bowls missing the progress is 100 × (20 − 5) / 20 = 75.
  return (
    <>
      <View style={styles.counters}>
        <Counter count={own?.collected_bowls} label="Zebranych misek" />
        {!!feeder_group_id && <Counter count={group?.collected_bowls} label="Zebranych w grupie" />}
      </View>
      {members === 1 && <Line>Zaproś do grupy znajomych, aby wspólnie zbierać miski</Line>}
      {members > 1 && (
        <>
          {bonus > 0 && (
            <Line>
              Zebrane miski bonusowe: <Figure>{bonus}</Figure>
            </Line>
          )}
          <Line>
            Brakuje Ci jeszcze <Figure>{missing}</Figure> misek, aby otrzymać <Figure>{BONUS}</Figure>{' '}
            bonusowych misek
          </Line>
          <BowlProgressBar progress={(100 * (BOWLS_FOR_A_BONUS - missing)) / BOWLS_FOR_A_BONUS} />
        </>
      )}
      {members > 0 && (
        <Line>
          Osób w grupie: <Figure>{members}</Figure>
        </Line>
      )}
    </>
  );
}

function Line({ children }: { children: ReactNode }) {
  const { neutral } = usePalette();
  return <Text style={[font(15), { textAlign: 'center', color: neutral.darkGray }]}>{children}</Text>;
}

/**
 * Sets only the font, since it is nested in a Line and inherits the colour from it.
 */
const Figure = ({ children, size = 15 }: { children: number; size?: number }) => (
  <Text style={font(size, 'semiBold')}>{children}</Text>
);

const Counter = ({ count, label }: { count?: number; label: string }) => (
  <View style={styles.counter}>
    <Line>
      <Figure size={32}>{count ?? 0}</Figure>
    </Line>
    <Line>{label}</Line>
  </View>
);

/**
 * The styles below derive the bar's margins and the bowl's offsets from this, so a new size keeps
 * them matched sideways; the lift of 20 is set by hand.
 */
const BOWL = 60;

/** The bowl sits on the end of what is filled. */
function BowlProgressBar({ progress }: { progress: number }) {
  const { neutral, primary } = usePalette();
  // Keeps the width and the spoken value in range: 25 missing bowls would give −25, which becomes
  // 0. At 0 the empty bowl is drawn.
  const percent = Math.max(0, Math.min(100, progress));
  return (
    <View
      accessible
      role="progressbar"
      aria-label="Miski bonusowe"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={percent}
      style={[styles.bar, { backgroundColor: neutral.light }]}
    >
      <View style={[styles.filled, { width: `${percent}%`, backgroundColor: primary.main }]} />
      <SvgIcon
        name={percent ? 'feedingBowl' : 'feedingBowlEmpty'}
        size={BOWL}
        color={neutral.darkGray}
        style={styles.bowl}
      />
    </View>
  );
}

/**
 * The bowl's negative side margins cancel its width of 60, so its centre falls on the end of the
 * filled part. The bar's own margins of 30 leave room for the half that sticks out at 0 and at 100
 * percent.
 */
const styles = StyleSheet.create({
  counters: { flexDirection: 'row' },
  counter: { flex: 1 },
  bar: {
    flexDirection: 'row',
    height: 25,
    marginTop: 20,
    marginBottom: 10,
    marginHorizontal: BOWL / 2,
    borderRadius: 13,
  },
  filled: { borderRadius: 13 },
  bowl: { height: BOWL, marginTop: -20, marginHorizontal: -BOWL / 2 },
});
