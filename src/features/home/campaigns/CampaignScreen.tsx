/*
 * Shows a promotion's slides followed by the campaign's, and then makes way for the feature
 * itself. The promotion is kept in state, so it can be dropped while the campaign stays; the slide
 * index is shared by the slider, the link and the decision about what a press on the link puts
 * away. The same slides and link appear either in a page with a button or in a layer that fills
 * the screen and has a cross.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CampaignSlide } from '#/app/services/campaignCheck';
import { useNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { LinkButton } from '#/ui/buttons/LinkButton';
import { useInsets } from '#/ui/insets';
import { Floating } from '#/ui/layer/Floating';
import { Press } from '#/ui/Press';
import { usePalette } from '#/ui/theme';
import { PromotionSlider } from './PromotionSlider';
import { hasPutAwayLink, isOnPromotion, type Promotion } from './putAwayLink';

interface Props {
  listData?: CampaignSlide[];
  /** Slides that come first and are put away separately. */
  promotionData?: Promotion;
  /**
   * Matters only after a promotion: a campaign standing alone keeps its link even when it comes
   * once.
   */
  showOnce?: boolean;
  fullScreen?: boolean;
  buttonLabel?: string;
  /** Opens the feature. */
  action?: () => void;
  dontShowAgain?: () => void;
}

/** What the operator tells about a feature before it opens. */
export default function CampaignScreen({
  listData = [],
  promotionData,
  showOnce = false,
  fullScreen,
  buttonLabel = '',
  action,
  dontShowAgain,
}: Props) {
  const t = useText();
  const insets = useInsets();
  const { background, other } = usePalette();
  const navigation = useNavigation();
  // The parameter gives only the first value; from then on the state decides, and undefined means
  // put away.
  const [promotion, setPromotion] = useState(promotionData);
  const [index, setIndex] = useState(0);

  // The feature takes this screen's place: the way back from there leads past it.
  const goOn = () => {
    // Must come before the action: the other way round, going back would close the feature just
    // opened.
    navigation.goBack();
    action?.();
  };
  const putAway = () => {
    // With two promotion slides and three of the campaign, a press at index 1 drops the first two
    // and stays here, while a press at index 2 puts the campaign away and goes on.
    if (!isOnPromotion({ promotion, index })) {
      dontShowAgain?.();
      return goOn();
    }
    promotion?.dontShowAgain?.();
    // A promotion without a campaign behind it leaves nothing to show.
    if (listData.length === 0) return goOn();
    setPromotion(undefined);
    // The remaining slides are counted anew; an old index of 1 would skip the campaign's first
    // slide.
    setIndex(0);
  };

  const slides = (padding: number) => (
    <PromotionSlider
      data={listData}
      promotionData={promotion?.listData}
      padding={padding}
      currentSlide={index}
      setCurrentSlide={setIndex}
    />
  );
  const link = (
    <View style={styles.link}>
      {hasPutAwayLink({ promotion, listData, showOnce, index }) && (
        <LinkButton label={t('dont_show_again')} labelStyle={{ fontSize: 14 }} onPress={putAway} />
      )}
    </View>
  );

  if (!fullScreen) {
    return (
      <View style={[styles.page, { paddingTop: 10 + insets.top }]}>
        {slides(20)}
        <View style={styles.buttons}>
          <ButtonNext inverted label={buttonLabel} onPress={goOn} />
          {link}
        </View>
      </View>
    );
  }
  // A close request from the layer only goes back, whereas the cross also runs the action. The
  // button and its label don't appear in this form.
  return (
    <Floating isVisible place="fill" label={t('help__campaign')} onRequestClose={navigation.goBack}>
      <View
        style={[
          styles.page,
          { backgroundColor: background.main, paddingTop: insets.top, paddingBottom: 10 + insets.bottom },
        ]}
      >
        <Press aria-label={t('close')} onPress={goOn} style={styles.close}>
          <Glyph name="times" size={25} color={other.pink} />
        </Press>
        {slides(0)}
        {link}
      </View>
    </Floating>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'space-between' },
  buttons: { paddingHorizontal: 20, paddingTop: 8 },
  // Keeps its height without the link, so that the button stands still from slide to slide.
  link: { height: 44, marginBottom: 4 },
  close: { alignSelf: 'flex-end', width: 50, height: 50, alignItems: 'center', justifyContent: 'center' },
});
