/*
 * Collects the consents for a travel policy, adds them to the policyholder in the store and asks
 * the insurer for the calculation. Earlier steps must have filled `calculationData`. Success leads
 * to the confirmation; with another answer the user stays here and gets a short notice.
 */
import { TRAVEL_INSURANCE_DOCUMENTS } from '#/app/services/appConfig';
import { navigate } from '#/app/services/navigation';
import { recordAction } from '#/app/services/userActions';
import { Consents, travelLinks } from '../purchase/Consents';
import { tellUnavailable, useInsurerStep } from '../purchase/steps';
import { calculate, type GivenConsent } from '../requests';
import { addCalculationData, useInsurance } from './store';

/**
 * Built once, outside the component, so `Consents` gets the same object at each render.
 */
const LINKS = { required: travelLinks(TRAVEL_INSURANCE_DOCUMENTS) };

/** The consents, with which the insurer makes the binding calculation. */
export default function InsuranceAgreementsScreen() {
  const { calculationData } = useInsurance();
  const { isBusy, ask } = useInsurerStep();
  const holder = calculationData?.insurancePolicyHolder;
  // The hooks stand above this return because they must run on every render.
  if (!holder) return null;

  const accept = (required: GivenConsent[], optional: GivenConsent[]) => {
    recordAction('INSURANCE_TRAVEL', 'PaymentShowClick');
    const policy = {
      ...calculationData,
      insurancePolicyHolder: { ...holder, agreements: [...required, ...optional] },
    };
    // Stored before the insurer is asked, because the confirmation screen reads the policy from
    // the store and not from the answer.
    addCalculationData(policy);
    void ask(
      () => calculate('travel', policy),
      (answer) =>
        answer?.status === 'success' ? navigate('InsuranceConfirmation') : tellUnavailable('short'),
    );
  };

  return (
    <Consents
      kind="travel"
      productId={calculationData.insuranceProductId}
      optionalHeading="Zgody opcjonalne"
      links={LINKS}
      buttonLabel="Przejdź do płatności"
      isBusy={isBusy}
      onAccept={accept}
    />
  );
}
