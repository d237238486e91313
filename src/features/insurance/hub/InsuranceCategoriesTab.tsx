/*
 * Lays out four tiles for kinds of insurance, of which travel and life can lead on. A tile is on
 * or off by whether it gets an `onPress`, so the tab switches one off by withholding the handler.
 * A press records the action first and then navigates.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { navigate } from '#/app/services/navigation';
import { useScreenProps } from '#/app/services/screenProps';
import { recordAction } from '#/app/services/userActions';
import { useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { GlobalStyles } from '#/ui/GlobalStyles';
import { HELP_ROOM } from '#/ui/insets';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { EDGE, fittingSize, font, usePalette } from '#/ui/theme';

/**
 * Each value is also the end of a translation key and the name of an icon, so a new category needs
 * both.
 */
type Category = 'travel' | 'life' | 'personal' | 'financial';

/** Without `onPress` it shows what isn't on offer now. */
function InsuranceCategoryTile({ type, onPress }: { type: Category; onPress?: () => void }) {
  const label = useText()(`insurance__category__${type}`);
  const { neutral } = usePalette();
  // Two tiles fit in a row and a third wraps: at a frame width of 360 a side is 150, which leaves
  // 60 to spread around them.
  const side = useFrameSize().width / 2.4;
  return (
    <Press
      disabled={!onPress}
      onPress={onPress}
      style={[
        styles.tile,
        { width: side, minHeight: side, backgroundColor: neutral.white },
        onPress ? GlobalStyles.shadow : styles.off,
      ]}
    >
      <SvgIcon name={type} size={side * 0.55} color={neutral.darkGray} />
      <Text
        style={[
          font(fittingSize(label, 16, side), 'medium'),
          { color: neutral.darkGray, textAlign: 'center' },
        ]}
      >
        {label}
      </Text>
    </Press>
  );
}

/**
 * Returns the handler and runs nothing itself, so calling it during a render neither records nor
 * navigates.
 */
const start = (action: string, route: 'InsuranceCalculation' | 'LifeInsuranceAPK') => () => {
  recordAction('INSURANCE', action);
  navigate(route);
};

export function InsuranceCategoriesTab() {
  // A truthy flag means that the module is disabled, hence `undefined` comes first in the choices
  // below.
  const { tueuropa_travel, tueuropa_life } = useScreenProps((props) => props.userDisabledModules);
  return (
    <ScrollView contentContainerStyle={styles.tiles}>
      <InsuranceCategoryTile
        type="travel"
        onPress={tueuropa_travel ? undefined : start('CategoryTravelClick', 'InsuranceCalculation')}
      />
      <InsuranceCategoryTile
        type="life"
        onPress={tueuropa_life ? undefined : start('CategoryLifeClick', 'LifeInsuranceAPK')}
      />
      <InsuranceCategoryTile type="personal" />
      <InsuranceCategoryTile type="financial" />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  tiles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-evenly',
    rowGap: 20,
    paddingTop: 10,
    paddingBottom: HELP_ROOM,
  },
  tile: { alignItems: 'center', justifyContent: 'center', gap: 6, padding: 6, borderRadius: 10 },
  off: { opacity: 0.5, boxShadow: EDGE },
});
