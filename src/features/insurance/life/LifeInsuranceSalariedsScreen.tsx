/*
 * Shows one form for each authorised person and passes them, tidied, to the consents. All persons
 * sit in one array, and questions, completeness and updates are matched to them by index. They may
 * start filled from the renewed policy.
 */
import { useState } from 'react';
import { navigate } from '#/app/services/navigation';
import { recordAction } from '#/app/services/userActions';
import { BelowTheFold } from '#/ui/BelowTheFold';
import { InfoCard } from '#/ui/cards/InfoCard';
import { Fields } from '#/ui/forms/Fields';
import { tidied } from '#/ui/forms/questions';
import { Heading, StepPage } from '../purchase/StepPage';
import { useRenewalNotice } from './notices';
import { firstSalarieds, isComplete, type LifeHolderValues, salariedQuestions } from './persons';
import type { LifeProductData, RenewedPolicy } from './product';

/** The authorised persons: who gets the benefit, and which share of it. */
export default function LifeInsuranceSalariedsScreen({
  salariedsAmount = 0,
  policyHolderData,
  productData,
  renewData,
}: {
  salariedsAmount?: number;
  policyHolderData: LifeHolderValues;
  productData: LifeProductData;
  renewData?: RenewedPolicy;
}) {
  // The policy's persons are used only if they are as many as asked for: with two in the policy
  // and an amount of 1, the form starts blank.
  const [persons, setPersons] = useState(() => firstSalarieds(salariedsAmount, renewData?.details));
  useRenewalNotice(renewData);
  // Each person's questions get the whole group, because the shares are judged by their sum. A
  // change to one share can therefore make another person's form complete or incomplete.
  const questions = persons.map((person) => salariedQuestions(person, persons));
  // `every` is true for an empty array, so the length is checked too; otherwise the button would
  // be on with nobody entered.
  const areComplete =
    persons.length > 0 && persons.every((person, index) => isComplete(questions[index], person));

  const goOn = () => {
    recordAction('INSURANCE_LIFE', 'AgreementsShowClick');
    // Tidied with the questions of the same index, as these differ with the person's citizenship.
    const salariedsData = persons.map((person, index) => tidied(questions[index], person));
    navigate('LifeInsuranceAgreements', { salariedsData, policyHolderData, productData });
  };

  return (
    <StepPage button={{ label: 'Przejdź dalej', disabled: !areComplete, onPress: goOn }}>
      <InfoCard style={{ textAlign: 'center' }}>
        Suma procentowa udziałów upoważnionych musi wynosić 100
      </InfoCard>
      {persons.map((person, index) => (
        <BelowTheFold key={index} when={index > 0}>
          <Heading>{`${index + 1} upoważniony`}</Heading>
          <Fields
            questions={questions[index]}
            values={person}
            onChange={(change) =>
              setPersons((all) => all.map((own, at) => (at === index ? { ...own, ...change } : own)))
            }
          />
        </BelowTheFold>
      ))}
    </StepPage>
  );
}
