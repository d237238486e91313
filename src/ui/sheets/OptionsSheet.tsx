/*
 * Lists actions in a `PickerSheet` and puts off the chosen one until the sheet has gone. A press
 * stores the action through `useChosen` and asks the owner to close; `onHidden` then runs what was
 * stored, or nothing if the sheet was left without a choice.
 */
import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { Glyph, type GlyphName } from '#/ui/artwork/Glyph';
import { PickerSheet } from '#/ui/forms/PickerSheet';
import { useChosen } from '#/ui/layer/useChosen';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

export interface Option {
  /**
   * Also the key of the row, so labels must differ within one sheet.
   */
  label: string;
  icon: GlyphName;
  onPress: () => void;
}

/** What can be done with a row or a list. The chosen thing happens once, when the sheet has gone. */
export function OptionsSheet({
  isVisible,
  onClose,
  options,
}: {
  isVisible: boolean;
  onClose: () => void;
  /** What is false is passed over. */
  options: (Option | false)[];
}) {
  const t = useText();
  const { neutral, primary } = usePalette();
  const { choose, onHidden } = useChosen(isVisible);
  return (
    <PickerSheet isVisible={isVisible} onClose={onClose} onHidden={onHidden} label={t('more__more_options')}>
      <View role="menu">
        {options.map(
          (option) =>
            option && (
              <Press
                key={option.label}
                role="menuitem"
                onPress={() => {
                  // Stored before the owner is asked to close, so it is there when `onHidden`
                  // comes. Another press while the sheet goes replaces it, and only the last one
                  // runs.
                  choose(option.onPress);
                  onClose();
                }}
                style={styles.option}
              >
                <Glyph name={option.icon} size={24} color={primary.main} />
                <Text style={[font(16), styles.label, { color: neutral.darkGray }]}>{option.label}</Text>
              </Press>
            ),
        )}
      </View>
    </PickerSheet>
  );
}

const styles = StyleSheet.create({
  option: { flexDirection: 'row', alignItems: 'center', gap: 15, minHeight: 52, paddingHorizontal: 20 },
  label: { flex: 1 },
});
