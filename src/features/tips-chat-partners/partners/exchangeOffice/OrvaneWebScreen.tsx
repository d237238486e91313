/*
 * Opens the partner's site with a token for the user and has orders found there paid from the
 * wallet. The configured address is cleaned and checked first; without a usable one NoAddress is
 * shown. The web view reports its addresses to watch, which opens the confirmation screen for a
 * waiting order. After payment paidAt is set, and the view starts afresh at the checkout's
 * address.
 */
import { useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import { webAddress } from '#/app/services/openAddress';
import { useText } from '#/i18n';
import { EmbeddedPage } from '#/ui/EmbeddedPage';
import { Loaded } from '#/ui/Loaded';
import { ConfirmModal } from '#/ui/sheets/ConfirmModal';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { WithConfig } from '../../WithConfig';
import { NoAddress } from '../NoAddress';
import { siteAddress } from './checkout';
import { requestToken } from './requests';
import { useCheckout } from './useCheckout';

const DESKTOP =
  'Mozilla/5.0 (Windows NT 10.0; Win64; x64) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/99.0.4844.51 Safari/537.36';

/** The exchange office's own site, whose orders are paid from the wallet. */
export default function OrvaneWebScreen() {
  return (
    <WithConfig name="orvaneConfig">
      {({ url, mode }) => {
        // The blank must go before the check, and the same cleaned address later serves as the
        // origin that orders are compared with.
        const site = siteAddress(url);
        return webAddress(site) ? <ExchangeOffice site={site} isTest={mode === 'dev'} /> : <NoAddress />;
      }}
    </WithConfig>
  );
}

function ExchangeOffice({ site, isTest }: { site: string; isTest: boolean }) {
  const t = useText();
  const { amount } = usePalette();
  // Shared by two failures: a refused token and an order with invalid data.
  const [hasError, setHasError] = useState(false);
  // Kept the same between renders, so that a new render, such as the one after an error, doesn't
  // hand Loaded a different function.
  const loadToken = useCallback(() => requestToken(() => setHasError(true)), []);
  // The address in paidAt still says that the order is waiting. It isn't offered for payment
  // again, since watch ignores addresses once a payment has gone through.
  const { watch, paidAt } = useCheckout(site, isTest, () => setHasError(true));
  return (
    <>
      {isTest && <Text style={[styles.banner, { color: amount.out }]}>WERSJA TESTOWA</Text>}
      <Loaded once load={loadToken}>
        {(token) => (
          <EmbeddedPage
            // A web view doesn't load the address again at which it stands.
            key={paidAt}
            address={paidAt ?? `${site}?token=${token}`}
            title={t('exchange_office')}
            userAgent={DESKTOP}
            onAddress={watch}
          />
        )}
      </Loaded>
      <ConfirmModal
        isVisible={hasError}
        setIsVisible={setHasError}
        label={t('error_occured')}
        content={t('data_processing_error')}
        onConfirmLabel="OK"
        hideCancelButton
      />
    </>
  );
}

const styles = StyleSheet.create({ banner: { ...font(16, 'semiBold'), textAlign: 'center' } });
