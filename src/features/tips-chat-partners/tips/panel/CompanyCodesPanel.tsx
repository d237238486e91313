/*
 * Draws one company's balance and its QR codes as swipeable rows, with a floating button that
 * opens the action menu. A removal is remembered here rather than fetched again: the service
 * confirms it, the id joins `removedIds`, and the loaded list is filtered by those ids on the next
 * render. A reset sends the shown and the removed ids together and calls `onReset` once it
 * succeeds. What plays by itself on opening is decided by two values in the device's settings
 * storage.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { clock } from '#/app/services/clock';
import { useNavigation } from '#/app/services/navigation';
import { settingsStorage } from '#/app/services/storage';
import { useOpening } from '#/app/services/useOpening';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FloatingActionButton } from '#/ui/buttons/FloatingActionButton';
import { HELP_ROOM } from '#/ui/insets';
import { ListIndicator } from '#/ui/ListIndicator';
import { ConfirmModal } from '#/ui/sheets/ConfirmModal';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { removeCode, resetStatistics, type TipsCode, type TipsCompany } from '../requests';
import { isCompanyCode, mayOrderKit, nextHintCount } from '../rules';
import { SwipeCard } from '../SwipeCard';
import { CompanyActionMenu } from './CompanyActionMenu';
import { QrCodeRow } from './QrCodeRow';

/**
 * Holds 'true' once the menu has been shown by itself on this device. Despite its key it is a
 * flag; the count is under `HINTS`.
 */
const VISITED = 'DOVRIN_COUNTER';
/**
 * Holds the number of the last swipe hint as text, from '0' for the first play to '5' for the
 * sixth.
 */
const HINTS = 'DOVRIN_CODE';

/** Whether the swipe hint is to be played now, which then counts. */
async function takeHint(): Promise<boolean> {
  // Nothing kept gives '0', a kept '0' gives '1', and a kept '5' gives undefined because 6 is over
  // the limit.
  const count = nextHintCount(await settingsStorage.read(HINTS));
  // The first count is the text '0', which is truthy, so the first play is stored as well. As a
  // number it would be skipped here and the hint would never use up its plays.
  if (count) await settingsStorage.keep(HINTS, count);
  return count !== undefined;
}

