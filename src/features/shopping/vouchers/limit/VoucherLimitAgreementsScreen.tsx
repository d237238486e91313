/*
 * Collects the consents for an instalment purchase and passes them on to the summary. The offer's
 * agreements are copied into local state, all unticked, and the way on opens once each required
 * one is ticked. The summary gets the shop data, the limit data and the consents merged into one
 * object; the consents come last, so they replace the original `agreements`.
 */
import { useState } from 'react';
import { navigate } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { replaceHtmlTagAgreement } from '#/ui/blocks/agreementText';
import { LinkButton } from '#/ui/buttons/LinkButton';
import { AgreementRow } from '#/ui/forms/AgreementRow';
import type { Consent, LimitParams } from './requests';
import { Step } from './Step';

/**
 * Unlike the screen before it, this one counts on `limitsData` being there and has no guard.
 */
export default function VoucherLimitAgreementsScreen({ shopData, limitsData }: Required<LimitParams>) {
  const t = useText();
  // The contract is a Polish one, whatever language the app speaks.
  const [agreements, setAgreements] = useState(() =>
    (limitsData.agreements ?? []).map(
      ({ name, type, text, required }): Consent => ({
        name,
        type,
        text: text?.pl ?? '',
        value: false,
        required: Boolean(required),
      }),
    ),
  );
  // Without `only` it sets them all, optional ones included. Otherwise the name decides, so names
  // have to be unique: two equal ones would be ticked together.
  const tick = (value: boolean, only?: string) =>
    setAgreements((all) =>
      all.map((one) => (only === undefined || one.name === only ? { ...one, value } : one)),
    );

  return (
    <Step
      isReady={agreements.every(({ value, required }) => value || !required)}
      onNext={() => navigate('VoucherLimitSumUp', { sumUpData: { ...shopData, ...limitsData, agreements } })}
    >
      <LinkButton label={t('select_all')} onPress={() => tick(true)} />
      {agreements.map(({ name, text, value, required }) => (
        <AgreementRow
          key={name}
          content={replaceHtmlTagAgreement(text)}
          value={value}
          required={Boolean(required)}
          onChangeValue={(isTicked) => tick(isTicked, name)}
        />
      ))}
    </Step>
  );
}
