/*
 * Shows the user's animal and bowls, with a menu for the group they share them with. useFeeder
 * supplies the feeder, the loading flag and the actions, and the screen draws an indicator, the
 * bowls or a failure with a retry from them. Whether the feeder names a group decides what the
 * menu offers and whether the invite button appears. Two dialogs lie over all this: a notice
 * driven by a route parameter and the question before leaving.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Documents } from '#/app/services/appConfig';
import { campaignTypes } from '#/app/services/campaignCheck';
import { share } from '#/app/services/files';
import { useFeatureCampaign, useGlobalData } from '#/app/services/globalData';
import { useNavigation } from '#/app/services/navigation';
import { openAddress } from '#/app/services/openAddress';
import { AddAttachmentButton, AddAttachmentModal, type AddOption } from '#/features/transfers';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FIXED_FOOT, HELP_ROOM } from '#/ui/insets';
import { ListIndicator } from '#/ui/ListIndicator';
import { LoadFailure } from '#/ui/LoadFailure';
import { ConfirmModal } from '#/ui/sheets/ConfirmModal';
import { AnimalPicture } from './AnimalPicture';
import { Bowls } from './Bowls';
import { invitationText } from './invitations';
import { useFeeder } from './useFeeder';

/**
 * Comes from the route and is cleared by writing the route's parameters, not by local state.
 */
interface Props {
  /** A link has invited the user to a group, but they are in one already. */
  isGroup?: boolean;
}

/** The bowls that the user's purchases have filled, alone and in their group. */
export default function AnimalFeedersScreen({ isGroup = false }: Props) {
  const t = useText();
  const { navigate, setParams } = useNavigation<Props>();
  const { feeder, isLoading, retry, changeGroup } = useFeeder();
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  // Leaving takes two steps: the menu entry only sets this flag, and confirming the dialog makes
  // the change.
  const [isLeaving, setIsLeaving] = useState(false);
  // Runs before any branch on the feeder, so the campaign and the link to the rules are handed
  // over during loading and after a failure as well.
  useGlobalData({
    campaignData: useFeatureCampaign({
      type: campaignTypes.ANIMAL_FEEDERS,
      navigateTo: 'AnimalFeedersCampaign',
    }),
    customGlobalData: [
      { label: 'Regulamin', icon: 'file', onPress: () => void openAddress(Documents.RULE_ANIMAL_FEEDERS) },
    ],
  });

  // Without a feeder the empty object stands in: group and id are undefined and the link is blank,
  // so the options below can be built in every state. The default covers an undefined link, not a
  // null one.
  const { feeder_group_id: group, feeder_id: id, share_url: shareUrl = '' } = feeder?.info ?? {};
  // Creating a group happens at once, while leaving one asks first.
  const options: AddOption[] = group
    ? [
        {
          label: t('share'),
          icon: 'sharealt',
          onPress: () => share(invitationText(shareUrl), 'Miska dla zwierzaka'),
        },
        { label: t('leave_group'), icon: 'logout', onPress: () => setIsLeaving(true) },
      ]
    : [{ label: t('create_group'), icon: 'team', onPress: () => changeGroup('create') }];

  // The dialogs stand outside the branches, so the notice about an existing group can show while
  // the feeder is still loading. `!!group` matters because a bare 0 or blank string would be
  // rendered as text outside a Text, which React Native does not allow.
  return (
    <>
      {isLoading ? (
        <ListIndicator />
      ) : feeder ? (
        <>
          <ScrollView tabIndex={0} contentContainerStyle={styles.page}>
            <AnimalPicture name={feeder.animal} size={170} />
            <Bowls {...feeder.info} />
          </ScrollView>
          {!!group && (
            <View style={styles.foot}>
              <ButtonNext
                inverted
                label={t('invite')}
                onPress={() => navigate('AnimalFeedersInvite', { id, shareUrl })}
              />
            </View>
          )}
          <AddAttachmentButton status="verified" setShowModal={setIsMenuOpen} />
        </>
      ) : (
        <LoadFailure text="Coś poszło nie tak! Spróbuj ponownie później" onRetry={retry} />
      )}
      <AddAttachmentModal
        showModal={isMenuOpen}
        setShowModal={setIsMenuOpen}
        showBasicOptions={false}
        additionalOptions={options}
      />
      <ConfirmModal
        isVisible={isGroup}
        setIsVisible={() => setParams({ isGroup: false })}
        content="Jesteś już w grupie, aby dołączyć do innej, opuść najpierw aktualną"
        onConfirmLabel="Rozumiem"
      />
      <ConfirmModal
        isVisible={isLeaving}
        setIsVisible={setIsLeaving}
        content="Czy na pewno chcesz opuścić grupę?"
        onConfirmLabel="Opuść"
        onConfirm={() => changeGroup('leave')}
      />
    </>
  );
}

/**
 * The foot takes its start padding at the end too, which gives the button the same inset on both
 * sides.
 */
const styles = StyleSheet.create({
  page: { gap: 16, paddingTop: 15, paddingHorizontal: 20, paddingBottom: HELP_ROOM },
  // Between the floating help and the floating menu.
  foot: { ...FIXED_FOOT, paddingEnd: FIXED_FOOT.paddingStart },
});