/** One company with its codes. Another company is another panel. */
export function CompanyCodesPanel({
  company,
  loadedCodes,
  onReset,
}: {
  company: TipsCompany;
  /**
   * The list as it was fetched. Codes removed in this panel stay in it and are filtered out below.
   */
  loadedCodes: TipsCode[];
  /**
   * Called after a successful reset; a refused one leaves the panel as it is.
   */
  onReset: () => void;
}) {
  const t = useText();
  const { neutral } = usePalette();
  const { navigate } = useNavigation();
  const [removedIds, setRemovedIds] = useState<TipsCode['id'][]>([]);
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  const [showHint, setShowHint] = useState(false);
  const [isAskingToReset, setIsAskingToReset] = useState(false);
  const [isAskingToRemove, setIsAskingToRemove] = useState(false);
  // Stays set when the dialog closes, because visibility has its own flag. The dialog's `content`
  // reads the name from it.
  const [toRemove, setToRemove] = useState<TipsCode>();
  const companyId = company.id;
  // Derived on each render, so the list, the menu and the starter kit button agree about what is
  // left.
  const codes = loadedCodes.filter(({ id }) => !removedIds.includes(id));

  // The first visit shows the menu for a moment, later ones that rows can be swiped.
  useOpening(() => {
    // Filled only after the storage read has ended, which is why the clean-up reads the array when
    // it runs instead of copying it.
    const timers: (() => void)[] = [];
    void settingsStorage.read(VISITED).then(async (wasHere) => {
      // With no codes the `&&` stops before `takeHint`, so an empty list doesn't use up one of the
      // six plays.
      if (wasHere) return codes.length > 0 && setShowHint(await takeHint());
      // The menu opens after 300 ms and closes at 2,000 ms, both counted from here, so it stays up
      // for about 1.7 seconds.
      timers.push(
        clock.after(300, () => setIsMenuOpen(true)),
        clock.after(2_000, () => setIsMenuOpen(false)),
      );
      // Written after the timers are set, so a slow write doesn't delay the menu.
      await settingsStorage.keep(VISITED, 'true');
    });
    return () => timers.forEach((cancel) => cancel());
  });

  // Removes nothing yet: it notes the code and opens the dialog, whose confirmation runs `remove`.
  const askToRemove = (code: TipsCode) => {
    setToRemove(code);
    setIsAskingToRemove(true);
  };
  const remove = async () => {
    // `removeCode` gives true for status 200 alone, so a row stays when the service refuses. The
    // updater form adds to the newest ids, which keeps two removals that overlap from losing one
    // another.
    if (toRemove && (await removeCode(companyId, toRemove))) setRemovedIds((ids) => [...ids, toRemove.id]);
  };
  // A worker who was removed meanwhile still counts in the balance.
  const reset = async () =>
    (await resetStatistics([...codes.map(({ id }) => id), ...removedIds])) && onReset();

  // The company's own code gets no `onRemove`, so removal is offered for workers' codes alone. The
  // hint is passed to the first row. `mayOrderKit` sees the filtered codes, so removing the last
  // one hides the starter kit button too.
  return (
    <View style={styles.panel}>
      <ScrollView contentContainerStyle={styles.content}>
        {mayOrderKit(company, codes) && (
          <ButtonNext
            inverted
            label={t('get_your_package')}
            onPress={() => navigate('Products', { companyId })}
            style={styles.kit}
          />
        )}
        <Text role="heading" aria-level={2} style={[styles.name, { color: neutral.black }]}>
          {company.name}
        </Text>
        <Balance amount={company.total_balance} />
        <Text style={[styles.list, { color: neutral.darkGray }]}>Lista kodów QR</Text>
        {!codes.length && <ListIndicator show={false} text={t('no_codes')} />}
        {codes.map((code, index) => (
          <SwipeCard
            key={code.id}
            showHint={showHint && index === 0}
            onEdit={() => navigate('EditCode', { companyId, qrData: code })}
            onRemove={isCompanyCode(code) ? undefined : () => askToRemove(code)}
          >
            <QrCodeRow code={code} />
          </SwipeCard>
        ))}
      </ScrollView>
      <FloatingActionButton
        aria-label={t('more__more_options')}
        icon="menu"
        iconSize={20}
        onPress={() => setIsMenuOpen(true)}
      />
      <CompanyActionMenu
        isVisible={isMenuOpen}
        onClose={() => setIsMenuOpen(false)}
        company={company}
        codes={codes}
        onReset={() => setIsAskingToReset(true)}
      />
      <ConfirmModal
        isVisible={isAskingToReset}
        setIsVisible={setIsAskingToReset}
        iconName="questionMark"
        label={t('are_you_sure_you_want_to_reset_data')}
        content={company.name}
        onConfirm={reset}
      />
      <ConfirmModal
        isVisible={isAskingToRemove}
        setIsVisible={setIsAskingToRemove}
        iconName="removeEmployee"
        label={t('are_you_sure_you_want_to_remove_this_worker')}
        content={toRemove?.name}
        onConfirm={remove}
      />
    </View>
  );
}

function Balance({ amount }: { amount: TipsCompany['total_balance'] }) {
  const t = useText();
  const { neutral, background } = usePalette();
  // The captions are positioned absolutely and moved 10 outwards, onto the frame's top and bottom
  // edges. The page's background colour behind them interrupts the dashed line, which would
  // otherwise run through the words.
  const onEdge = [styles.onEdge, { color: neutral.darkGray, backgroundColor: background.main }];
  return (
    <View accessible style={[styles.balance, { borderColor: neutral.gray }]}>
      <Text style={[onEdge, { top: -10 }]}>{t('balance')}</Text>
      <Text style={[font(22, 'semiBold'), { color: neutral.black }]}>{amount}</Text>
      <Text style={[onEdge, { bottom: -10 }]}>PLN</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1 },
  content: { paddingHorizontal: 10, paddingBottom: HELP_ROOM },
  kit: { paddingHorizontal: 30 },
  name: { ...font(18, 'medium'), marginTop: 10, textAlign: 'center' },
  balance: {
    alignSelf: 'center',
    alignItems: 'center',
    minWidth: 170,
    marginVertical: 20,
    paddingHorizontal: 24,
    paddingVertical: 16,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 12,
  },
  onEdge: { ...font(12), position: 'absolute', paddingHorizontal: 8 },
  list: { ...font(14, 'medium'), marginBottom: 8 },
});
