import { TicketOperator } from '#/app/services/appConfig';
import type { Campaign } from '#/app/services/campaignCheck';
import { useGlobalData } from '#/app/services/globalData';
import { useFocus, useNavigation } from '#/app/services/navigation';
import { openAddress } from '#/app/services/openAddress';
import { isNoticeRead, setRead } from './notice';

export type TicketHome = 'PublicTransport' | 'Parking';

const VIGNETTE = {
  label: 'Winieta',
  icon: 'parking',
  onPress: () => void openAddress(TicketOperator.vignette),
};

/**
 * Puts the ticket operator's notice in the place of its screen until that has been read, and fills the screen's
 * help menu. It draws nothing.
 */
export function TicketRegulationsGate({
  routeName = 'PublicTransport',
  campaignData,
}: {
  routeName?: TicketHome;
  /** A screen fills the help menu only once, so its campaign goes through here. */
  campaignData?: Campaign;
}) {
  const navigation = useNavigation();
  const notice = { setRead, navigateTo: routeName };

  useFocus(() => {
    void isNoticeRead().then((isRead) => {
      if (!isRead && navigation.isFocused()) navigation.replace(`${routeName}Regulations`, notice);
    });
  });

  useGlobalData({
    campaignData,
    customGlobalData: [
      { label: 'Reklamacje i faktury', icon: 'file', onPress: () => navigation.navigate(`${routeName}Vat`) },
      {
        label: 'Regulamin',
        icon: 'file',
        onPress: () => navigation.navigate(`${routeName}Regulations`, notice),
      },
      ...(routeName === 'Parking' ? [VIGNETTE] : []),
    ],
  });
  return null;
}
