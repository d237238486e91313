import { isValidElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useText } from '#/i18n';
import { plainAgreement, replaceHtmlTagAgreement } from '#/ui/blocks/agreementText';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { CheckBox } from './CheckBox';

/** One consent: its text, which may hold links, and a box to tick. */
export function AgreementRow({
  content = '',
  value = 0,
  onChangeValue,
  required = false,
  style,
}: {
  /** A text, or what `replaceHtmlTagAgreement` makes of one. */
  content?: ReactNode;
  value?: any;
  onChangeValue?: (value: boolean) => void;
  required?: boolean;
  style?: StyleProp<ViewStyle>;
}) {
  const t = useText();
  const { neutral } = usePalette();
  const isRegulation =
    isValidElement<{ regulationContent?: string }>(content) && content.type === RegulationConsent;
  const spoken = isRegulation
    ? content.props.regulationContent || t('regulation_consent').replace(/<[^>]*>/g, '')
    : plainAgreement(content);
  return (
    <View style={[styles.row, style]}>
      <Text
        // A link in it keeps its press to itself.
        onPress={() => onChangeValue?.(!value)}
        style={[font(14), styles.text, { color: neutral.darkGray }]}
      >
        {content}
      </Text>
      <CheckBox
        accessibilityLabel={spoken}
        position="right"
        required={required}
        value={value}
        onChangeValue={onChangeValue}
        style={{ marginTop: -10 }}
      />
    </View>
  );
}

/** "I have read and accept the terms", with a link to them, or the owner's own text. */
export function RegulationConsent({
  regulationContent = '',
  url = '',
}: {
  regulationContent?: string;
  url?: string;
}) {
  const t = useText();
  const { neutral } = usePalette();
  return (
    <Text style={[font(14), { color: neutral.darkGray }]}>
      {regulationContent ||
        replaceHtmlTagAgreement(t('regulation_consent', { regulationUrl: url }), {
          fontFamily: font(14, 'semiBold').fontFamily,
        })}
    </Text>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    width: '100%',
    marginVertical: 5,
  },
  text: { flex: 1, minWidth: 0, lineHeight: 20, paddingEnd: 15, paddingVertical: 2 },
});
