/*
 * Lists companies as a horizontal row of chips that act as radio buttons. The selection belongs to
 * the parent: a press reports an id, and the parent answers with a new selected company. The
 * active chip reports its place on layout, and the strip scrolls there without animation.
 */
import { useRef } from 'react';
import { type LayoutChangeEvent, ScrollView, StyleSheet, View } from 'react-native';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { LeftToRight } from '#/ui/language/writing';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import type { TipsCompany } from '../requests';

/** The partner's companies in a row, which opens at the selected one. */
export function CompanyChips({
  companies,
  selected,
  onSelect,
}: {
  companies: TipsCompany[];
  /**
   * Has to be the very object from companies, not a copy, because the active chip is found by
   * identity.
   */
  selected: TipsCompany;
  onSelect: (id: number) => void;
}) {
  const { primary, neutral } = usePalette();
  const strip = useRef<ScrollView>(null);
  // Stops 50 short of the chip so that part of its neighbour stays visible. A chip at 200 scrolls
  // to 150; the first, at 10, would give -40 and is held at 0.
  const reveal = ({ nativeEvent }: LayoutChangeEvent) =>
    strip.current?.scrollTo({ x: Math.max(0, nativeEvent.layout.x - 50), animated: false });
  return (
    <LeftToRight>
      <ScrollView ref={strip} horizontal showsHorizontalScrollIndicator={false} style={styles.strip}>
        <View role="radiogroup" style={styles.chips}>
          {companies.map((company) => {
            const isActive = company === selected;
            // The active background appends 22 to the main colour as its alpha, about 13 percent,
            // so that colour has to be a six-digit hex value.
            const color = isActive ? neutral.black : neutral.darkGray;
            return (
              <Press
                key={company.id}
                role="radio"
                aria-checked={isActive}
                onLayout={isActive ? reveal : undefined}
                onPress={() => onSelect(company.id)}
                style={[
                  styles.chip,
                  { borderColor: neutral.lightGray },
                  isActive && { borderColor: primary.main, backgroundColor: `${primary.main}22` },
                ]}
              >
                <SvgIcon name="company" size={20} color={color} />
                <Text style={[font(14), { color }]}>{company.name}</Text>
              </Press>
            );
          })}
        </View>
      </ScrollView>
    </LeftToRight>
  );
}

/**
 * A ScrollView grows and shrinks by default; both are turned off so the strip keeps the height of
 * its chips.
 */
const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0 },
  chips: { flexDirection: 'row', gap: 10, padding: 10 },
  chip: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 10,
  },
});
