/*
 * Shows the questionnaire as a slider, with its own personal page first and the shared ones after
 * it. The parent owns the answers; here `stepFlags` judges them, and its flags go to the slider
 * and disable the submit button until every step is valid.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { useText } from '#/i18n';
import { StepSlider } from '#/ui/sliders/StepSlider';
import { stepFlags } from './questions';
import { PersonalDataStep, type StepProps, useSharedSteps } from './steps';

/** The questionnaire's four pages. */
export function PersonalDataStepForm({
  saveUserData,
  isLoading,
  onPress,
  ...step
}: StepProps & {
  /** A step has become complete, or is so no longer: a good moment to keep the answers. */
  saveUserData: () => void;
  isLoading: boolean;
  onPress: () => void;
}) {
  const t = useText();
  const sharedSteps = useSharedSteps(step);
  const flags = stepFlags(step.state, step);

  // A string, because `flags` is a new object at each render and would rerun the effect below
  // every time.
  const progress = Object.values(flags).join();
  const lastProgress = useRef(progress);
  const keep = useEffectEvent(saveUserData);
  // The ref starts with the first render's flags, so mounting keeps nothing. Going from
  // "true,false,false,false" to "true,true,false,false" does.
  useEffect(() => {
    if (lastProgress.current !== progress) keep();
    lastProgress.current = progress;
  }, [progress]);

  return (
    <StepSlider
      sliderData={[{ label: t('personal_data'), content: <PersonalDataStep {...step} /> }, ...sharedSteps]}
      stepsValidation={flags}
      scrollEnabled={false}
      onNextPressLabel={t('next')}
      onSubmitPressLabel={t('save')}
      onSubmitPress={onPress}
      isSubmitButtonLoading={isLoading}
      isSubmitButtonDisabled={!Object.values(flags).every(Boolean)}
    />
  );
}
