/*
 * Draws the voucher shop under one shared header, which holds the brand, a link to the regulation,
 * the notification switch and a banner that can be dismissed. The filter decides which list
 * carries that header: the offers found for it, or the categories when nothing is filtered. The
 * banner's state lives in the settings storage, so a dismissal outlasts the screen, and turning
 * the switch on counts as a dismissal too.
 */
import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Documents } from '#/app/services/appConfig';
import { openAddress } from '#/app/services/openAddress';
import { Storage, settingsStorage } from '#/app/services/storage';
import { useOpening } from '#/app/services/useOpening';
import { notificationSwitch, useKeptSwitch } from '#/features/profile';
import { useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { TextAction } from '#/ui/buttons/TextAction';
import { DismissibleInfoCard } from '#/ui/cards/DismissibleInfoCard';
import { SwitchRow } from '#/ui/forms/SwitchRow';
import { HELP_ROOM } from '#/ui/insets';
import { useFrameSize } from '#/ui/PhoneFrame';
import { RefreshList } from '#/ui/RefreshList';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { type Category, useCategories } from '../requests';
import { OfferList } from './OfferList';
import { VoucherCategoryRow } from './VoucherCategoryRow';
import { type Filter, isFiltered } from './VoucherFilterModal';

/**
 * Made once for the module, as the kept switch and the label of its row both read it.
 */
const NOTIFICATIONS = notificationSwitch('talvek__notification_info', 'talvek');
const SAVING_DELAY = 500;
const BANNER = 'talvekNotificationInfo';
const { YES, NO } = Storage.CONST;

/** The shop: its categories, or what the search has found. */
export function VoucherListScreen({ filter }: { filter: Filter }) {
  const t = useText();
  const { neutral, other } = usePalette();
  const { height } = useFrameSize();
  const [isNotified, setIsNotified] = useKeptSwitch(NOTIFICATIONS, SAVING_DELAY);

  const [hasBanner, setHasBanner] = useState(false);
  // The banner starts hidden and appears only when the read has answered, so someone who dismissed
  // it never sees it flash by. With nothing kept, YES is written and the banner shows; a kept NO
  // leaves it hidden.
  useOpening(() => {
    void settingsStorage.read<string>(BANNER).then((kept) => {
      if (kept === undefined) void settingsStorage.keep(BANNER, YES);
      setHasBanner((kept ?? YES) === YES);
    });
  });
  // Hides the banner at once, without waiting for the storage. The kept NO is what the read above
  // finds at a later opening.
  const dismissBanner = () => {
    setHasBanner(false);
    void settingsStorage.keep(BANNER, NO);
  };

  const header = (
    <View style={styles.header}>
      <View style={[styles.brand, { minHeight: Math.trunc(height * 0.08) }]}>
        <SvgIcon name="coupon" size={32} color={other.talvekPurple} />
        <Text
          role="heading"
          aria-level={1}
          style={[font(26, 'semiBold'), styles.name, { color: neutral.darkGray }]}
        >
          Talvek
        </Text>
        <TextAction label={t('regulation')} onPress={() => void openAddress(Documents.RULE_TALVEK)} />
      </View>
      <SwitchRow
        label={t(NOTIFICATIONS.label)}
        value={isNotified}
        onValueChange={(isOn) => {
          setIsNotified(isOn);
          // Turning the switch off leaves the banner as it is.
          if (isOn) dismissBanner();
        }}
      />
      {hasBanner && (
        <View style={styles.banner}>
          <DismissibleInfoCard
            data={[{ text: t('talvek__notifications') }]}
            onDontShowPress={dismissBanner}
          />
        </View>
      )}
    </View>
  );
  // Another search begins at the top.
  return isFiltered(filter) ? (
    <OfferList key={JSON.stringify(filter)} search={filter} header={header} />
  ) : (
    <Categories header={header} />
  );
}

/**
 * Needs nothing from a component, so it stands outside and remains the same function on every
 * render.
 */
const drawCategory = (category: Category) => <VoucherCategoryRow categoryData={category} />;

/**
 * A component of its own, so that its useCategories runs only while no filter is set.
 */
function Categories({ header }: { header: ReactElement }) {
  const t = useText();
  return (
    <RefreshList
      list={useCategories()}
      rowKey={({ id }) => id}
      renderRow={drawCategory}
      header={header}
      emptyText={t('no_vouchers')}
      initialNumToRender={1}
      windowSize={5}
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  header: { marginBottom: 8 },
  brand: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 15 },
  name: { flex: 1 },
  banner: { paddingHorizontal: 15 },
  list: { paddingBottom: HELP_ROOM },
});
