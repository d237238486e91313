/*
 * Lists the cashback shops by category, with the notification switch and the recommended shops in
 * the list's header. The phrase acts at two speeds: the category request gets it through
 * `useAfterPause`, while the recommended row goes as soon as there is a phrase. Categories and
 * recommendations are separate paged lists that share one reload.
 */
import { useAfterPause } from '#/app/services/useAfterPause';
import { useText } from '#/i18n';
import { HELP_ROOM } from '#/ui/insets';
import { RefreshList, ReloadButton, useReloadControl } from '#/ui/RefreshList';
import { NotificationSwitch } from './NotificationSwitch';
import { type ShopCategory, useCategories, useRecommended, useShopsOf } from './requests';
import { ShopRow } from './ShopRow';

/**
 * Stands outside the component, so that the list gets the same function at every render.
 */
const renderCategory = (category: ShopCategory) => <CategoryRow category={category} />;

/** The shops, a row for each category. Those that are recommended give way to a search. */
export function CashbackGroupsScreen({ phrase }: { phrase: string }) {
  const t = useText();
  const categories = useCategories(useAfterPause(phrase, 1000));
  const recommended = useRecommended();
  const reload = () => {
    categories.reload();
    recommended.reload();
  };
  // `reload` comes after the spread to replace the categories' own; the list and the button beside
  // the switch thus refresh the recommended shops too.
  const list = { ...categories, reload };
  const control = useReloadControl(list);
  // Where nothing has come, one notice is enough.
  const showsRecommended =
    !phrase && !(recommended.isFailed && categories.isFailed && !recommended.rows.length);
  return (
    <RefreshList
      list={list}
      hasReloadButton={false}
      rowKey={({ category }) => category}
      renderRow={renderCategory}
      header={
        <>
          <NotificationSwitch beside={<ReloadButton {...control} />} />
          {showsRecommended && <ShopRow label={t('cashback__group__recommended')} shops={recommended} />}
        </>
      }
      emptyText={t('no_cashbacks')}
      initialNumToRender={3}
      removeClippedSubviews={false}
      contentContainerStyle={{ paddingBottom: HELP_ROOM }}
    />
  );
}

/**
 * A component rather than a part of `renderCategory`, because `useShopsOf` is a hook: each
 * category's row needs its own paged list with its own state.
 */
function CategoryRow({ category }: { category: ShopCategory }) {
  return <ShopRow label={category.category_name} shops={useShopsOf(category)} />;
}
