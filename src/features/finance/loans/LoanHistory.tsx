/*
 * Lists the user's loan applications and opens the screen that belongs to the lender of the one
 * pressed. useApplications supplies flat entries, which are regrouped on their way to a row. That
 * regrouped shape is also what the detail screens receive, so a change to it reaches beyond this
 * list.
 */
import { StyleSheet, View } from 'react-native';
import { polishTime } from '#/app/services/dates';
import { sumText } from '#/app/services/money';
import { navigate } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { useCard } from '#/ui/cards/useCard';
import { HELP_ROOM } from '#/ui/insets';
import { Press } from '#/ui/Press';
import { RefreshList } from '#/ui/RefreshList';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { LetterBadge } from './LetterBadge';
import { applicationKey, type ListedApplication, type LoanHistoryItem, useApplications } from './requests';

/**
 * Takes operationType out and nests the rest: { provider: 'netcredit', operationType:
 * 'moneyRelease' } becomes { item: { provider: 'netcredit' }, operationType: 'moneyRelease' }.
 * Being outside the component, it stays the same function between renders.
 */
const renderRow = ({ operationType, ...item }: ListedApplication) => (
  <LoanHistoryRow item={{ item, operationType }} />
);

/** The user's applications to all lenders. */
export function LoanHistory() {
  const t = useText();
  const list = useApplications();
  return (
    <RefreshList
      list={list}
      rowKey={applicationKey}
      renderRow={renderRow}
      emptyText={t('no_loan_requests')}
      contentContainerStyle={styles.list}
    />
  );
}

/**
 * The harvix screen gets no data, as it loads the loan itself. A lender not named here, or a
 * missing one, ends up at the Aasa details.
 */
function openApplication(data: LoanHistoryItem): void {
  if (data.item.provider === 'harvix') navigate('HarvixLoan');
  else if (data.item.provider === 'netcredit') navigate('NetCreditLoanHistoryDetails', { data });
  else navigate('AasaLoanHistoryDetails', { data });
}

function LoanHistoryRow({ item: data }: { item: LoanHistoryItem }) {
  const { neutral } = usePalette();
  const { external_status_label, created_at, amount } = data.item;
  // With an empty text in place of a missing provider, the calls to charAt and slice still work
  // and the name stays blank. "netcredit" is shown as "Netcredit" with the letter N, unless the
  // operation is a moneyRelease, which gets "!".
  const provider = data.item.provider ?? '';
  // useCard is a hook called within the markup, so no early return may be put before this line.
  return (
    <Press onPress={() => openApplication(data)} style={[useCard(), styles.row]}>
      <LetterBadge letter={data.operationType === 'moneyRelease' ? '!' : provider.charAt(0)} />
      <View style={styles.middle}>
        <Text numberOfLines={1} style={[font(15, 'medium'), { color: neutral.darkGray }]}>
          {provider.charAt(0).toUpperCase() + provider.slice(1)}
        </Text>
        <Text numberOfLines={2} style={[font(11), { color: neutral.infoGray }]}>
          {external_status_label}
        </Text>
      </View>
      <View style={styles.end}>
        <Text style={[font(12), { color: neutral.infoGray }]}>{polishTime(created_at, 'DD.MM.YYYY')}</Text>
        <Text style={[font(14, 'semiBold'), { color: neutral.darkGray }]}>{sumText(amount)}</Text>
      </View>
    </Press>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 20, paddingTop: 10, paddingBottom: HELP_ROOM },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 70,
    marginBottom: 10,
    paddingHorizontal: 15,
  },
  middle: { flex: 1 },
  end: { alignItems: 'flex-end' },
});
