/*
 * Fills a yes/no sheet whose question states the waiting time, for example "za 15 min" for a
 * `lockTime` of 15. Visibility stays with the caller, whose `isVisible` and `setIsVisible` pass
 * straight through to the sheet.
 */
import type { DataClient } from '#/app/services/dataSource';
import { navigate } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { ConfirmModal } from '#/ui/sheets/ConfirmModal';
import { type Id, onQRCodeTimeEnd } from './requests';

/** Asks before a reservation is let go, because its provider then refuses the user for `lockTime` minutes. */
export default function AbandonTicketPurchaseModal({
  lockTime = 0,
  dataSource,
  carrierId,
  ...sheet
}: {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  lockTime?: number;
  dataSource?: DataClient;
  carrierId?: Id;
}) {
  const t = useText();
  return (
    <ConfirmModal
      {...sheet}
      iconName="questionMark"
      label={t('attention')}
      content={`Czy na pewno chcesz zrezygnować z zakupu biletu? Ponowny zakup biletu będzie możliwy za ${lockTime} min`}
      onConfirmLabel={t('yes')}
      onCancelLabel={t('no')}
      onConfirm={() => {
        // The release is not awaited, so the user leaves at once; without a client or carrier
        // there is only the navigation.
        if (dataSource && carrierId) onQRCodeTimeEnd({ dataSource, carrierId });
        navigate('PublicTransport');
      }}
    />
  );
}
