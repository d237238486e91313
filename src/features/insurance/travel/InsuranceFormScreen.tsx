/*
 * Collects the policyholder's details, a car when that risk was chosen, and a name for each
 * insured person, then merges them into the stored calculation. Birth dates come from the stored
 * offer request, while `insuredData` from a renewed policy can supply the names. The button stays
 * disabled until every group is answered and the profile has an e-mail and a phone. Pressing it
 * stores the merged calculation before moving on to the consents.
 */
import { Fragment, useState } from 'react';
import { navigate, useFocus } from '#/app/services/navigation';
import { session } from '#/app/services/session';
import { recordAction } from '#/app/services/userActions';
import { Fields } from '#/ui/forms/Fields';
import { areAnswered, tidied } from '#/ui/forms/questions';
import { Heading, Line, StepPage } from '../purchase/StepPage';
import {
  alsoAccepting,
  CAR_QUESTIONS,
  HOLDER_QUESTIONS,
  holderInProfile,
  type Insured,
  missingContact,
  NAME_QUESTIONS,
  renewedPerson,
  withPersons,
} from './holder';
import { NO_CAR } from './offers';
import { addCalculationData, useInsurance } from './store';
import type { InsuredData } from './trip';

/** Who buys the policy, their car, and the names of all who travel. */
export default function InsuranceFormScreen({ insuredData = [] }: { insuredData?: InsuredData }) {
  const { offerData, calculationData } = useInsurance();
  const [profile, setProfile] = useState(session.getPersonalData);
  // The user may have gone to add what was missing.
  useFocus(() => setProfile(session.getPersonalData()));

  // Built again on each render, but it fills `insureds` only on the first; later it serves to say
  // which names are accepted without a check. Both lists keep the order of the birth dates, so one
  // index fits both.
  const renewed = (offerData?.insuranceBirthDate ?? []).map(({ birth_date }, index) =>
    renewedPerson(birth_date, insuredData[index]),
  );
  const [holder, setHolder] = useState(() => holderInProfile(profile));
  const [car, setCar] = useState(NO_CAR);
  const [insureds, setInsureds] = useState(renewed);
  // Stands after the hooks, because React needs the same hooks to run on every render, even when
  // there is nothing to show.
  if (!offerData || !calculationData) return null;

  // Follows the refreshed profile, whereas the answers in `holder` stay as they were first filled
  // in or typed.
  const holderQuestions = alsoAccepting(HOLDER_QUESTIONS, holderInProfile(profile));
  const carQuestions = offerData.insuranceConfiguredRisks?.some(({ code }) => code === 'CAR')
    ? CAR_QUESTIONS
    : [];
  const nameQuestions = renewed.map((person) => alsoAccepting<Insured>(NAME_QUESTIONS, person));
  const missing = missingContact(profile);
  const isComplete =
    areAnswered(holderQuestions, holder) &&
    areAnswered(carQuestions, car) &&
    insureds.every((person, index) => areAnswered(nameQuestions[index], person));

  const showConsents = () => {
    recordAction('INSURANCE_TRAVEL', 'AgreementsShowClick');
    const given = {
      holder: tidied(HOLDER_QUESTIONS, holder),
      car,
      insureds: insureds.map((person) => tidied<Insured>(NAME_QUESTIONS, person)),
    };
    // `withPersons` replaces the persons and the car instead of appending, so coming back and
    // pressing again leaves no duplicates.
    addCalculationData(withPersons(calculationData, given, profile));
    navigate('InsuranceAgreements');
  };

  return (
    <StepPage
      warning={missing}
      button={{ label: 'Przejdź do zgód', disabled: !isComplete || !!missing, onPress: showConsents }}
    >
      <Heading>Dane ubezpieczającego</Heading>
      <Fields
        questions={holderQuestions}
        values={holder}
        onChange={(change) => setHolder((before) => ({ ...before, ...change }))}
      />
      <Fields
        questions={carQuestions}
        values={car}
        onChange={(change) => setCar((before) => ({ ...before, ...change }))}
      />
      {insureds.map((person, index) => (
        <Fragment key={index}>
          <Heading>{`Dane ${index + 1} ubezpieczonego`}</Heading>
          <Line>{`Data urodzenia: ${person.birthDate}`}</Line>
          <Fields
            questions={nameQuestions[index]}
            values={person}
            onChange={(change) =>
              setInsureds((all) => all.map((own, at) => (at === index ? { ...own, ...change } : own)))
            }
          />
        </Fragment>
      ))}
    </StepPage>
  );
}
