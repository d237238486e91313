/*
 * Lists the user's cashback purchases under the limits that the wallet's configuration holds for
 * that user. The two load independently: the paged events go through `withHeadings`, which marks
 * where a run of one status begins, and the configuration goes through `limitsIn`, which picks the
 * entries named after the user's id. Pulling both anew is one `reload`. Pressing an event hands
 * its fields to the detail screen, which draws them as they are.
 */
import { useMemo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { polishTime } from '#/app/services/dates';
import { sumText } from '#/app/services/money';
import { useNavigation } from '#/app/services/navigation';
import { session } from '#/app/services/session';
import { useText } from '#/i18n';
import { StatRowWithHelp } from '#/ui/blocks/StatRowWithHelp';
import { useCard } from '#/ui/cards/useCard';
import { HELP_ROOM } from '#/ui/insets';
import { useLoaded } from '#/ui/Loaded';
import { Press } from '#/ui/Press';
import { RefreshList } from '#/ui/RefreshList';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font, usePalette } from '#/ui/theme';
import { limitsIn, statusLabel, withHeadings } from './history';
import { type CashbackEvent, eventKey, fetchConfig, useEvents } from './requests';

/**
 * The flag depends on the event before it in the list, so it belongs to a place in the current
 * rows and not to the event itself.
 */
type Entry = CashbackEvent & { isFirstAppearance: boolean };

const renderEvent = (item: Entry) => <CashbackHistoryItem item={item} />;

/** The purchases that shops have reported, under what is left of the user's limit. */
export default function CashbackStatusesScreen() {
  const t = useText();
  const { neutral } = usePalette();
  const events = useEvents();
  // Marks the whole list again whenever the rows change, so a new page that goes on with the last
  // status gets no second heading. The statuses accepted, accepted, waiting put headings on the
  // first and third event. The memo matters because `withHeadings` makes a new object for each
  // event.
  const rows = useMemo(() => withHeadings(events.rows), [events.rows]);
  // What the user has earned meanwhile leaves less of it.
  const config = useLoaded(fetchConfig, { changedBy: 'others' });
  // Until the configuration has come this is an empty list, and the header shows no limits. For
  // user 4, an entry `4_cashback_user_current_limit_amount` with the value 87.50 becomes the row
  // "87.50 PLN"; a value of zero gives no row.
  const limits = limitsIn(config.data ?? [], session.getData()?.user_id);
  const reload = () => {
    events.reload();
    void config.reload();
  };

  // In `list` the order counts: `rows`, `isLoading` and `reload` stand after the spread so that
  // they replace those of `events`.
  return (
    <RefreshList
      list={{ ...events, rows, isLoading: false, reload }}
      rowKey={eventKey}
      renderRow={renderEvent}
      header={
        <View style={styles.limits}>
          {limits.map(({ kind, value }) => (
            <StatRowWithHelp
              key={kind}
              leftCol={t(`cashback__limits__${kind}`)}
              rightCol={`${value} PLN`}
              content={
                <Text style={[font(14), { color: neutral.darkGray }]}>{t(`cashback__info__${kind}`)}</Text>
              }
            />
          ))}
        </View>
      }
      emptyText={t('no_cashbacks')}
      contentContainerStyle={styles.list}
    />
  );
}

/**
 * The heading is drawn by the first event of a run, since the list has no sections. It stands
 * outside the `Press`, so it is neither pressed nor read as part of the event.
 */
function CashbackHistoryItem({ item }: { item: Entry }) {
  const t = useText();
  const { navigate } = useNavigation();
  const { neutral, immutable } = usePalette();
  const card = useCard();
  // The shop may be null or absent, hence `shop?.` below: the label then leaves out the name and
  // the logo's place stays blank.
  const { created_at: date, discount, status, amount, deny_reason, available_discount: shop } = item;
  // A no-break space replaces the first space of the sum, which keeps the parts on either side of
  // it on one line.
  const earned = `${t('money_release')} ${sumText(discount).replace(' ', '\u00a0')}`;
  const time = polishTime(date, 'YYYY.MM.DD HH:mm');
  return (
    <>
      {item.isFirstAppearance && (
        <Text role="heading" aria-level={2} style={[styles.heading, { color: neutral.darkGray }]}>
          {statusLabel(status)}
        </Text>
      )}
      <Press
        aria-label={[shop?.name, earned, time].filter(Boolean).join(', ')}
        onPress={() => navigate('CashbackStatusDetail', { date, discount, status, amount, deny_reason })}
        style={[card, styles.event]}
      >
        <View style={[styles.logo, { backgroundColor: immutable.white }]}>
          {shop?.image_url ? (
            <Image source={{ uri: shop.image_url }} resizeMode="contain" style={{ flex: 1 }} />
          ) : null}
        </View>
        <View style={styles.facts}>
          <Text style={[styles.earned, { color: neutral.darkGray }]}>{earned}</Text>
          <Text style={[font(12), { color: neutral.infoGray }]}>{time}</Text>
        </View>
      </Press>
    </>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 15, paddingBottom: HELP_ROOM },
  limits: { paddingVertical: 5 },
  heading: {
    ...font(18, 'medium'),
    marginVertical: 5,
    paddingVertical: 5,
    borderBottomWidth: 1,
    borderColor: EDGE_COLOR,
  },
  event: { flexDirection: 'row', minHeight: 80, marginVertical: 5, padding: 1, overflow: 'hidden' },
  logo: { width: '33%', padding: 4 },
  earned: { ...font(14, 'medium'), textAlign: 'right' },
  facts: { flex: 1, alignItems: 'flex-end', justifyContent: 'center', paddingHorizontal: 15 },
});
