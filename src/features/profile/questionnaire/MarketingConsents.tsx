/*
 * Loads the current direct marketing consents and saves the list whenever the user changes one. A
 * change shows on the screen at once, then goes to the server, and is taken back if saving doesn't
 * end in 'done'. A ref lets only one save run at a time, so the list to fall back on stays clear.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Agreement, agreementText, checkAgreements, setAgreements } from '#/features/onboarding';
import { useText } from '#/i18n';
import { replaceHtmlTagAgreement } from '#/ui/blocks/agreementText';
import { AgreementRow } from '#/ui/forms/AgreementRow';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

const SCOPE = { origin: 'wallet_v2' } as const;

async function loadConsents(): Promise<Agreement[] | undefined> {
  const consents = await checkAgreements({ ...SCOPE, getOnlyCurrent: 1, name: 'directMarketing' });
  return consents?.map((consent) => {
    const { group, name, required, type, uuid, value } = consent;
    return { description: agreementText(consent), group, name, required, type, uuid, value };
  });
}

/** Saved at once, whatever becomes of the questionnaire. Nothing is shown when they can't be had. */
export function MarketingConsents() {
  const t = useText();
  const { neutral } = usePalette();
  const [consents, setConsents] = useState<Agreement[]>();
  // A ref, not state, because it must take effect at once: a second press can come before the next
  // render.
  const isSaving = useRef(false);
  useEffect(() => void loadConsents().then(setConsents), []);
  // Covers both the time of loading and a failed or empty answer. It has to stay below the hooks,
  // which must run in the same order on every render.
  if (!consents?.length) return null;

  const choose = async (chosen: Agreement, isGiven: boolean) => {
    if (isSaving.current) return;
    isSaving.current = true;
    // The whole list is sent, not just the changed consent: with values 0, 0, 1, ticking the first
    // sends 1, 0, 1. `consents` keeps the state from before the press, which serves for going
    // back.
    const wanted = consents.map((one) => (one === chosen ? { ...one, value: isGiven ? 1 : 0 } : one));
    setConsents(wanted);
    const end = await setAgreements(wanted, SCOPE);
    // Any end but 'done' first restores the earlier list. For 'unknown' the server is then asked
    // what it holds, and the earlier list remains if that fails too.
    if (end !== 'done') setConsents(consents);
    // An answer that was lost may have been a yes.
    if (end === 'unknown') setConsents((await loadConsents()) ?? consents);
    // Released only after a possible reload, so that a late answer can't overwrite a newer choice.
    isSaving.current = false;
  };

  return (
    <View>
      <Text
        role="heading"
        aria-level={3}
        style={[styles.heading, { color: neutral.darkGray, borderColor: neutral.lightGray }]}
      >
        {t('marketing_consents')}
      </Text>
      {consents.map((consent) => (
        <AgreementRow
          key={consent.uuid}
          content={replaceHtmlTagAgreement(agreementText(consent))}
          value={Number(consent.value)}
          required={!!Number(consent.required)}
          onChangeValue={(isGiven) => void choose(consent, isGiven)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: {
    ...font(18, 'semiBold'),
    marginVertical: 10,
    paddingVertical: 10,
    borderBottomWidth: 1,
    textAlign: 'center',
  },
});
