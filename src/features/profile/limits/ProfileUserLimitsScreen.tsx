/*
 * Loads the daily limit and shows its value, and where it can be measured also a gauge of what is
 * spent and a line on what is left. `usageOf` decides this: when it gives nothing, only the row
 * with the value remains. Editing opens the screen that changes the limit, with the present one
 * handed over as text.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { LabelledCard } from '#/ui/blocks/LabelledCard';
import { HELP_ROOM } from '#/ui/insets';
import { Loaded } from '#/ui/Loaded';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { Gauge } from './Gauge';
import { editableLimit, type UserOperationLimit, usageOf } from './limit';
import { loadDailyLimit } from './requests';

/** What the user wants to spend in a day at most, and how much of it is gone. */
export default function ProfileUserLimitsScreen() {
  return <Loaded load={loadDailyLimit}>{(limit) => <DailyLimit limit={limit} />}</Loaded>;
}

function DailyLimit({ limit }: { limit: UserOperationLimit }) {
  const t = useText();
  const { neutral } = usePalette();
  const { navigate } = useNavigation();
  // These stay the texts the service sent and are shown as such; `usageOf` and `editableLimit` do
  // their own reading of numbers.
  const { limit_amount: amount, current_amount: spent, diff_amount: left } = limit;
  // A limit of "0.00" has no usage, so it gets no gauge, yet its row still says "0.00 PLN" rather
  // than that none is set.
  const usage = usageOf(limit);

  // The type is fixed, as the limit loaded for this screen is the daily one.
  const edit = () =>
    navigate('ProfileUserChangeLimits', {
      screenTitle: t('daily_limit'),
      limit: editableLimit(limit),
      limitType: 'daily',
    });

  const text = { color: neutral.darkGray };
  // Where the service sends nothing as spent, 0.00 is shown, in step with `usageOf`, which counts
  // that as zero. Where it sends no rest, the whole limit is named instead. Once the limit is used
  // up, the line on the rest gives way to a notice.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <LabelledCard label={t('daily_limit')} editable onEditPress={edit} style={styles.card}>
        <InfoRow leftCol={t('limit_value')} rightCol={amount ? `${amount} PLN` : t('limit_not_set')} />
        {usage && (
          <>
            <Gauge {...usage}>
              <Text numberOfLines={1} adjustsFontSizeToFit style={[font(22, 'semiBold'), text]}>
                {spent || '0.00'} PLN
              </Text>
              <Text style={[font(14), text]}>{t('spent')}</Text>
            </Gauge>
            <Text style={[styles.rest, text]}>
              {usage.level === 'usedUp'
                ? t('daily_limit_exceed_info')
                : `${t('amount_left_to_spent')} ${left || amount} PLN.`}
            </Text>
          </>
        )}
      </LabelledCard>
    </ScrollView>
  );
}

/**
 * The left text takes the free room and wraps when long, so the value keeps its full width.
 */
function InfoRow({ leftCol, rightCol }: { leftCol: string; rightCol: string }) {
  const { neutral } = usePalette();
  const text = [font(14), { color: neutral.darkGray }];
  return (
    <View style={styles.row}>
      <Text style={[text, { flex: 1 }]}>{leftCol}</Text>
      <Text style={text}>{rightCol}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { padding: 20, paddingBottom: HELP_ROOM },
  card: { marginBottom: 20 },
  row: { flexDirection: 'row', gap: 10, marginVertical: 10 },
  rest: { ...font(14), marginVertical: 10, textAlign: 'center' },
});
