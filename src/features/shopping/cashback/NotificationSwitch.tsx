/*
 * Draws the switch for cashback notifications, with room beside it for another control, and a
 * banner above it. The switch's value is held by `useKeptSwitch`, the banner's by a mark of its
 * own in the settings storage. Turning the switch on also dismisses the banner, while turning it
 * off leaves the banner as it is.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import { Storage, settingsStorage } from '#/app/services/storage';
import { notificationSwitch, useKeptSwitch } from '#/features/profile';
import { useText } from '#/i18n';
import { DismissibleInfoCard } from '#/ui/cards/DismissibleInfoCard';
import { SwitchRow } from '#/ui/forms/SwitchRow';

const NOTIFICATIONS = notificationSwitch('cashback__notifications', 'cashback');
const BANNER = 'cashbackNotificationInfo';
const { YES, NO } = Storage.CONST;

/** Changes that follow each other within this time are saved as one. */
const PAUSE = 1000;

/** Whether the user hears of good offers, with a banner that invites them until they have made up their mind. */
export function NotificationSwitch({ beside }: { beside?: ReactNode }) {
  const t = useText();
  const [isOn, setIsOn] = useKeptSwitch(NOTIFICATIONS, PAUSE);
  // False until the storage has answered, so a banner dismissed earlier doesn't flash up on
  // mounting.
  const [hasBanner, setHasBanner] = useState(false);

  useEffect(() => {
    void settingsStorage.read(BANNER).then((mark) => {
      // No mark means that the banner has not been shown before: YES is written and also used at
      // once. Only the NO that `dismiss` writes hides it.
      if (mark === undefined) void settingsStorage.keep(BANNER, YES);
      setHasBanner((mark ?? YES) === YES);
    });
  }, []);

  // Hides the banner at once, without waiting for the write; the stored NO is what keeps it away
  // at the next mounting.
  const dismiss = () => {
    setHasBanner(false);
    void settingsStorage.keep(BANNER, NO);
  };
  const choose = (isWanted: boolean) => {
    if (isWanted) dismiss();
    setIsOn(isWanted);
  };

  return (
    <>
      {hasBanner && (
        <View style={{ paddingHorizontal: 15 }}>
          <DismissibleInfoCard
            data={[{ text: `${t('cashback__notification_info')} ` }]}
            onDontShowPress={dismiss}
          />
        </View>
      )}
      <View style={{ flexDirection: 'row', alignItems: 'center' }}>
        <View style={{ flex: 1 }}>
          <SwitchRow label={t('cashback__notifications')} value={isOn} onValueChange={choose} />
        </View>
        {beside}
      </View>
    </>
  );
}
