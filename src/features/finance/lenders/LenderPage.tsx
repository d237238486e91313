import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useScreenProps } from '#/app/services/screenProps';
import { ButtonNext, type ButtonNextProps } from '#/ui/buttons/ButtonNext';
import { FormPage } from '#/ui/forms/FormPage';
import { FIXED_FOOT, useInsets } from '#/ui/insets';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import type { Provider } from './requests';

/** The mode that is set for this user holds over that for everybody. */
export const useIsTestMode = (provider: Provider): boolean =>
  useScreenProps(({ aasaConfig, netCreditConfig }) =>
    provider === 'aasa'
      ? aasaConfig?.aasaUserMode || aasaConfig?.aasaMode
      : netCreditConfig?.netCreditUserMode || netCreditConfig?.netCreditMode,
  ) === 'dev';

/** Every screen of an application: it begins with a warning while the lender only tests. */
export function LenderPage({ provider, children }: { provider: Provider; children: ReactNode }) {
  const { amount } = usePalette();
  const { top } = useInsets();
  const isTest = useIsTestMode(provider);
  return (
    <View style={[styles.fill, { paddingTop: top }]}>
      {isTest && <Text style={[styles.banner, { color: amount.out }]}>WERSJA TESTOWA</Text>}
      <View style={styles.fill}>{children}</View>
    </View>
  );
}

/** What scrolls, above the one button that leads on. */
export function WithButton({ children, ...button }: ButtonNextProps & { children: ReactNode }) {
  return (
    <>
      <FormPage tabIndex={0} contentContainerStyle={styles.content}>
        {children}
      </FormPage>
      <View style={FIXED_FOOT}>
        <ButtonNext inverted {...button} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  banner: { ...font(16, 'semiBold'), paddingVertical: 6, textAlign: 'center' },
  content: { paddingTop: 5, paddingBottom: 20 },
});
