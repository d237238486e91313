/*
 * Shows a search field with optional buttons for going back, the location and the filters. Typing
 * and the clearing cross take the same path: the text is stored here and then reported to the
 * owner. What is shown is the owner's value if there is one, else the stored text, and the caret
 * hook stands between that text and the field.
 */
import { useRef, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { back } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { Glyph, type GlyphName } from '#/ui/artwork/Glyph';
import { usePulse } from '#/ui/buttons/usePulse';
import { TextInput } from '#/ui/forms/TextInput';
import { Press } from '#/ui/Press';
import { font, NO_OUTLINE, usePalette } from '#/ui/theme';
import { focusRing, PLACEHOLDER } from './Field';
import { useCaret } from './useCaret';

/** The search bar above a list. It reports every change of its text; the owner filters. */
export function SearchHeader({
  filterList,
  placeholder = '',
  style,
  backButton = false,
  filterButton,
  onFilterPress,
  filterActiveBadge,
  locationButton,
  onLocationPress,
  onFocus,
  value,
  copilot,
}: {
  /**
   * Called with the full text on each change, without delay, and with an empty text when the cross
   * is pressed.
   */
  filterList?: (text: string) => void;
  /**
   * Also the field's name for screen readers; when it is empty, the translated word for search
   * takes its place.
   */
  placeholder?: string;
  style?: StyleProp<ViewStyle>;
  /**
   * The button goes back through the app's navigation by itself; the owner gets no call.
   */
  backButton?: boolean;
  filterButton?: boolean;
  onFilterPress?: () => void;
  /** A pulsing dot: filters are set. */
  filterActiveBadge?: boolean;
  locationButton?: boolean;
  onLocationPress?: () => void;
  onFocus?: () => void;
  /** When given, it is shown in place of what was typed. */
  value?: string | null;
  /** The properties of a step of the walkthrough. */
  copilot?: object;
}) {
  const t = useText();
  const { neutral, primary, other } = usePalette();
  // Only draws the ring around the box. It is separate from the owner's onFocus, which is told of
  // the focus but not of its loss.
  const [isFocused, setIsFocused] = useState(false);
  const [typed, setTyped] = useState('');
  const field = useRef<TextInput>(null);
  // Null and undefined both fall back to the typed text, but an empty text from the owner is shown
  // as an empty field. The cross further down follows the same choice, so it appears only when the
  // field shows something.
  const shown = useCaret(field, value ?? typed);
  const change = (text: string) => {
    // Stored even while the owner gives a value. In that case the field follows only when the
    // owner passes the new text back, and the stored text shows again once the value becomes null.
    setTyped(text);
    filterList?.(text);
  };
  return (
    <View {...copilot} style={[styles.row, style]}>
      {backButton && <RoundButton name="arrowleft" label={t('back')} onPress={back} />}
      <View
        style={[
          styles.box,
          { backgroundColor: neutral.light },
          isFocused && { boxShadow: focusRing(primary.main) },
        ]}
      >
        <Glyph name="search1" size={20} color={primary.secondary} />
        <TextInput
          aria-label={placeholder || t('search')}
          ref={field}
          value={shown.value}
          onChange={shown.onChange}
          onChangeText={change}
          onFocus={() => {
            setIsFocused(true);
            onFocus?.();
          }}
          onBlur={() => setIsFocused(false)}
          placeholder={placeholder}
          placeholderTextColor={PLACEHOLDER}
          returnKeyType="search"
          autoCorrect={false}
          style={[font(16), styles.input, NO_OUTLINE, { color: neutral.darkGray }]}
        />
        {!!(value ?? typed) && (
          <Press aria-label={t('more__clear')} onPress={() => change('')} style={styles.sign}>
            <Glyph name="times" size={18} color={other.pink} />
          </Press>
        )}
        {locationButton && (
          <Press aria-label={t('more__near_me')} onPress={onLocationPress} style={styles.sign}>
            <Glyph name="gps-fixed" size={18} color={primary.main} />
          </Press>
        )}
      </View>
      {filterButton && (
        <View>
          <RoundButton
            name="filter-list"
            label={filterActiveBadge ? t('more__filters_set') : t('more__filters')}
            onPress={onFilterPress}
          />
          {filterActiveBadge && <PulsingDot color={other.pink} />}
        </View>
      )}
    </View>
  );
}

/**
 * The press handler is wrapped so that the owner's function gets no event as an argument, and a
 * button without one does nothing.
 */
function RoundButton({ name, label, onPress }: { name: GlyphName; label: string; onPress?: () => void }) {
  const { neutral, primary } = usePalette();
  return (
    <Press
      aria-label={label}
      onPress={() => onPress?.()}
      style={[styles.round, { backgroundColor: neutral.light }]}
    >
      <Glyph name={name} size={25} color={primary.main} />
    </Press>
  );
}

/**
 * A component of its own, so the pulse exists only while the badge is shown. It lies over the
 * corner of the filter button and lets presses through to it.
 */
function PulsingDot({ color }: { color: string }) {
  const pulse = usePulse(1.25);
  return <Animated.View pointerEvents="none" style={[styles.dot, { backgroundColor: color }, pulse]} />;
}

/**
 * The input's minWidth of 0 lets it shrink within the row, which browsers would otherwise refuse,
 * so the signs behind it keep their 40 points.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
    width: '100%',
    padding: 10,
  },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    paddingStart: 20,
    paddingEnd: 6,
    borderRadius: 25,
    overflow: 'hidden',
  },
  input: { flex: 1, minWidth: 0, height: '100%', marginStart: 12, paddingVertical: 0 },
  sign: { width: 40, height: 44, alignItems: 'center', justifyContent: 'center' },
  round: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  dot: { position: 'absolute', top: 0, start: 0, width: 12, height: 12, borderRadius: 6 },
});
