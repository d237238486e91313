/*
 * Shows a card chosen by the status of legal assistance among the user's services: an offer when
 * there is none, a note about verification while the request waits, and the hotline once it is
 * accepted. The status lives in the shared screen props, not in this screen. A request that
 * succeeds writes 'forAcceptance' there, which swaps the offer for the waiting card, and then the
 * user's record is fetched again. While the request waits, coming into focus fetches that record
 * too.
 */
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Support } from '#/app/services/appConfig';
import { campaignTypes } from '#/app/services/campaignCheck';
import { useFocus, useNavigation } from '#/app/services/navigation';
import { screenProps, useScreenProps } from '#/app/services/screenProps';
import { useWork } from '#/app/services/useWork';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { useCard } from '#/ui/cards/useCard';
import { HELP_ROOM } from '#/ui/insets';
import { Loaded } from '#/ui/Loaded';
import { Settled } from '#/ui/Settled';
import { Text } from '#/ui/Text';
import { font, useLinkText, usePalette } from '#/ui/theme';
import { TutorialModalPartial } from '#/ui/tutorial/TutorialModalPartial';
import { askToJoin, type LegalAssistancePlan, loadPlan } from './requests';

/** Offers legal protection, or tells how far the user's request for it is. */
export default function HomeLegalAssistanceScreen() {
  const t = useText();
  const { neutral, primary, other } = usePalette();
  const { navigate } = useNavigation();
  // Undefined means that nothing has been asked for, and only then is a plan loaded. A status
  // other than the two named below shows no card at all.
  const status = useScreenProps((props): string | undefined => props.services.legalAssistance);
  const isTutorialEnabled = useScreenProps((props) => props.isTutorialEnabled);

  // The user may have been accepted meanwhile.
  useFocus(() => {
    if (status === 'forAcceptance') void screenProps().getUser();
  });

  // The tutorial stands beside the cards, not inside one, so it is there whatever the status and
  // also while the plan loads.
  return (
    <View style={styles.screen}>
      {status === undefined && <Loaded load={loadPlan}>{(plan) => <Offer plan={plan} />}</Loaded>}
      {status === 'forAcceptance' && (
        <Card title={t('verification')} icon={<SvgIcon name="hourglass" size={40} color={primary.main} />} />
      )}
      {status === 'accepted' && (
        <Card
          title={t('you_have_legal_protection')}
          icon={<Glyph name="check" size={40} color={other.green} />}
        >
          <Text selectable style={[font(14), { color: neutral.darkGray }]}>
            {t('phone_number')}: {Support.legalHotline}
          </Text>
          <ButtonNext disabled label={t('guide')} />
        </Card>
      )}
      <TutorialModalPartial
        enabled={isTutorialEnabled}
        type={campaignTypes.LEGAL_ASSISTANCE}
        label={t('continue')}
        navigateTo="LegalAssistanceCampaign"
        defaultAction={() => navigate('HomeLegalAssistance')}
      />
    </View>
  );
}

/**
 * Mounted only while there is no status, so it disappears in the middle of its own `join`, as soon
 * as the new status is set. The function still runs on to `getUser`.
 */
function Offer({ plan }: { plan: LegalAssistancePlan }) {
  const t = useText();
  const { neutral } = usePalette();
  const link = useLinkText();
  const [isAsking, run] = useWork();

  const join = () =>
    run(async () => {
      // When the request fails the props stay untouched, so the offer remains and can be pressed
      // again.
      if (await askToJoin(plan)) {
        // The operator has it, also when the user's record doesn't come.
        const { services, setState, getUser } = screenProps();
        // The props are read after the answer has come, so services that changed during the
        // request aren't put back to older values. The spread keeps the user's other services, as
        // the whole object is replaced.
        setState({ services: { ...services, legalAssistance: 'forAcceptance' } });
        await getUser();
      }
    });

  const text = { color: neutral.darkGray };
  return (
    <Card title={t('legal_protection')}>
      <Text style={[font(14), text]}>{t('legal_protection__content')}</Text>
      <View style={[styles.plan, { backgroundColor: neutral.light }]}>
        <Text style={[font(16, 'semiBold'), text]}>{plan.name}</Text>
        <Text style={[font(14), text]}>{plan.text}</Text>
        <Text style={[font(16, 'medium'), text]}>{plan.price}</Text>
      </View>
      <Settled>
        <ButtonNext inverted label={t('want')} isLoading={isAsking} onPress={join} />
      </Settled>
      <Text style={[font(14), link, styles.link]}>{t('see_how_simple_it_is')}</Text>
    </Card>
  );
}

/**
 * The frame shared by all the states. It scrolls by itself, because the screen around it is a
 * plain view. Icon and content are optional: the offer has no icon, the waiting card no content.
 */
function Card({ title, icon, children }: { title: string; icon?: ReactNode; children?: ReactNode }) {
  const { neutral } = usePalette();
  const card = useCard();
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={[card, styles.card]}>
        <View style={styles.head}>
          {icon}
          <Text role="heading" aria-level={2} style={[styles.title, { color: neutral.darkGray }]}>
            {title}
          </Text>
        </View>
        {children}
      </View>
    </ScrollView>
  );
}

/**
 * `flex: 1` on the title gives it the room left beside the icon, so a long title wraps inside the
 * row.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { padding: 20, paddingBottom: HELP_ROOM },
  card: { padding: 20, gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { ...font(20, 'semiBold'), flex: 1 },
  plan: { padding: 16, gap: 6, borderRadius: 6 },
  link: { textAlign: 'center' },
});
