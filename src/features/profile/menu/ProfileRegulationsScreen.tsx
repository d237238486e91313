/*
 * Loads the address of the terms and shows that page under a translated title; the address depends
 * on the login mode.
 */
import { useText } from '#/i18n';
import { EmbeddedPage } from '#/ui/EmbeddedPage';
import { Loaded } from '#/ui/Loaded';
import { loadRegulationsAddress } from './requests';

/** The terms of the app. */
export default function ProfileRegulationsScreen() {
  const t = useText();
  return (
    <Loaded load={loadRegulationsAddress}>
      {(address) => <EmbeddedPage address={address} title={t('regulations')} />}
    </Loaded>
  );
}
