/*
 * Joins two lists of slides into one pager, with each template in an HTML frame of its own. The
 * current index belongs to the parent, and both the pager and the dots report changes to it. Only
 * the height is kept here, as measured from the box around the pages.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CampaignSlide } from '#/app/services/campaignCheck';
import { openAddress } from '#/app/services/openAddress';
import { HtmlFrame } from '#/platform/frames/HtmlFrame';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Pager } from '#/ui/sliders/Pager';
import { SliderDots } from '#/ui/sliders/Slider';
import { pageAround, wordsOf } from './page';

/** The slides of a promotion and after them those of the campaign. */
export function PromotionSlider({
  data = [],
  promotionData = [],
  padding = 20,
  currentSlide,
  setCurrentSlide,
}: {
  data?: CampaignSlide[];
  promotionData?: CampaignSlide[];
  /**
   * Room on either side of a page. With 0 the corners lose their rounding too.
   */
  padding?: number;
  currentSlide: number;
  setCurrentSlide: (index: number) => void;
}) {
  // Sets the page width and limits the block's height: at 360 with a padding of 20, pages are 320
  // wide and the block at most 576 high.
  const { width } = useFrameSize();
  // Slides have no height until the first layout has been reported.
  const [height, setHeight] = useState(0);
  // This order has to agree with isOnPromotion, which takes every index below the number of
  // promotion slides as the promotion's.
  const slides = [...promotionData, ...data];
  // One slide has no neighbour to turn to, so its frame may take touches and the dots are left
  // out.
  const isAlone = slides.length === 1;
  return (
    <View style={[styles.block, { maxHeight: 1.6 * width }]}>
      <View style={styles.pages} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
        <Pager
          width={width - 2 * padding}
          index={currentSlide}
          onIndex={setCurrentSlide}
          pages={slides.map(({ id, template }) => (
            <View key={id} style={[styles.slide, { height, borderRadius: padding && 16 }]}>
              {/* A frame that takes the finger would leave none to turn the page. */}
              <HtmlFrame
                html={pageAround(template)}
                title={wordsOf(template)}
                isTouchable={isAlone}
                onLink={openAddress}
              />
            </View>
          ))}
        />
      </View>
      {!isAlone && <SliderDots data={slides} activeSlide={currentSlide} onPress={setCurrentSlide} />}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { flex: 1, width: '100%', alignItems: 'center', gap: 12 },
  pages: { flex: 1 },
  // Pages are written for white paper, in both themes.
  slide: { overflow: 'hidden', backgroundColor: 'white' },
});
