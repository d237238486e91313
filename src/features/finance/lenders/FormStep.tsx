/*
 * Draws one step of a loan application as a form and keeps its answers. The step supplies the
 * questions, the fallbacks and the storage, while the component holds just what was entered during
 * this visit. Pressing the button stores the answers and then leads on. The first step is the same
 * form, but it has to wait for the lender's terms, from which its questions are made.
 */
import { type ComponentType, useCallback, useState } from 'react';
import { useText } from '#/i18n';
import { Fields } from '#/ui/forms/Fields';
import { type Asked, areAnswered, tidied } from '#/ui/forms/questions';
import { Loaded } from '#/ui/Loaded';
import { LenderPage, WithButton } from './LenderPage';
import type { Wish } from './Loan';
import { loadTerms, type Provider } from './requests';
import { type Answers, refill, type Step, wishStep } from './step';

/** Opens with what its "next" has stored before. What the user enters holds over that and over any fallback. */
export function FormStep<Stored>({
  provider,
  step,
  OwnQuestion,
  onNext,
}: {
  provider: Provider;
  step: Step<Stored>;
  OwnQuestion?: ComponentType<Asked>;
  onNext: () => void;
}) {
  const t = useText();
  const [entered, setEntered] = useState<Partial<Answers<Stored>>>({});
  // Passed uncalled, so React reads the storage once, when the form mounts.
  const [stored] = useState(step.read);
  // Worked out at each render, so a fallback that changes while the form is open can still reach a
  // field that nobody has touched.
  const answers = { ...refill(step.fallback, stored), ...entered };
  // The questions may depend on the answers, so they are made anew from the current ones.
  const questions = step.questions(answers);

  function next() {
    // Stored before leading on, so that the next screen finds these answers.
    step.store(tidied(questions, answers));
    onNext();
  }

  return (
    <LenderPage provider={provider}>
      <WithButton label={t('next')} disabled={!areAnswered(questions, answers)} onPress={next}>
        <Fields
          questions={questions}
          values={answers}
          showRequired={provider === 'netcredit'}
          OwnQuestion={OwnQuestion}
          onChange={(change) => setEntered((before) => ({ ...before, ...change }))}
        />
      </WithButton>
    </LenderPage>
  );
}

/** Asks the lender what it lends, and then the user what they need. */
export function FirstStep({
  provider,
  onNext,
  ...kept
}: {
  provider: Provider;
  read: Step<Wish>['read'];
  write: (wish: Wish) => void;
  onNext: () => void;
}) {
  const allowed = useText()('loan_by_link__min_max_amount_info');
  // Loaded gets the same function at each render until the provider changes.
  const load = useCallback(() => loadTerms(provider), [provider]);
  return (
    <Loaded load={load}>
      {(terms) => (
        <FormStep provider={provider} step={wishStep(terms, { ...kept, allowed })} onNext={onNext} />
      )}
    </Loaded>
  );
}
