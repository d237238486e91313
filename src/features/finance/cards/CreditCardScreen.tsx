/*
 * Shows the user's cards in a slider, with a summary and buttons for the one in view. `useCards`
 * decides which card that is and carries out blocking and unblocking; `useSecrets` follows the
 * same card and supplies its codes, what is revealed, and the question for the validation modal.
 * Removal takes a detour through a confirmation, while freezing starts at once.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { campaignTypes } from '#/app/services/campaignCheck';
import { useFeatureCampaign, useGlobalData } from '#/app/services/globalData';
import { navigate } from '#/app/services/navigation';
import { useScreenProps } from '#/app/services/screenProps';
import { recordAction } from '#/app/services/userActions';
import { ValidateUserModal } from '#/features/onboarding';
import { useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { FloatingActionButton } from '#/ui/buttons/FloatingActionButton';
import { InfoSumUp } from '#/ui/cards/InfoSumUp';
import { HELP_ROOM } from '#/ui/insets';
import { LoadFailure } from '#/ui/LoadFailure';
import { LoadingOverlay } from '#/ui/LoadingOverlay';
import { ConfirmModal } from '#/ui/sheets/ConfirmModal';
import { Slider } from '#/ui/sliders/Slider';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { AddToWalletButton } from './AddToWalletButton';
import { CardButtons } from './CardButtons';
import { CardFace, EyeButton } from './CardFace';
import { type CardId, canOrder, MASK, type PaymentCard, standingOf } from './card';
import { useCards } from './useCards';
import { useSecrets } from './useSecrets';

/** The user's payment cards; all below the slider belongs to the card in view. */
export default function CreditCardScreen() {
  const t = useText();
  // `card` is undefined while nothing has been loaded and when the list is empty, so what needs a
  // card is drawn inside the branch that has checked it.
  const { cards, card, index, choose, isLoading, isFailed, reload, isChanging, change } = useCards();
  // Has to come after `useCards`, since it works on the card in view.
  const secrets = useSecrets(card);
  // The id is stored when the question is asked, so the answer applies to that card even if
  // another has come into view since. It is compared with undefined because an id may be a number,
  // and 0 would fail a plain truth test.
  const [removal, setRemoval] = useState<{ id?: CardId; isAsked: boolean }>({ isAsked: false });
  useGlobalData({
    campaignData: useFeatureCampaign({
      type: campaignTypes.ROZOZEDO,
      promotion: campaignTypes.ROZOZEDO_PROMOTION,
      navigateTo: 'CreditCardCampaign',
    }),
  });

  // Each slide asks by its own id whether it is revealed, not by the card in view. The eye is
  // offered on active cards only.
  const slides = cards.map((one) => ({
    id: one.id,
    content: (
      <CardFace card={one} isVisible={secrets.isRevealed(one.id)}>
        {one.status === 'ACTIVE' && (
          <EyeButton isRevealed={secrets.isRevealed(one.id)} onPress={() => secrets.toggle('cvv')} />
        )}
      </CardFace>
    ),
  }));
  // The order of the branches matters: a list still loading or failed is empty as well, and would
  // otherwise be shown as having no cards. The add button waits for the same two checks and then
  // for `canOrder`: a single inactive card hides it, while a lone card with `DO_NOT_HONOR`
  // doesn't. The freeze button serves both ways, and the card's standing picks 'unfreeze' or
  // 'freeze'.
  return (
    <>
      {isLoading ? (
        <LoadingOverlay />
      ) : isFailed ? (
        <LoadFailure mayBeOffline onRetry={reload} />
      ) : card ? (
        <ScrollView contentContainerStyle={styles.page}>
          <Slider
            data={slides}
            sliderPadding={20}
            sliderDotsPosition={cards.length > 1 && 'bottom'}
            activeIndex={index}
            setActiveIndex={choose}
            setSliderSwiping={secrets.maskCodes}
          />
          <View style={styles.below}>
            <AddToWalletButton />
            <Summary card={card} pin={secrets.pin} epin={secrets.epin} />
            <CardButtons
              card={card}
              shown={secrets}
              isBusy={isChanging || secrets.isFetching}
              onToggle={secrets.toggle}
              onFreeze={() => void change(card.id, standingOf(card).isFrozen ? 'unfreeze' : 'freeze')}
              onRemove={() => setRemoval({ id: card.id, isAsked: true })}
            />
          </View>
        </ScrollView>
      ) : (
        <NoCards />
      )}
      {!isLoading && !isFailed && canOrder(cards) && (
        <FloatingActionButton
          aria-label={t('credit_card__title__add')}
          icon="plus"
          iconSize={25}
          onPress={() => {
            // Recorded before leaving, under the same 'CARDS' group as the order's own actions.
            recordAction('CARDS', 'AddCardClick');
            navigate('CreditCardAdd');
          }}
        />
      )}
      <ValidateUserModal {...secrets.question} />
      <ConfirmModal
        isVisible={removal.isAsked}
        setIsVisible={(isAsked) => setRemoval({ ...removal, isAsked })}
        iconName="cardBlockInfo"
        label={t('attention')}
        content={t('credit_card__info_perm_lock_sure')}
        onConfirmLabel={t('credit_card__perm_lock')}
        onConfirm={() => removal.id !== undefined && void change(removal.id, 'remove')}
      />
    </>
  );
}

/**
 * A code that hasn't been fetched arrives as undefined, and the default turns it into the mask.
 */
function Summary({ card, pin = MASK, epin = MASK }: { card: PaymentCard; pin?: string; epin?: string }) {
  const t = useText();
  const { amount } = usePalette();
  // With the module disabled the ePIN row is left out altogether, not shown masked.
  const hasEpin = useScreenProps((props) => !props.userDisabledModules.rozozedo_epin);
  // A stolen card and a status unknown to the table have no text, so the description stays
  // undefined and no translation is asked for.
  const { text } = standingOf(card);
  return (
    <InfoSumUp
      wrapperStyle={styles.summary}
      sumUpData={[
        {
          label: t('credit_card__card_type'),
          description: t(card.card_type === 'VIRTUAL' ? 'credit_card__virtual' : 'credit_card__plastic'),
        },
        {
          label: 'Status',
          description: text && t(text),
          statusColor: card.status === 'ACTIVE' ? amount.in : amount.out,
        },
        { label: 'PIN', description: pin },
        ...(hasEpin ? [{ label: 'ePIN', description: epin }] : []),
      ]}
    />
  );
}

function NoCards() {
  const t = useText();
  const { neutral, primary } = usePalette();
  return (
    <View style={styles.empty}>
      <SvgIcon name="creditCard" size={96} color={primary.main} />
      <Text style={[font(16), { textAlign: 'center', color: neutral.infoGray }]}>
        {t('credit_card__no_cards')}
      </Text>
    </View>
  );
}

/**
 * The summary drops its own side padding because `below` already insets it by 20, the same figure
 * the slider is given.
 */
const styles = StyleSheet.create({
  page: { paddingTop: 10, paddingBottom: HELP_ROOM },
  below: { paddingHorizontal: 20 },
  summary: { paddingHorizontal: 0, paddingBottom: 0 },
  empty: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    padding: 20,
    paddingBottom: HELP_ROOM,
  },
});
