/*
 * Draws the signed-in user's profile from two sources: the shared screen props give login mode,
 * plan and account number, and the session record decides through sectionsFor which menu tiles
 * appear. The plan block is left out for a social login or a plan without a name, and the account
 * card without a number. Pressing the badge opens the tariff page; the logout button leaves the
 * wallet and, for a social login, also ends that login.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { leaveWallet, useNavigation } from '#/app/services/navigation';
import { useScreenProps } from '#/app/services/screenProps';
import { session } from '#/app/services/session';
import { ACTION_NAMES, recordAction } from '#/app/services/userActions';
import { logoutSocial } from '#/features/onboarding';
import { useText } from '#/i18n';
import { AccountNumberCard } from '#/ui/blocks/AccountNumberCard';
import { PlanBadge } from '#/ui/blocks/PlanBadge';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { HELP_ROOM } from '#/ui/insets';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { ProfileMenuSection } from './ProfileMenuSection';
import { sectionsFor } from './sections';

/** The user's own account, and the way out of it. */
export default function MemberProfileScreen() {
  const t = useText();
  const { neutral } = usePalette();
  const { navigate } = useNavigation();
  const loginMode = useScreenProps((props) => props.loginMode);
  // It comes anew with every record of the user, so the tiles follow the record too.
  const plan = useScreenProps((props) => props.user_plan) || {};
  // The modules are looked at only once the status is 'verified'. In the other cases the result is
  // falsy, so one test further down leaves the card out.
  const accountNumber = useScreenProps(({ status, userDisabledModules, accountNumber: number }) =>
    status === 'verified' && !userDisabledModules.iban ? number : '',
  );

  // The planId narrows the tariff page to this one plan. Without an id that page shows all the
  // plans, since it treats null and undefined as no choice.
  const openPlan = () => {
    recordAction(ACTION_NAMES.PROFILE, 'TariffBadgeClick');
    navigate('ProfileTariff', { planId: plan.planId });
  };

  const leave = () => {
    leaveWallet();
    // Not awaited, so logging out here doesn't wait for it. loginMode is the value from this
    // render, so the test doesn't depend on what leaveWallet does to the shared props.
    if (loginMode === 'social') void logoutSocial();
  };

  return (
    <ScrollView contentContainerStyle={styles.page}>
      {loginMode !== 'social' && !!plan.name && (
        <View style={styles.plan}>
          <PlanBadge label={plan.name} onPress={openPlan} style={styles.badge} />
          {!!plan.validTo && (
            <Text style={[font(12), { color: neutral.darkGray }]}>
              <Text style={font(12, 'medium')}>{t('top_ups__valid_to')}: </Text>
              {plan.validTo}
            </Text>
          )}
        </View>
      )}
      {!!accountNumber && <AccountNumberCard accountNumber={accountNumber} />}
      {sectionsFor(loginMode, session.getData()).map(({ title, items }) => (
        <ProfileMenuSection key={title} label={t(title)} data={items} />
      ))}
      <ButtonNext inverted label={t('logout')} onPress={leave} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 20, paddingBottom: HELP_ROOM },
  plan: { alignItems: 'center' },
  badge: { alignSelf: 'center' },
});
