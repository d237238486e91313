/*
 * Shows one cashback shop with the steps that earn the money back and, at the foot, the ways into
 * the shop. The foot depends first on the shop's status: anything but `active`, an absent status
 * included, gives a disabled button and registers no visit. For an active shop a visit is
 * registered on mounting, and the answer moves the foot from loading to the two link buttons, to a
 * retry, or to the same disabled button.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { share } from '#/app/services/files';
import { useNavigation } from '#/app/services/navigation';
import { toastText } from '#/app/services/notices';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { ImageHeader } from '#/ui/cards/ImageHeader';
import { PointsBox } from '#/ui/cards/PointsBox';
import { FIXED_FOOT } from '#/ui/insets';
import { font } from '#/ui/theme';
import { type CashbackShop, registerClick, shareText } from './requests';

const STEPS = ['1', '2', '3'] as const;

/** A shop, how its cashback is earned, and the way in. A notification may tell only part of the shop. */
export default function CashbackDetailScreen({
  item,
  uuid,
}: {
  item: Partial<CashbackShop>;
  uuid: string | number;
}) {
  const t = useText();
  // Either line may be missing: the description can be null or absent, and `shareText` gives an
  // empty text without a usable discount. The filter below drops both cases, so the header gets
  // only lines with something to read.
  const lines = [item.description, shareText(item)];
  return (
    <>
      <ScrollView tabIndex={0} contentContainerStyle={styles.page}>
        <ImageHeader
          imageUrl={item.image_url}
          label={item.name}
          descriptionData={lines.filter((line): line is string => Boolean(line))}
        />
        {STEPS.map((step) => (
          <PointsBox
            key={step}
            point={step}
            label={t(`cashback__point_info_step__0${step}_2`)}
            style={styles.step}
          />
        ))}
        <PointsBox label={t('cashback__point_info__general')} style={styles.step} />
      </ScrollView>
      <View style={[FIXED_FOOT, styles.foot]}>
        {item.status === 'active' ? <WaysIn uuid={uuid} /> : <Inactive />}
      </View>
    </>
  );
}

function Inactive() {
  const t = useText();
  return <ButtonNext disabled label={t('cashback__shop_inactive')} textStyle={font(14, 'semiBold')} />;
}

type Visit = { state: 'asking' | 'failed' | 'declined' } | { state: 'open'; link: string };

/** Both ways need the user's own link, which is asked for anew at every visit. */
function WaysIn({ uuid }: { uuid: string | number }) {
  const t = useText();
  const { navigate } = useNavigation();
  const [visit, setVisit] = useState<Visit>({ state: 'asking' });
  const isLoading = visit.state === 'asking';

  useEffect(() => {
    // The effect runs again when an answer turns `isLoading` to false, and without this guard that
    // run would register a second visit. A retry sets `asking` once more, which turns `isLoading`
    // to true and so starts the request anew.
    if (!isLoading) return;
    let isWanted = true;
    void registerClick(uuid).then((link) => {
      // An answer that comes after unmounting, or for a `uuid` that has since changed, is dropped:
      // no toast and no change of state.
      if (!isWanted) return;
      if (link === undefined) toastText('the_service_is_temporarily_unavailable');
      // No answer (`undefined`) may be tried again, so it becomes `failed`; null or an empty link
      // is the shop's refusal and ends in `declined`, which offers no retry.
      setVisit(link ? { state: 'open', link } : { state: link === undefined ? 'failed' : 'declined' });
    });
    return () => {
      isWanted = false;
    };
  }, [uuid, isLoading]);

  if (visit.state === 'declined') return <Inactive />;
  if (visit.state === 'failed')
    return <ButtonNext inverted label={t('retry')} onPress={() => setVisit({ state: 'asking' })} />;
  // Only `open` carries a link. The other state that gets this far is `asking`, in which both
  // buttons are marked as loading.
  const url = visit.state === 'open' ? visit.link : '';
  return (
    <>
      <ButtonNext
        label={t('share')}
        isLoading={isLoading}
        onPress={() => void share(url, 'Cashback')}
        isHalf
      />
      <ButtonNext
        inverted
        label={t('shop')}
        isLoading={isLoading}
        onPress={() => navigate('CashbackWebViewShop', { url })}
        isHalf
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 20, paddingBottom: 10 },
  step: { marginTop: 28 },
  foot: { flexDirection: 'row', gap: 10 },
});
