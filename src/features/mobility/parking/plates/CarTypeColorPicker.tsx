/*
 * Lets the user pick a car's type and colour from two rows that scroll sideways and snap to their
 * items. The look itself is kept by the caller: each row reports the item that reaches its middle,
 * or is pressed, and onChange gets just the half that changed. The chosen colour also paints the
 * drawings of the cars.
 */
import { type ReactNode, useState } from 'react';
import { Platform, ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { LeftToRight } from '#/ui/language/writing';
import { isMotionReduced } from '#/ui/motion';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Press } from '#/ui/Press';
import { useCarGround } from '../../driving/CarBar';

/** What the ticket operator stores, and what screen readers say. */
const TYPES = { sedan: 'Sedan', suv: 'SUV', sport: 'Sportowy', audi: 'Hatchback' };
/**
 * The keys are both what is stored and what is drawn: a colour here is used directly as a style,
 * as a type above is used as an icon name. The order of the keys is the order on the screen.
 */
const COLORS = {
  red: 'Czerwony',
  '#000000': 'Czarny',
  white: 'Biały',
  '#F2F2F2': 'Srebrny',
  '#0047CC': 'Granatowy',
  '#C2D2F1': 'Błękitny',
  '#00D793': 'Zielony',
  '#FF647C': 'Różowy',
  '#FFCF5C': 'Żółty',
  '#FFA26B': 'Pomarańczowy',
  '#2FBEFB': 'Niebieski',
  '#B3B3FF': 'Fioletowy',
};

/**
 * Both are the first keys of their tables. A row starts at offset 0 and does not scroll to the
 * chosen value by itself, so another first look would be chosen without standing in the middle.
 */
export const FIRST_LOOK = { carType: 'sedan', carColor: 'red' };

type Look = typeof FIRST_LOOK;

export function CarTypeColorPicker({
  carType,
  carColor,
  onChange,
}: Look & { onChange: (change: Partial<Look>) => void }) {
  const backgroundColor = useCarGround();
  return (
    <LeftToRight style={[styles.band, { backgroundColor }]}>
      <Carousel
        label="Samochód"
        names={TYPES}
        width={200}
        chosen={carType}
        onChoose={(type) => onChange({ carType: type })}
        draw={(type) => <SvgIcon name={type} size={200} color={carColor} style={styles.car} />}
      />
      <Carousel
        label="Kolor"
        names={COLORS}
        width={60}
        chosen={carColor}
        onChoose={(color) => onChange({ carColor: color })}
        draw={(color) => <View style={[styles.dot, { backgroundColor: color }]} />}
      />
    </LeftToRight>
  );
}

/**
 * ViewStyle doesn't know the CSS scroll-snap properties, hence the cast. On phones nothing is
 * added, and snapToInterval does the snapping.
 */
const inBrowsers = (style: object) => (Platform.OS === 'web' ? style : {}) as ViewStyle;

/** What stands in the middle is chosen; a press brings it there. */
function Carousel({
  label,
  names,
  width,
  chosen,
  onChoose,
  draw,
}: {
  label: string;
  names: Record<string, string>;
  width: number;
  chosen: string;
  onChoose: (value: string) => void;
  draw: (value: string) => ReactNode;
}) {
  const [row, setRow] = useState<ScrollView | null>(null);
  // Padding on both sides, so that the first and the last item can reach the middle too. In a
  // frame 360 wide with items of 60 it is 150, and item n is in the middle at offset n * 60.
  const room = (useFrameSize().width - width) / 2;
  const values = Object.keys(names);
  return (
    <ScrollView
      ref={setRow}
      horizontal
      role="radiogroup"
      aria-label={label}
      showsHorizontalScrollIndicator={false}
      snapToInterval={width}
      scrollEventThrottle={32}
      onScroll={({ nativeEvent }) => {
        // With items of 60, an offset of 95 gives 1.58, rounded to index 2. Pulling past an end
        // may give an index outside the list, thus undefined, which is ignored. Comparing with the
        // chosen value keeps scroll events over the same item from reporting it again.
        const middle = values[Math.round(nativeEvent.contentOffset.x / width)];
        if (middle && middle !== chosen) onChoose(middle);
      }}
      style={styles.row}
      contentContainerStyle={{ paddingHorizontal: room }}
    >
      {values.map((value, place) => {
        const choose = () => {
          onChoose(value);
          // The offset is the inverse of the division in onScroll, so the scroll ends with the
          // pressed item in the middle.
          row?.scrollTo({ x: place * width, animated: !isMotionReduced() });
        };
        return (
          <Press
            key={value}
            role="radio"
            aria-label={names[value]}
            aria-checked={value === chosen}
            dims={false}
            onPress={choose}
            style={[styles.item, { width }]}
          >
            <View style={value !== chosen && styles.aside}>{draw(value)}</View>
          </Press>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  band: { marginHorizontal: -20, marginBottom: 16, paddingBottom: 12 },
  row: { flexGrow: 0, ...inBrowsers({ scrollSnapType: 'x mandatory' }) },
  item: { alignItems: 'center', overflow: 'hidden', ...inBrowsers({ scrollSnapAlign: 'center' }) },
  aside: { opacity: 0.4, transform: [{ scale: 0.7 }] },
  // The drawings are square, with room above and below the car.
  car: { marginVertical: -30 },
  dot: { width: 50, height: 50, borderRadius: 25, borderWidth: 2, borderColor: '#fff' },
});
