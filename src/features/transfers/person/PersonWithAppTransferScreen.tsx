import { useEffect, useState } from 'react';
import { Country } from '#/app/services/country';
import { payingCurrency } from '#/app/services/resources';
import { useScreenProps } from '#/app/services/screenProps';
import { walletStorage } from '#/app/services/storage';
import { recordEvent } from '#/app/services/userActions';
import { TRANSFER_TYPES, type TransferType } from '../errorCodes';
import { type Prefilled, startingAmount } from '../form/prefilled';
import { TO_APP_USER } from '../form/requests';
import { TransferForm } from '../form/TransferForm';

interface Props extends Prefilled {
  mobilePhone: string;
  type?: TransferType;
  /** For the header: a text or its key. */
  screenTitle?: string;
}

/** Money to another user of the app, or a request for theirs. */
export default function PersonWithAppTransferScreen({ mobilePhone, ...given }: Props) {
  const isRequest = given.type === TRANSFER_TYPES.TRANSFER_REQUEST;
  const type = isRequest ? TRANSFER_TYPES.TRANSFER_REQUEST : TRANSFER_TYPES.TRANSFER;

  const [home, setHome] = useState('');
  useEffect(() => {
    void walletStorage
      .read<string>('areaCode')
      .then((areaCode) => setHome(Country.getMonetaryUnitByAreaCode(areaCode) ?? ''));
  }, []);
  // A transfer that is sent again keeps its currency.
  const wanted = given.monetaryUnit || home;
  const balances = useScreenProps((props) => props.availableResources.resources);
  // Other money may come meanwhile: what was typed for the one isn't meant for the other.
  const [typedFor, setTypedFor] = useState('');
  // Whoever lives abroad may have nothing but złoty, and sends those.
  const currency = typedFor || (wanted && payingCurrency(balances, wanted));

  return (
    <TransferForm
      type={type}
      onType={() => currency in balances && setTypedFor(currency)}
      start={{
        amount: startingAmount(given, currency),
        receiverName: given.recipient ?? '',
        title: given.title ?? '',
      }}
      payment={({ receiverName }) => ({
        currency,
        mobilePhone,
        recipient: receiverName,
        type,
        transferType: type,
        appTransfer: true,
      })}
      request={({ amountOperation, title, receiverName }) => ({
        path: TO_APP_USER[type],
        body: { currency: currency || undefined, amountOperation, mobilePhone, title, receiverName },
        action: 'SendWithAppTransferClick',
        survey: isRequest ? 'transfer_request' : 'transfer_app',
        onSent: () => recordEvent(type),
      })}
    />
  );
}
