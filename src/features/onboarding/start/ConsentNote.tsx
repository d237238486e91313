/*
 * Shows the consent text in small centred print, with the addresses of the two documents filled
 * into the translation and its tags replaced by replaceHtmlTagAgreement.
 */
import { type StyleProp, type TextStyle } from 'react-native';
import { Documents } from '#/app/services/appConfig';
import { useText } from '#/i18n';
import { replaceHtmlTagAgreement } from '#/ui/blocks/agreementText';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** What somebody accepts by logging in, with the links to it. */
export function ConsentNote({ style }: { style?: StyleProp<TextStyle> }) {
  const t = useText();
  const { neutral } = usePalette();
  const text = t('introduce__agreement__required', {
    regulationUrl: Documents.RULLE_APP,
    processingData: Documents.PRIVACY_POLICY_APP,
  });
  // The caller's style stands last in the array, so it wins over the size, the centring and the
  // colour set here.
  return (
    <Text style={[font(13), { textAlign: 'center', color: neutral.infoGray }, style]}>
      {replaceHtmlTagAgreement(text, font(13, 'semiBold'))}
    </Text>
  );
}
