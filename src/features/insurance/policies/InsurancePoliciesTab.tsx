/*
 * Lists the user's insurance policies, each as a card that opens the policy's details and may
 * carry a renewal button. The tab loads the policies with `fetchPolicies` and hands them to a
 * refreshable list, which draws a bar for each. A bar derives its label, dates and state from the
 * policy at each render and keeps no state of its own.
 */
import { StyleSheet, View } from 'react-native';
import { clock } from '#/app/services/clock';
import { navigate } from '#/app/services/navigation';
import { useScreenProps } from '#/app/services/screenProps';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { useCard } from '#/ui/cards/useCard';
import { HELP_ROOM } from '#/ui/insets';
import { useLoadedList } from '#/ui/Loaded';
import { Press } from '#/ui/Press';
import { RefreshList } from '#/ui/RefreshList';
import { Text } from '#/ui/Text';
import { font, useInactiveText, usePalette } from '#/ui/theme';
import { fetchPolicies, type InsurancePolicy } from '../requests';
import { isActive, kindOf, validityText } from './policy';
import { renew } from './renew';

function InsurancePolicyBar({ policy }: { policy: InsurancePolicy }) {
  const t = useText();
  const { neutral, other } = usePalette();
  const card = useCard();
  const inactiveText = useInactiveText();
  // With the `tueuropa` module disabled the bar drops its button altogether, whereas the detail
  // screen keeps the button and disables it.
  const canRenew = useScreenProps((props) => !props.userDisabledModules.tueuropa);
  // The default serves the icon alone: `kindOf` leaves `type` out for an insurance type that it
  // doesn't know, and `renew` looks the kind up itself.
  const { type = 'travel', label } = kindOf(policy);
  const dates = validityText(policy);
  // The phone's day is compared with the policy's last day in Poland, so a policy that ends on
  // 2024-04-07 is drawn as inactive from the phone's midnight at the start of that day.
  const active = isActive(policy, clock.now());
  const color = active ? neutral.darkGray : inactiveText;
  return (
    <View style={[card, styles.bar, active && { borderColor: other.green }]}>
      <Press
        aria-label={`${label}, ${dates}, ${t(active ? 'active' : 'inactive')}`}
        onPress={() => navigate('InsurancePolicyDetail', { data: policy })}
        style={styles.policy}
      >
        <SvgIcon name={type} size={40} color={active ? neutral.darkGray : other.darkGray} />
        <View style={styles.texts}>
          <View style={styles.name}>
            <Text numberOfLines={1} style={[font(12, 'medium'), { color }]}>
              {label}
            </Text>
            {active && <Glyph name="check" size={16} color={other.green} />}
          </View>
          <Text style={[font(12), { color }]}>{dates}</Text>
        </View>
      </Press>
      {canRenew && (
        <ButtonNext
          label={t('renew')}
          onPress={() => renew(policy)}
          style={styles.renew}
          textStyle={font(14, 'semiBold')}
        />
      )}
    </View>
  );
}

/**
 * Stands outside the component so that the list gets the same function at each render.
 */
const renderPolicy = (policy: InsurancePolicy) => <InsurancePolicyBar policy={policy} />;

export function InsurancePoliciesTab() {
  const t = useText();
  // The row key joins the creation time with the policy number, so two policies created at the
  // same moment still differ by their numbers.
  return (
    <RefreshList
      list={useLoadedList(fetchPolicies)}
      rowKey={({ createdAt, details }) => `${createdAt} ${details.policy_number}`}
      renderRow={renderPolicy}
      emptyData={[{ label: t('no_policies'), description: t('no_policies_description') }]}
      contentContainerStyle={styles.list}
    />
  );
}

/**
 * The button stays between 84 and 130 wide, and the pressable part takes the rest through `flex:
 * 1`.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: 15, paddingTop: 10, paddingBottom: HELP_ROOM },
  bar: { flexDirection: 'row', alignItems: 'center', marginBottom: 15, paddingEnd: 10 },
  policy: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 78,
    paddingStart: 10,
    paddingEnd: 4,
  },
  texts: { flex: 1, gap: 2 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  renew: { width: 'auto', minWidth: 84, maxWidth: 130, height: 44 },
});
