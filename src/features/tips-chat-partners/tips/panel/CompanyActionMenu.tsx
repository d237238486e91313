/*
 * Shows a menu of actions for the selected company in a box that grows from a lower corner. Most
 * entries lead to another screen and take the company's id along. Such an entry leaves its action
 * with useChosen and asks the owner of the menu to close it, while the hook's onHidden is tied to
 * the floating layer. Which entries appear depends on whether the user owns the company.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, ScrollView, StyleSheet, View } from 'react-native';
import { Documents } from '#/app/services/appConfig';
import { useNavigation } from '#/app/services/navigation';
import { openAddress } from '#/app/services/openAddress';
import { capitals, useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { useInsets } from '#/ui/insets';
import { useIsMirrored } from '#/ui/language/writing';
import { Floating } from '#/ui/layer/Floating';
import { useChosen } from '#/ui/layer/useChosen';
import { moveTo } from '#/ui/motion';
import { Press } from '#/ui/Press';
import type { Option } from '#/ui/sheets/OptionsSheet';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font, usePalette } from '#/ui/theme';
import type { TipsCode, TipsCompany } from '../requests';
import { isOwner } from '../rules';

/** What can be done with the selected company. */
export function CompanyActionMenu({
  isVisible,
  onClose,
  company,
  codes,
  onReset,
}: {
  isVisible: boolean;
  onClose: () => void;
  company: TipsCompany;
  /**
   * Passed on to the QR code screen as they are, so that screen gets the list the panel already
   * has.
   */
  codes: TipsCode[];
  onReset: () => void;
}) {
  const t = useText();
  const { neutral } = usePalette();
  const { navigate } = useNavigation();
  const { choose, onHidden } = useChosen(isVisible);
  const companyId = company.id;
  const owns = isOwner(company);
  // Wraps an action so that a press hands it to choose and then closes the menu. The action isn't
  // called here, and it must be stored before onClose starts the hiding.
  const closing = (action: () => void) => () => {
    choose(action);
    onClose();
  };

  // An owner sees eight entries and another user four, since each owns && entry turns into false
  // and is skipped when drawn. Labels serve as keys, so no two may be equal. The regulation opens
  // directly and leaves the menu as it is.
  const options: (Option | false)[] = [
    { label: t('add_new_company'), icon: 'building', onPress: closing(() => navigate('AddNewCompany')) },
    {
      label: t('add_worker_qr_code'),
      icon: 'plus',
      onPress: closing(() => navigate('AddNewCode', { companyId })),
    },
    owns && {
      label: t('company_data'),
      icon: 'file',
      onPress: closing(() => navigate('CompanyInfo', { companyId })),
    },
    {
      label: t('download_qr_codes'),
      icon: 'download',
      onPress: closing(() => navigate('QrCodes', { companyId, currentCodes: codes })),
    },
    owns && {
      label: t('statistics'),
      icon: 'chart-pie',
      onPress: closing(() => navigate('StatisticsChoice', { companyId })),
    },
    owns && { label: t('reset'), icon: 'eraser', onPress: closing(onReset) },
    { label: t('regulation'), icon: 'file', onPress: () => void openAddress(Documents.RULE_TIPS) },
    owns && {
      label: 'Udostępnianie firmy',
      icon: 'sharealt',
      onPress: closing(() => navigate('ShareCompany', { companyId })),
    },
  ];

  return (
    <Floating
      isVisible={isVisible}
      onRequestClose={onClose}
      onHidden={onHidden}
      place="fill"
      label={t('more__more_options')}
    >
      <GrowingBox>
        <ScrollView role="menu" contentContainerStyle={styles.options}>
          {options.map((option) => option && <MenuOptionRow key={option.label} {...option} />)}
        </ScrollView>
        <Press
          aria-label={t('close')}
          onPress={onClose}
          style={[styles.close, { backgroundColor: neutral.darkGray }]}
        >
          <Glyph name="times" size={20} color={neutral.white} />
        </Press>
      </GrowingBox>
    </Floating>
  );
}

/** Grows out of the corner in which the menu's button stands. */
function GrowingBox({ children }: { children: ReactNode }) {
  const { neutral } = usePalette();
  // Needed because transformOrigin names real sides, while flex-end follows the writing direction.
  // In a mirrored layout the box stands at the left and has to grow from there.
  const isMirrored = useIsMirrored();
  const { top, bottom } = useInsets();
  // Created once through the initializer; a new value on each render would throw the animation
  // back to 0.15.
  const [scale] = useState(() => new Animated.Value(0.15));
  // Runs on mount, from 0.15 to full size in 300 ms. Whatever moveTo returns becomes the effect's
  // cleanup.
  useEffect(() => moveTo(scale, 1, 300, { easing: Easing.out(Easing.cubic) }), [scale]);
  // The outer view fills the layer but takes no touches itself, so a press beside the box reaches
  // what lies behind. Its padding adds to the insets: a bottom inset of 34 gives 104.
  return (
    <View
      pointerEvents="box-none"
      style={[styles.corner, { paddingTop: top + 20, paddingBottom: bottom + 70 }]}
    >
      <Animated.View
        style={[
          styles.box,
          { transformOrigin: isMirrored ? 'left bottom' : 'right bottom' },
          { backgroundColor: neutral.white, transform: [{ scale }] },
        ]}
      >
        {children}
      </Animated.View>
    </View>
  );
}

/**
 * Raises the first letter only and keeps the rest as translated, so names and abbreviations inside
 * a label survive.
 */
function MenuOptionRow({ label, icon, onPress }: Option) {
  const { neutral, primary } = usePalette();
  return (
    <Press role="menuitem" onPress={onPress} style={styles.option}>
      <Glyph name={icon} size={20} color={primary.main} />
      <Text numberOfLines={2} style={[styles.label, { color: neutral.black }]}>
        {capitals(label.charAt(0)) + label.slice(1)}
      </Text>
    </Press>
  );
}

/**
 * The box may shrink on a low screen, so the options scroll while the close button stays in view.
 * Hidden overflow cuts the rows at the rounded corners.
 */
const styles = StyleSheet.create({
  corner: { flex: 1, alignItems: 'flex-end', justifyContent: 'flex-end', paddingEnd: 20 },
  box: {
    width: 260,
    flexShrink: 1,
    borderRadius: 30,
    overflow: 'hidden',
  },
  options: { paddingHorizontal: 15, paddingTop: 8 },
  option: {
    minHeight: 54,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    borderBottomWidth: 1,
    borderColor: EDGE_COLOR,
  },
  label: { ...font(14), flex: 1 },
  close: {
    width: 45,
    height: 45,
    margin: 8,
    borderRadius: 23,
    alignSelf: 'flex-end',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
