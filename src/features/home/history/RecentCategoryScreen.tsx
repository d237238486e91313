/*
 * Sums up the period's spending by category and leads from a tile to the operations behind it. The
 * period and the phrase each wait for a pause before they reach the request, so quick edits don't
 * each ask the server.
 */
import { searchedUntil } from '#/app/services/dates';
import { useNavigation } from '#/app/services/navigation';
import { useAfterPause } from '#/app/services/useAfterPause';
import { useText } from '#/i18n';
import { RisingList } from '#/ui/RisingList';
import { useCategoryTexts } from '../categories/categoryTexts';
import { type CategorySummary, summaryKey, useCategorySummaries } from './requests';
import { SpendingCategoryTile } from './SpendingCategoryTile';
import type { Period } from './search';

/** What was spent in the history's period, by categories. */
export function RecentCategoryScreen({ period, phrase }: { period: Period; phrase: string }) {
  const t = useText();
  const texts = useCategoryTexts();
  const { navigate } = useNavigation();
  // The two days are joined into one text so that they go through the pause as a single value and
  // can't arrive one without the other.
  const [dateFrom, lastDay] = useAfterPause(`${period.dateFrom} ${period.dateTo}`).split(' ');
  const dateTo = searchedUntil(lastDay);
  const list = useCategorySummaries({ dateFrom, dateTo }, useAfterPause(phrase));

  // The preview gets the same `dateTo` that this list was asked with. `searchedUntil` has already
  // been applied to it, and `useCategoryEntries` sends it on unchanged.
  const renderRow = ({ category, group, count_operations, sum_amount }: CategorySummary) => (
    <SpendingCategoryTile
      category={category}
      name={group}
      amount={count_operations}
      sum={sum_amount}
      onPress={() =>
        navigate('Recent_CategoryPreview', {
          item: { category, group, dateTo, dateFrom },
          group: texts.group(group),
        })
      }
    />
  );
  return <RisingList list={list} rowKey={summaryKey} renderRow={renderRow} emptyText={t('no_categories')} />;
}
