/*
 * Shows a card about the reward for invitations to verified users whose affiliate module isn't
 * disabled. Whether it is still wanted is kept in the settings storage under one key, read once
 * the offer applies and overwritten when the user asks not to see it again.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNavigation } from '#/app/services/navigation';
import { useScreenProps } from '#/app/services/screenProps';
import { Storage, settingsStorage } from '#/app/services/storage';
import { useText } from '#/i18n';
import { DismissibleInfoCard } from '#/ui/cards/DismissibleInfoCard';

const SHOWN = 'invitationUserInfo';
const { YES, NO } = Storage.CONST;

/** Says what an invitation brings, until the user has read it. */
export function InvitationBanner() {
  const t = useText();
  const { navigate } = useNavigation();
  const amount = useScreenProps((props) => props.affiliateAmountPerUser);
  const isOffered = useScreenProps(
    ({ status, userDisabledModules }) => status === 'verified' && !userDisabledModules.affiliate,
  );
  // False until the storage has answered, so that a card dismissed earlier doesn't flash up at the
  // opening.
  const [isWanted, setIsWanted] = useState(false);
  useEffect(() => {
    if (!isOffered) return;
    void settingsStorage.read(SHOWN).then((kept) => {
      // Nothing kept means the first time: YES is written and the card shown. Later a kept YES
      // shows it, and NO hides it.
      if (kept === undefined) void settingsStorage.keep(SHOWN, YES);
      setIsWanted(kept === undefined || kept === YES);
    });
  }, [isOffered]);

  if (!isOffered || !isWanted) return null;
  return (
    <View style={styles.banner}>
      <DismissibleInfoCard
        data={[
          { text: `${t('affiliate__info__invites_01')} ${amount} PLN. ` },
          {
            text: t('affiliate__info__invites_02'),
            onPress: () => navigate('AnyTransfer_AgreementsGeneral'),
          },
        ]}
        onDontShowPress={() => {
          // Hides the card at once, without waiting for the storage.
          setIsWanted(false);
          void settingsStorage.keep(SHOWN, NO);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ banner: { paddingHorizontal: 10 } });
