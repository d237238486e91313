/*
 * Shows a moneybox from the data it was opened with, then from a fresh copy once that is loaded.
 * The type chooses the header and, for organizers, the withdrawal and history buttons; being the
 * organizer opens attachments and payments. `MoneyboxFoot` gets the same moneybox and role and
 * offers the actions. The two creation flags come from the form that has just made the moneybox
 * and change what is shown on this first visit.
 */
import { useCallback, useState } from 'react';
import { isAmount, sumText } from '#/app/services/money';
import { navigate } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { EmojiTileHeader } from '#/ui/blocks/EmojiTileHeader';
import { MenuButton } from '#/ui/buttons/MenuButton';
import { ImageHeader } from '#/ui/cards/ImageHeader';
import { FormPage } from '#/ui/forms/FormPage';
import { useLoaded } from '#/ui/Loaded';
import { InfoModal } from '#/ui/sheets/InfoModal';
import { AboveKeyboard } from '../AboveKeyboard';
import { STATUSES, TYPES } from '../constants';
import { fetchMoneybox, type Moneybox } from '../requests';
import { inColour, organizerName } from '../rules';
import { EmojiRain } from './EmojiRain';
import { MoneyboxFoot } from './MoneyboxFoot';
import { AmountsTile, DescriptionTile, MoneyboxPaymentsCard } from './tiles';

/** One moneybox, as its organizer or as somebody who may pay into it sees it. */
export default function FundraisingDetailScreen({
  fundraisingData,
  justCreated = false,
  publicCreated = false,
}: {
  /**
   * Serves as content until the load answers, so there is something to show at once; its id
   * decides what is loaded.
   */
  fundraisingData: Moneybox;
  /**
   * Makes the viewer the organizer even if the data names no owner, shows the obtained amount as
   * 0.00, hides the payments and, for a private moneybox, plays the emoji rain.
   */
  justCreated?: boolean;
  /** Tells that it waits for the staff's check. */
  publicCreated?: boolean;
}) {
  const t = useText();
  const { id } = fundraisingData;
  // Changes only with the id, so `useLoaded` receives the same function on every other render.
  const load = useCallback(() => fetchMoneybox(id), [id]);
  const { data: moneybox = fundraisingData } = useLoaded(load, { known: fundraisingData });
  // The flag is merely the starting value: closing the sheet sets this to false, and later renders
  // with the same flag don't reopen it.
  const [isTelling, setIsTelling] = useState(publicCreated);

  const { title, description, status, attachments, operations } = moneybox;
  const isOrganizer = justCreated || Boolean(moneybox.owner);
  // Withdrawal needs a public moneybox, its organizer and a current amount that passes `isAmount`.
  // The history button needs the first two alone, and messaging there is disabled in every status
  // but `USER_EDIT`.
  const isPublic = moneybox.type === TYPES.PUBLIC;
  // Replaces the first space, so "DAY TIME" reads "DAY - TIME". Without a date it is empty, and
  // the public header filters it out of its lines.
  const end = moneybox.expiry_date?.replace(' ', ' - ') ?? '';

  return (
    <AboveKeyboard>
      <FormPage
        tabIndex={0}
        automaticallyAdjustKeyboardInsets={false}
        contentContainerStyle={{ paddingBottom: 20 }}
      >
        {isPublic ? (
          <ImageHeader
            imageUrl={moneybox.image_path ?? undefined}
            label={title}
            descriptionData={[organizerName(moneybox), end].filter(Boolean)}
          />
        ) : (
          <EmojiTileHeader
            emoji={inColour(moneybox.icon)}
            label={title}
            date={end}
            isActive={status === STATUSES.ACTIVE}
          />
        )}
        <AmountsTile
          rows={[
            [t('fundraising__amount_obtained'), sumText(justCreated ? '0.00' : moneybox.current_amount)],
            [t('target'), sumText(moneybox.amount_to_obtained)],
            [t('fundraising__amount'), sumText(moneybox.amount_to_load_up)],
          ]}
        />
        {!!description && <DescriptionTile label={t('description')} description={description} />}
        {isOrganizer && !!attachments?.length && (
          <DescriptionTile
            label={t('attachments')}
            description={attachments.map(({ file_name }) => file_name).join('\n\n')}
          />
        )}
        {isOrganizer && !justCreated && !!operations?.length && (
          <MoneyboxPaymentsCard
            data={operations}
            onShowMore={() => navigate('FundraisingAllOperations', { id })}
          />
        )}
        {isOrganizer && isPublic && isAmount(moneybox.current_amount) && (
          <MenuButton
            isPrimary
            iconName="withdraw"
            label={t('category__cash_withdrawal')}
            onPress={() => navigate('FundraisingWithdraw', { id })}
          />
        )}
        {isOrganizer && isPublic && (
          <MenuButton
            iconName="history"
            label={t('fundraising__history')}
            onPress={() =>
              navigate('FundraisingMessages', { id, isDisabledMessaging: status !== STATUSES.USER_EDIT })
            }
          />
        )}
      </FormPage>
      <MoneyboxFoot moneybox={moneybox} isOrganizer={isOrganizer} />
      {justCreated && !isPublic && <EmojiRain emoji={inColour(moneybox.icon)} />}
      <InfoModal
        isVisible={isTelling}
        setIsVisible={setIsTelling}
        label={t('fundraising__public_created__label')}
        content={t('fundraising__public_created__content')}
        onConfirm={() => {}}
      />
    </AboveKeyboard>
  );
}
