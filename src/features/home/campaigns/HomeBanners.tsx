import { memo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { type Banner, idsOf, useBanners } from '#/app/services/campaignCheck';
import { navigate, useFocus } from '#/app/services/navigation';
import { ACTION_NAMES, recordAction } from '#/app/services/userActions';
import { HtmlFrame } from '#/platform/frames/HtmlFrame';
import { useReducedMotion } from '#/ui/motion';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Press } from '#/ui/Press';
import { Slider } from '#/ui/sliders/Slider';
import { destinationOf } from './destination';
import { pageAround, wordsOf } from './page';

/**
 * The operator's banners, as wide as the screen. Those that arrive while the user looks at the screen wait for
 * the next visit: nothing may move below their finger.
 */
export const HomeBanners = memo(function HomeBanners() {
  const latest = useBanners();
  const [seen, setSeen] = useState(latest);
  useFocus(() => setSeen(latest));
  // Those that only come in another language move nothing.
  const banners = idsOf(latest) === idsOf(seen) ? latest : seen;
  const isStill = useReducedMotion();
  if (banners.length === 0) return null;
  return (
    <Slider
      autoPlay
      sliderPadding={10}
      sliderDotsPosition={isStill && 'bottom'}
      data={banners.map((item) => ({ content: <CampaignBanner item={item} /> }))}
      style={styles.strip}
    />
  );
});

function CampaignBanner({ item }: { item: Banner }) {
  const { width } = useFrameSize();
  const { id, template, navigate_view, navigate_url } = item;
  const destination = destinationOf(item);
  return (
    <Press
      aria-label={wordsOf(template)}
      disabled={!destination}
      onPress={() => {
        recordAction(ACTION_NAMES.HOME_CAMPAIGN, 'BannerClick', { id, navigate_view, navigate_url });
        navigate(...destination!);
      }}
      style={[styles.banner, { height: 0.3 * width }]}
    >
      <HtmlFrame html={pageAround(template)} />
    </Press>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  banner: { borderRadius: 16, overflow: 'hidden' },
});
