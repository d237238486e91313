/*
 * Lets the user edit the history's filters in a sheet and order a PDF of the same search. The
 * sheet keeps no filters of its own: each field sends a whole new `Filters` object up through
 * `onChange` and is drawn again from the `filters` that come back. Editing alone loads nothing
 * here; the two buttons of the sheet close it and hand the wanted filters to `onConfirm`.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { openResult } from '#/app/services/files';
import { toastText } from '#/app/services/notices';
import { useText } from '#/i18n';
import { LinkButton } from '#/ui/buttons/LinkButton';
import { RoundIconButton } from '#/ui/buttons/RoundIconButton';
import { DateTimeField } from '#/ui/forms/DateTimeField';
import { FormTextInput } from '#/ui/forms/FormTextInput';
import { SelectField } from '#/ui/forms/SelectField';
import { useAmountText } from '#/ui/forms/useAmountText';
import { FilterModal } from '#/ui/sheets/FilterModal';
import { font, usePalette } from '#/ui/theme';
import { orderDocument } from './requests';
import {
  type Choices,
  DIRECTIONS,
  type Filters,
  movedPeriod,
  NO_FILTERS,
  type Period,
  type Search,
  TYPES,
  withPickedDay,
} from './search';

/** The sheet that narrows the history down, and gives what is left as a PDF. */
export function HistoryFilters({
  isVisible,
  setIsVisible,
  filters,
  phrase,
  onChange,
  onConfirm,
}: {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  filters: Filters;
  phrase: string;
  onChange: (filters: Filters) => void;
  onConfirm: (filters: Filters) => void;
}) {
  const t = useText();
  const { primary } = usePalette();
  const amount = useAmountText(filters.operationAmount);
  // The document follows the filters as they stand in the sheet, even those not yet confirmed.
  const { download, isDownloading } = useDownload({ ...filters, phrase });

  // Takes just the fields that differ. The period's fields use it too: they send `dateFrom` and
  // `dateTo`, and the amount, type and direction stay as they were.
  const change = (some: Partial<Filters>) => onChange({ ...filters, ...some });
  // The wanted filters are passed along instead of being read from `filters`, because clearing
  // needs the new values at once. It empties the amount, type and direction but keeps the chosen
  // days, as `NO_FILTERS` has none.
  const confirm = (wanted: Filters) => {
    setIsVisible(false);
    onConfirm(wanted);
  };
  // A label that is a string is a text key and gets translated; an object carries a name that is
  // shown as it is.
  const itemsOf = (choices: Choices) =>
    choices.map(([value, label]) => ({ value, label: typeof label === 'string' ? t(label) : label.name }));

  return (
    <FilterModal
      isVisible={isVisible}
      setIsVisible={setIsVisible}
      onFilterPress={() => confirm(filters)}
      onClearPress={() => confirm({ ...filters, ...NO_FILTERS })}
    >
      <View style={styles.fields}>
        <FormTextInput
          aria-label={t('the_amount_of_the_operation')}
          placeholder={t('the_amount_of_the_operation')}
          keyboardType="decimal-pad"
          maxLength={12}
          value={amount.shown}
          onChangeText={(typed) => change({ operationAmount: amount.read(typed) })}
          onBlur={amount.forgetRest}
        />
        <SelectField
          label={t('transfer_type')}
          items={itemsOf(TYPES)}
          selectedValue={filters.operationType}
          onValueChange={(operationType) => change({ operationType })}
        />
        <SelectField
          label={t('transfer_category')}
          items={itemsOf(DIRECTIONS)}
          selectedValue={filters.operationCategory}
          onValueChange={(operationCategory) => change({ operationCategory })}
        />
        <PeriodFields period={filters} onChange={change} />
        <LinkButton
          label={t('download_transaction_history')}
          icon="download"
          iconColor={primary.main}
          disabled={isDownloading}
          onPress={download}
          labelStyle={font(15)}
          style={styles.download}
        />
      </View>
    </FilterModal>
  );
}

function useDownload(search: Search) {
  const [isDownloading, setIsDownloading] = useState(false);
  // State changes show only after the next render, so a second press before it would still find
  // `isDownloading` false. The ref changes at once and turns that press away; the state is there
  // to disable the button.
  const isUnderWay = useRef(false);
  const download = async () => {
    if (isUnderWay.current) return;
    isUnderWay.current = true;
    setIsDownloading(true);
    toastText('generate_pdf_in_progress', 'long');
    await openResult(() => orderDocument(search));
    isUnderWay.current = false;
    setIsDownloading(false);
  };
  return { download, isDownloading };
}

function PeriodFields({ period, onChange }: { period: Period; onChange: (period: Period) => void }) {
  const t = useText();
  // A day that would put the ends in the wrong order still calls `onChange`, but with the two days
  // as they were.
  const day = (end: keyof Period, label: string) => (
    <DateTimeField
      label={label}
      value={period[end]}
      resultFormat="YYYY-MM-DD"
      onChange={(picked) => onChange(withPickedDay(period, end, picked))}
    />
  );
  // Moves both ends together. Steps can't always be undone, since a short month cuts the day:
  // 2026-03-31 goes back to 2026-02-28, and from there forward to 2026-03-28.
  const step = (months: number, iconName: 'arrowup' | 'arrowdown', label: string) => (
    <RoundIconButton
      aria-label={label}
      iconName={iconName}
      iconSize={24}
      onPress={() => onChange(movedPeriod(period, months))}
    />
  );
  return (
    <View style={styles.period}>
      <View style={styles.days}>
        {day('dateFrom', t('date_from'))}
        {day('dateTo', t('date_to'))}
      </View>
      <View style={styles.steps}>
        {step(1, 'arrowup', t('more__next_month'))}
        {step(-1, 'arrowdown', t('more__previous_month'))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fields: { paddingHorizontal: 15 },
  period: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  days: { flex: 1 },
  steps: { gap: 15, paddingTop: 25 },
  download: { marginTop: 10 },
});
