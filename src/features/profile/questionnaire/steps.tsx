/*
 * Builds the pages of the questionnaire out of lists of questions. The pages keep no copy of the
 * record: they read it from `state` and hand only what has changed to `setState`, whose owner
 * merges it. The company and the beneficiary are records within the record, so a change to one of
 * their fields is merged here first and goes up as a whole nested record.
 */
import { StyleSheet, View } from 'react-native';
import type { PersonalData } from '#/app/services/personalData';
import { useText } from '#/i18n';
import { InfoCard } from '#/ui/cards/InfoCard';
import { Fields } from '#/ui/forms/Fields';
import type { SliderStep } from '#/ui/sliders/StepSlider';
import { Declaration, PublicFunctionQuestion } from './Declaration';
import { MarketingConsents } from './MarketingConsents';
import {
  type Asking,
  beneficiaryQuestions,
  companyQuestions,
  contactQuestions,
  exposureQuestions,
  financialQuestions,
  INCOME_QUESTIONS,
  personalQuestions,
} from './questions';

/** The screen holds the record; `stepFlags` tells it which steps are complete. */
export interface StepProps extends Asking {
  state: PersonalData;
  /** Gets the fields that have changed. */
  setState: (change: PersonalData) => void;
}

/**
 * It stands apart from the shared steps, so whoever shows the questionnaire puts it in front of
 * them. What is left of the props after `state` and `setState` is the `Asking` part, which helps
 * to choose the questions.
 */
export const PersonalDataStep = ({ state, setState, ...asking }: StepProps) => (
  <Fields questions={personalQuestions(state, asking)} values={state} onChange={setState} />
);

const ContactDataStep = ({ state, setState }: StepProps) => (
  <Fields questions={contactQuestions(state)} values={state} onChange={setState} />
);

function FinancialDataStep({ state, setState, ...asking }: StepProps) {
  // Absent until something about the company is answered. Each change is spread over this record,
  // because sending the changed field alone would drop the company's other answers.
  const company = state.selfEmploymentData ?? {};
  return (
    <>
      <Fields questions={INCOME_QUESTIONS} values={state} onChange={setState} />
      <Fields
        questions={companyQuestions(state)}
        values={company}
        onChange={(change) => setState({ selfEmploymentData: { ...company, ...change } })}
      />
      <Fields questions={financialQuestions(state, asking)} values={state} onChange={setState} />
    </>
  );
}

/**
 * Ticking the beneficiary box starts a record with one blank field, and unticking it leaves an
 * empty one. Either way the whole nested record is replaced, so what was typed about that person
 * before is gone.
 */
function AgreementsAndOtherStep({ state, setState }: StepProps) {
  const t = useText();
  // The fallback gives the fields a record to read and the spread below something to start from,
  // also before the box was ever touched.
  const beneficiary = state.beneficiary ?? {};
  return (
    <>
      <Fields
        questions={exposureQuestions(state)}
        OwnQuestion={PublicFunctionQuestion}
        values={state}
        onChange={setState}
      />
      <Declaration
        label={t('personal_data__is_beneficiary')}
        value={state.userBeneficiary}
        onChangeValue={(userBeneficiary) =>
          // A record with a field in it is what keeps the box ticked when the answers are resumed.
          setState({ userBeneficiary, beneficiary: userBeneficiary ? { firstNameBeneficiary: '' } : {} })
        }
      />
      <Fields
        questions={beneficiaryQuestions(state)}
        OwnQuestion={PublicFunctionQuestion}
        values={beneficiary}
        onChange={(change) => setState({ beneficiary: { ...beneficiary, ...change } })}
      />
      <MarketingConsents />
      <View style={styles.statement}>
        <InfoCard sign="exclamation">{t('personal_data__statement')}</InfoCard>
      </View>
    </>
  );
}

/** The three pages that follow the first one, in the questionnaire and in the identity check alike. */
export function useSharedSteps(step: StepProps): SliderStep[] {
  // This makes the function a hook: call it while rendering and under no condition. The pages are
  // built anew on each call, and so they carry the `state` of that render.
  const t = useText();
  return [
    { label: t('contact_data'), content: <ContactDataStep {...step} /> },
    { label: t('financial_data'), content: <FinancialDataStep {...step} /> },
    { label: t('agreements_and_other'), content: <AgreementsAndOtherStep {...step} /> },
  ];
}

const styles = StyleSheet.create({ statement: { marginVertical: 10 } });
