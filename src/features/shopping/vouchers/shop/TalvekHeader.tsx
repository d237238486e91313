/*
 * Makes up the top line of the voucher shop: a way back, then either a search field or the title
 * with a menu. TalvekHeader supplies the row and takes one of the two forms as its children. Each
 * form keeps only whether its own window is open. The filter and the current tab belong to the
 * parent, which learns of changes through onSearch and onTab.
 */
import { type ReactNode, use, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { back, ScreenContext } from '#/app/services/navigation';
import { useScreenProps } from '#/app/services/screenProps';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { type IconName, SvgIcon } from '#/ui/artwork/SvgIcon';
import { RoundIconButton } from '#/ui/buttons/RoundIconButton';
import { useInsets } from '#/ui/insets';
import { Floating } from '#/ui/layer/Floating';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { TABS, type TabIndex } from '../ways';
import { type Filter, isFiltered, VoucherFilterModal } from './VoucherFilterModal';

/** The line above the tabs: the way back, and the search or the title. */
export function TalvekHeader({ children }: { children: ReactNode }) {
  const t = useText();
  const { top } = useInsets();
  const { neutral } = usePalette();
  // The banner that asks for the verification stands above it, clear of the notch.
  const isBelowBanner = useScreenProps(({ status }) => status === 'active');
  // After a social login it is a plain header, with a back button of its own.
  const isPlainHeader = useScreenProps(({ loginMode }) => loginMode !== 'sms');
  // The button below is left out only when all three hold: a screen to go back to, the active
  // status and a login other than by SMS. With loginMode "sms" it stays. Outside a ScreenContext
  // the first part is undefined, and it stays as well.
  const hasBannerWayBack = use(ScreenContext)?.hasScreenBelow && isBelowBanner && isPlainHeader;
  return (
    <View style={[styles.row, !isBelowBanner && { marginTop: top }]}>
      {!hasBannerWayBack && (
        <RoundIconButton
          aria-label={t('go_back')}
          iconName="arrowleft"
          iconSize={25}
          onPress={back}
          style={{ backgroundColor: neutral.light }}
        />
      )}
      {children}
    </View>
  );
}

/** It looks like a field, and opens the filter. */
export function SearchForm({ filter, onSearch }: { filter: Filter; onSearch: (filter: Filter) => void }) {
  const t = useText();
  const { neutral, primary } = usePalette();
  const [isOpen, setIsOpen] = useState(false);
  // A summary of the applied filter, for example "tea · Gdynia" for a search with a city and no
  // order. Empty parts drop out, so no stray dots remain. The sort value is itself a text key. The
  // radius isn't shown.
  const wanted = [filter.search, filter.city, filter.sort && t(filter.sort)].filter(Boolean).join(' · ');
  // The spoken label puts the summary after the word for search, and is that word alone without a
  // filter. The colour from isFiltered depends on the same three fields as the summary, so the
  // pale colour goes with the placeholder; keep both in step.
  return (
    <>
      <Press
        aria-label={[t('search'), wanted].filter(Boolean).join(': ')}
        onPress={() => setIsOpen(true)}
        style={[styles.field, { backgroundColor: neutral.light }]}
      >
        <Glyph name="search1" size={20} color={primary.secondary} />
        <Text
          numberOfLines={1}
          style={[font(16), styles.fill, { color: isFiltered(filter) ? neutral.darkGray : neutral.infoGray }]}
        >
          {wanted || t('search')}
        </Text>
      </Press>
      <VoucherFilterModal isVisible={isOpen} setIsVisible={setIsOpen} filter={filter} onSearch={onSearch} />
    </>
  );
}

/** The service's name, and a menu of its two main places. */
export function TitleForm({ onTab }: { onTab: (tabIndex: TabIndex) => void }) {
  const t = useText();
  const { top } = useInsets();
  const { neutral, primary } = usePalette();
  const [isOpen, setIsOpen] = useState(false);
  // A plain function that returns an element, not a component: it shares the state and onTab of
  // this render, and no new component type arises each time.
  const entry = (icon: IconName, label: string, tabIndex: TabIndex) => (
    <Press
      role="menuitem"
      onPress={() => {
        // The window's visibility is held here, so choosing an entry has to close it explicitly.
        setIsOpen(false);
        onTab(tabIndex);
      }}
      style={styles.entry}
    >
      <SvgIcon name={icon} size={20} color={primary.main} />
      <Text style={[font(16), { color: neutral.darkGray }]}>{label}</Text>
    </Press>
  );
  // The window fills the screen, so the menu finds its own place: 60 below the top inset, which
  // makes 107 for an inset of 47. The title stretches between the buttons and thereby pushes the
  // menu button to the end of the row.
  return (
    <>
      <Text role="heading" aria-level={1} style={[styles.title, { color: neutral.darkGray }]}>
        Talvek
      </Text>
      <RoundIconButton
        aria-label={t('more__more_options')}
        svgName="menu"
        onPress={() => setIsOpen(true)}
        style={{ backgroundColor: neutral.light }}
      />
      <Floating
        isVisible={isOpen}
        onRequestClose={() => setIsOpen(false)}
        label={t('more__more_options')}
        place="fill"
      >
        <View role="menu" style={[styles.menu, { marginTop: top + 60, backgroundColor: neutral.white }]}>
          {entry('check', 'Talvek', TABS.VoucherList)}
          {entry('coupon', t('my_vouchers'), TABS.MyVouchers)}
        </View>
      </Floating>
    </>
  );
}

/**
 * A radius of 25 is more than half the field's height of 45, which rounds its ends fully.
 * alignSelf and marginEnd keep the menu at the end side, in right-to-left layouts too.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 10 },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: 45,
    paddingHorizontal: 20,
    borderRadius: 25,
  },
  title: { ...font(20, 'semiBold'), flex: 1, textAlign: 'center' },
  menu: { alignSelf: 'flex-end', marginEnd: 10, paddingVertical: 5, borderRadius: 12 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48, paddingHorizontal: 20 },
});
