/*
 * Takes a birth date and a length of six or twelve months and asks the insurer for offers. The
 * date can be entered, come from the policy that is renewed or be loaded from the session, and
 * without one the button stays off. The period is not kept in state but derived from the clock,
 * and the dates used in the request go on to the next screen with the offers and their token.
 */
import { useState } from 'react';
import { LIFE_INSURANCE_DOCUMENTS } from '#/app/services/appConfig';
import { clock } from '#/app/services/clock';
import { navigate } from '#/app/services/navigation';
import { session } from '#/app/services/session';
import { recordAction } from '#/app/services/userActions';
import { TextAction } from '#/ui/buttons/TextAction';
import { SelectField } from '#/ui/forms/SelectField';
import { BirthDateField } from '../purchase/BirthDateField';
import { dayOf, peselToBirthDate } from '../purchase/dates';
import { ProductDocuments, ProductIntro } from '../purchase/Product';
import { Line, StepPage } from '../purchase/StepPage';
import { tellUnavailable, useInsurerStep } from '../purchase/steps';
import { fetchOffers } from '../requests';
import { tellProfileIsEmpty } from './notices';
import { coverPeriod, type RenewedPolicy } from './product';

const INTRO =
  'Ubezpieczenie Zdrowia i Życia w TU Europa ma na celu zabezpieczenie finansowe w przypadku wystąpienia poważnego zachorowania i wsparcie w trakcie rekonwalescencji podczas choroby. W celu dopasowania odpowiedniej oferty do Twoich potrzeb i zawarcia umowy ubezpieczenia prosimy o wprowadzenie poniższych danych.';

const PERIODS = [6, 12].map((value) => ({ value, label: `${value} miesięcy` }));

/** Age and period, for which the insurer then makes offers. */
export default function LifeInsuranceCalculationScreen({ renewData }: { renewData?: RenewedPolicy }) {
  const [birthDate, setBirthDate] = useState(renewData?.details.policy_holder?.data?.birth_date ?? '');
  const [months, setMonths] = useState(6);
  const { isBusy, ask } = useInsurerStep({ birthDate, months });
  // Only for the line on the screen; the request works out its own. On 15 May 2024 six months read
  // as 16 May to 15 November.
  const shown = coverPeriod(months, clock.now());

  const loadBirthDate = () => {
    const { dateBirth, pesel } = session.getPersonalData();
    // The stored date comes first, and the PESEL is used only when that is empty. With neither,
    // the notice is told and the field is emptied, which turns the button off.
    const own = dateBirth || peselToBirthDate(pesel);
    if (!own) tellProfileIsEmpty();
    setBirthDate(own);
  };

  const showOffers = () => {
    // Read from the clock again at the press, since midnight may have passed since the last render
    // and moved the first day. The next screen gets these same dates, so the policy covers the
    // period the offers were made for.
    const { startDate, endDate } = coverPeriod(months, clock.now());
    recordAction('INSURANCE_LIFE', 'CalculationShowClick');
    // The birth dates go as a list, here with one entry for the one insured person.
    const request = {
      insuranceStartDate: startDate,
      insuranceEndDate: endDate,
      insuranceBirthDate: [{ birth_date: birthDate }],
    };
    void ask(
      () => fetchOffers('life', request),
      ({ offers }) => {
        // Only a missing `offers` stops here.
        if (!offers) return tellUnavailable();
        navigate('LifeInsurancePreForm', {
          offer: offers.offer,
          token: offers.insuranceToken,
          startDate,
          endDate,
          renewData,
        });
      },
    );
  };

  return (
    <StepPage
      button={{
        label: 'Przejdź do kalkulacji',
        disabled: !birthDate,
        isLoading: isBusy,
        onPress: showOffers,
      }}
    >
      <ProductIntro kind="life">{INTRO}</ProductIntro>
      <Line>Abyśmy mogli przedstawić wstępną kalkulację, podaj datę urodzenia.</Line>
      <TextAction label="Wczytaj moją datę" fontSize={14} onPress={loadBirthDate} />
      <BirthDateField value={birthDate} onChange={setBirthDate} />
      <Line>Jaki okres ubezpieczenia Cię interesuje?</Line>
      <SelectField label="Wybierz okres" items={PERIODS} selectedValue={months} onValueChange={setMonths} />
      <Line>{`Od ${dayOf(shown.startDate)} do ${dayOf(shown.endDate)}`}</Line>
      <ProductDocuments addresses={LIFE_INSURANCE_DOCUMENTS} />
    </StepPage>
  );
}
