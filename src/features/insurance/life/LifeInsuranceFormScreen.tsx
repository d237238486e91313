/*
 * Gathers the data of the buyer and sends the user on by the number of authorised persons: with
 * some to the form for them, with none straight to the consents. One `holder` object keeps all the
 * values, filled at first from the renewed policy or as a new holder, and later from the profile
 * on request. The questions are derived from it at each render, so what is asked follows what has
 * been answered. The phone number is checked apart from them, by the rules of its country.
 */
import { useState } from 'react';
import { Country } from '#/app/services/country';
import { navigate } from '#/app/services/navigation';
import { toast } from '#/app/services/notices';
import { session } from '#/app/services/session';
import { walletStorage } from '#/app/services/storage';
import { useOpening } from '#/app/services/useOpening';
import { recordAction } from '#/app/services/userActions';
import { useText } from '#/i18n';
import { TextAction } from '#/ui/buttons/TextAction';
import { Fields } from '#/ui/forms/Fields';
import { PhoneNumberField } from '#/ui/forms/NumberFields';
import { tidied } from '#/ui/forms/questions';
import { FormDropdown } from '../purchase/FormDropdown';
import { Heading, Line, StepPage } from '../purchase/StepPage';
import { mailDocuments } from '../purchase/steps';
import { tellProfileIsEmpty, useRenewalNotice } from './notices';
import {
  holderInPolicy,
  holderInProfile,
  holderQuestions,
  isComplete,
  type LifeHolderValues,
  NEW_HOLDER,
} from './persons';
import type { LifeProductData, RenewedPolicy } from './product';

/** The rules for phone numbers of an area code. The countries are fetched if the app has started without them. */
function usePhoneRules(areaCode: string) {
  // The function is passed and not called, so React reads the list only for the first render. If
  // it is empty then, the fetch below sets it and the rules appear with the next render.
  const [countries, setCountries] = useState(Country.getCountries);
  useOpening(() => {
    if (!countries.length)
      void Country.setDataFromApi('countries').then(() => setCountries(Country.getCountries()));
  });
  // An empty or unknown area code gives an object without rules, never `undefined`. Codes are
  // compared as text, because the form keeps them as text.
  return countries.find((country) => String(country.areaCode) === areaCode)?.validators ?? {};
}

/** Who buys the policy, and is also the one who is insured. */
export default function LifeInsuranceFormScreen({
  productData,
  renewData,
}: {
  productData: LifeProductData;
  renewData?: RenewedPolicy;
}) {
  const t = useText();
  // Runs once: later changes of `renewData` would not overwrite what the user has entered.
  const [holder, setHolder] = useState(() => (renewData ? holderInPolicy(renewData.details) : NEW_HOLDER));
  useRenewalNotice(renewData);
  const phoneRules = usePhoneRules(holder.areaCode);
  // Without rules the length becomes NaN, which equals nothing, so the number is invalid and the
  // button off until a known country is chosen.
  const isPhoneValid = holder.phone.length === Number(phoneRules.mobilePhoneLength);
  const questions = holderQuestions(holder);

  // Merges into the latest values and not those of the render, because `loadProfile` calls it
  // again after waiting for the storage and edits made meanwhile must stay.
  const change = (changed: Partial<LifeHolderValues>) => setHolder((before) => ({ ...before, ...changed }));

  const loadProfile = async () => {
    const own = holderInProfile(session.getPersonalData());
    if (!own) return tellProfileIsEmpty();
    toast('Wczytujemy Twoje dane...');
    change(own);
    // The phone is not part of the profile data and is read from the wallet storage, both halves
    // at once.
    const [areaCode, phone] = await Promise.all([
      walletStorage.read<string>('areaCode'),
      walletStorage.read<string>('mobilePhone'),
    ]);
    // A stored number is used only together with its area code. If just the code is stored, the
    // key `phone` is left out, so a number already in the form stays.
    if (areaCode) change({ areaCode, ...(phone && { phone }) });
  };

  const goOn = () => {
    // What is sent on is the tidied copy, for example 'Marek Jan ' without its last space, while
    // the form keeps the values as typed.
    const policyHolderData = tidied(questions, holder);
    const salariedsAmount = Number(holder.salarieds);
    // Not waited for, so the user goes on whether or not the mail has been sent.
    void mailDocuments('life', policyHolderData.email, productData.productId);
    recordAction('INSURANCE_LIFE', salariedsAmount ? 'SalariedsFormClick' : 'AgreementsShowClick');
    // The count is kept as text, and '0' becomes 0, which is falsy. Only the form for authorised
    // persons still needs `renewData`, to fill them in.
    if (salariedsAmount)
      navigate('LifeInsuranceSalarieds', { salariedsAmount, policyHolderData, productData, renewData });
    else navigate('LifeInsuranceAgreements', { policyHolderData, productData });
  };

  return (
    <StepPage
      button={{
        label: 'Przejdź dalej',
        disabled: !isPhoneValid || !isComplete(questions, holder),
        onPress: goOn,
      }}
    >
      <Heading>Podaj dane ubezpieczającego</Heading>
      <TextAction
        label="Wczytaj moje dane"
        fontSize={14}
        onPress={() => void loadProfile()}
        style={{ marginBottom: 10 }}
      />
      <PhoneNumberField
        required
        label={t('phone_number')}
        maskName="mobilePhoneMask"
        validators={phoneRules}
        areaCode={holder.areaCode}
        value={holder.phone}
        isValid={holder.phone ? isPhoneValid : 'empty'}
        error={holder.areaCode ? t('wrong_phone') : t('choose_a_country')}
        areaCodeOnSelect={({ areaCode }) => change({ areaCode: String(areaCode) })}
        onChangeText={(phone) => change({ phone: phone.replace(/\D/g, '') })}
      />
      <Fields questions={questions} values={holder} onChange={change} />
      <Line>Podaj liczbę upoważnionych osób</Line>
      <FormDropdown
        label="Upoważnieni"
        data={[0, 1, 2]}
        value={Number(holder.salarieds)}
        onChange={(count) => change({ salarieds: String(count) })}
      />
    </StepPage>
  );
}
