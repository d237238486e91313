import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import { clock } from '#/app/services/clock';
import { screenProps, useScreenProps } from '#/app/services/screenProps';
import { Storage, settingsStorage } from '#/app/services/storage';
import { useText } from '#/i18n';
import { DismissibleInfoCard } from '#/ui/cards/DismissibleInfoCard';
import { SwitchRow } from '#/ui/forms/SwitchRow';
import { saveNotifications } from './requests';

const BANNER = 'cashbackNotificationInfo';
const { YES, NO } = Storage.CONST;

/** Changes that follow each other within this time are saved as one. */
const PAUSE = 1000;

/** Whether the user hears of good offers, with a banner that invites him until he has made up his mind. */
export function NotificationSwitch({ beside }: { beside?: ReactNode }) {
  const t = useText();
  const isSaved = useScreenProps((props) => props.userNotificationSettings.cashback);
  /** What the user has chosen, until it is saved. */
  const [choice, setChoice] = useState<boolean>();
  const [hasBanner, setHasBanner] = useState(false);

  useEffect(() => {
    void settingsStorage.read(BANNER).then((mark) => {
      if (mark === undefined) void settingsStorage.keep(BANNER, YES);
      setHasBanner((mark ?? YES) === YES);
    });
  }, []);

  useEffect(() => {
    if (choice === undefined) return;
    return clock.after(PAUSE, () => {
      const { setState, userNotificationSettings } = screenProps();
      setState({ userNotificationSettings: { ...userNotificationSettings, cashback: choice } });
      saveNotifications(choice);
      setChoice(undefined);
    });
  }, [choice]);

  const dismiss = () => {
    setHasBanner(false);
    void settingsStorage.keep(BANNER, NO);
  };
  const choose = (isOn: boolean) => {
    if (isOn) dismiss();
    setChoice(isOn);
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
          <SwitchRow label={t('cashback__notifications')} value={choice ?? isSaved} onValueChange={choose} />
        </View>
        {beside}
      </View>
    </>
  );
}
