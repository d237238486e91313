/*
 * Lays out a partner's entry page from what the caller passes in: logo, button, consent and
 * optional further content. It keeps no state and doesn't record the consent; whatever the press
 * means is up to onPress.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { type IconName, SvgIcon } from '#/ui/artwork/SvgIcon';
import { replaceHtmlTagAgreement } from '#/ui/blocks/agreementText';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormPage } from '#/ui/forms/FormPage';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** Stands before a partner's site: the button that leads there, and what the user agrees to by pressing it. */
export function PartnerStart({
  logo,
  label,
  onPress,
  consent,
  children,
}: {
  /**
   * Drawn in the palette's dark grey, not in colours of its own.
   */
  logo: IconName;
  label: string;
  /**
   * Runs straight on the press, with no question in between, so the consent has to be readable on
   * the same page.
   */
  onPress: () => void;
  /** HTML with links. */
  consent: string;
  /**
   * Comes below the consent, such as a second way on that the consent doesn't cover.
   */
  children?: ReactNode;
}) {
  const { neutral } = usePalette();
  return (
    <FormPage contentContainerStyle={styles.page}>
      <SvgIcon name={logo} size={160} color={neutral.darkGray} />
      <ButtonNext inverted label={label} onPress={onPress} />
      <Text style={[font(14), styles.consent, { color: neutral.darkGray }]}>
        {replaceHtmlTagAgreement(consent, { ...font(14, 'semiBold'), color: neutral.infoGray })}
      </Text>
      {children}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', justifyContent: 'center' },
  consent: { alignSelf: 'stretch', marginVertical: 16, paddingHorizontal: 20 },
});
