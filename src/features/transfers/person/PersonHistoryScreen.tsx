/*
 * Shows the operations with one person, found by phone number, and starts a new transfer to them.
 * The list searches from 1970 until today, so no period has to be chosen. A verified user gets two
 * ways to open the sheet, the list's start button and the floating one; the sheet's choice then
 * goes through `open` to one of two form screens. `isChoosing` is the only state kept here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNavigation } from '#/app/services/navigation';
import { useScreenProps } from '#/app/services/screenProps';
import { useText } from '#/i18n';
import { FloatingActionButton } from '#/ui/buttons/FloatingActionButton';
import { IN_LINE } from '../add/AddAttachmentButton';
import { TRANSFER_TYPES, type TransferType } from '../errorCodes';
import { OperationList } from '../hub/OperationList';
import { TransferActionModal } from './TransferActionModal';

interface Props {
  mobilePhone: string;
  recipient?: string;
  hasQuintaroApp?: boolean;
  /** For the header. */
  screenTitle?: string;
}

/** What has gone to and fro between the user and one person, and the way to more of it. */
export default function PersonHistoryScreen({ mobilePhone, recipient = '', hasQuintaroApp = false }: Props) {
  const t = useText();
  const { navigate } = useNavigation();
  const status = useScreenProps((props) => props.status);
  // The user's status decides what the list may start: 'verified' opens the sheet, 'active' leads
  // to verification, and any other status gets no start button. The two spreads below can't both
  // apply, so neither overwrites the other's `start`.
  const isVerified = status === 'verified';
  const [isChoosing, setIsChoosing] = useState(false);

  // Whether the person has the app picks the route, and the type picks the title. A request to an
  // app user, for example, opens PersonWithAppTransfer with the title 'transfer_request'.
  const open = (type: TransferType) =>
    navigate(hasQuintaroApp ? 'PersonWithAppTransfer' : 'PersonWithOutAppTransfer', {
      mobilePhone,
      recipient,
      screenTitle: type === TRANSFER_TYPES.TRANSFER ? 'transfer' : 'transfer_request',
      type,
    });

  return (
    <View style={styles.screen}>
      <OperationList
        search={{ dateFrom: '1970-01-01', mobilePhone, subject: 'person' }}
        untilToday
        {...(isVerified && { start: { label: t('transfer'), onPress: () => setIsChoosing(true) } })}
        {...(status === 'active' && {
          emptyHint: t('account_verify__info__use'),
          start: {
            label: t('account_verify__proceed'),
            onPress: () => navigate('MemberHome', { shouldVerify: true }),
          },
        })}
      />
      {isVerified && (
        <FloatingActionButton
          icon="ellipsis1"
          iconSize={25}
          aria-label={t('transfer')}
          style={IN_LINE}
          onPress={() => setIsChoosing(true)}
        />
      )}
      <TransferActionModal
        isVisible={isChoosing}
        setIsVisible={setIsChoosing}
        person={recipient}
        isWalletUser={hasQuintaroApp}
        onSendPress={() => open(TRANSFER_TYPES.TRANSFER)}
        onAskPress={() => open(TRANSFER_TYPES.TRANSFER_REQUEST)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
