/*
 * Collects the consents and sends them with the application to the insurer, who answers with the
 * premium. The application comes in as props from the steps before, is turned into the request by
 * `calculationOf`, and goes on in its own shape, with the premium, to the confirmation. The
 * consents are not handed on to that screen.
 */
import { LIFE_INSURANCE_DOCUMENTS } from '#/app/services/appConfig';
import { navigate } from '#/app/services/navigation';
import { recordAction } from '#/app/services/userActions';
import { Consents, travelLinks } from '../purchase/Consents';
import { tellUnavailable, useInsurerStep } from '../purchase/steps';
import { calculate, type GivenConsent } from '../requests';
import { calculationOf, type LifeApplication } from './calculation';

/** Its consents hold for all life offers. */
const LIFE_PRODUCT = '6091191c8e519c4036462660';

const { terms, productInfo, dataProcessingCard } = LIFE_INSURANCE_DOCUMENTS;

const LINKS = {
  required: {
    'ogólnych warunków ubezpieczenia multiochrona harvix': terms,
    'dokumencie zawierającym informacje o produkcie': productInfo,
    OWU: terms,
    'kartą informacyjną rodo': dataProcessingCard,
  },
  optional: travelLinks(LIFE_INSURANCE_DOCUMENTS),
};

/** The consents, with which the insurer calculates the premium. */
export default function LifeInsuranceAgreementsScreen({
  productData,
  policyHolderData,
  salariedsData,
}: LifeApplication) {
  const { isBusy, ask } = useInsurerStep();
  // Gathered once, so that the request and the confirmation work from the same data.
  const application = { productData, policyHolderData, salariedsData };

  const accept = (required: GivenConsent[], additional: GivenConsent[]) => {
    recordAction('INSURANCE_LIFE', 'PaymentShowClick');
    void ask(
      () => calculate('life', calculationOf(application, [...additional, ...required])),
      (answer) => {
        // An answer with an error counts as failed even if it has a premium. That gives false, a
        // missing premium gives `undefined`, and both end in the notice.
        const premium = !answer?.error && answer?.data?.calculation?.premium;
        if (premium) navigate('LifeInsuranceConfirmation', { ...application, premium });
        else tellUnavailable();
      },
    );
  };

  return (
    <Consents
      kind="life"
      productId={LIFE_PRODUCT}
      optionalHeading="Zgody dodatkowe"
      links={LINKS}
      buttonLabel="Oblicz polisę"
      isBusy={isBusy}
      onAccept={accept}
    />
  );
}
