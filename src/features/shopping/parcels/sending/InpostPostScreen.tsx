/*
 * Runs the form for sending a parcel, from the carrier's offer to the payment. The offer loads
 * first; Steps then keeps a single draft that the five steps read and change, and works out price
 * and validity from it at each render. Submitting hands the price and a summary to the
 * confirmation, whose callback sends the payment with the request body and, once that is paid,
 * opens the finishing screen.
 */
import { useState } from 'react';
import { APINames, Documents, MAKER } from '#/app/services/appConfig';
import { moneyText } from '#/app/services/money';
import { session } from '#/app/services/session';
import { ACTION_SUB_NAMES, recordAction } from '#/app/services/userActions';
import { DISCOUNT_TYPES, isOk, openConfirmation, openFinishing, sendPayment } from '#/features/transfers';
import { useText } from '#/i18n';
import { PriceSumUp } from '#/ui/blocks/PriceSumUp';
import { RegulationConsent } from '#/ui/forms/AgreementRow';
import { Fields } from '#/ui/forms/Fields';
import { Loaded } from '#/ui/Loaded';
import { type SliderStep, StepSlider } from '#/ui/sliders/StepSlider';
import { CREATE_PATH, fetchTemplates, type Person, type ShipmentTemplate } from '../requests';
import {
  type Draft,
  firstDraft,
  isOneLocker,
  priceOf,
  RECEIVER_FIELDS,
  SENDER_FIELDS,
  shipmentOf,
  validSteps,
} from './draft';
import { InpostPackageStep } from './InpostPackageStep';
import { ParcelLockerMap } from './ParcelLockerMap';

/** Size, sender, receiver and the two lockers. Who sends again brings the receiver along. */
export default function InpostPostScreen({ receiverData }: { receiverData?: Person }) {
  return <Loaded load={fetchTemplates}>{(offer) => <Steps offer={offer} receiver={receiverData} />}</Loaded>;
}

function Steps({ offer, receiver }: { offer: ShipmentTemplate; receiver?: Person }) {
  const t = useText();
  // The initialiser runs once, so what the user has typed outlives later renders, even if another
  // receiver is passed in.
  const [draft, setDraft] = useState(() => firstDraft(session.getPersonalData(), receiver));
  // Merges into one slide and leaves the others alone: setting senderParcel keeps a receiverParcel
  // already chosen. It builds on before instead of the draft in scope, so two changes between
  // renders don't undo each other.
  const change = <Slide extends keyof Draft>(slide: Slide, values: Partial<Draft[Slide]>) =>
    setDraft((before) => ({ ...before, [slide]: { ...before[slide], ...values } }));
  // In hundredths, such as 1809 for 16.99 and 1.10. Null when the offer has no price for the
  // choice: the sum is then left out and submitting does nothing.
  const price = priceOf(draft, offer);
  // Flags and steps belong together by place, so whoever adds or moves a step below has to change
  // validSteps alike.
  const flags = validSteps(draft, offer);

  const submit = () => {
    if (price === null) return;
    recordAction('INPOST', ACTION_SUB_NAMES.INIT_PAYMENT_CLICK);
    openConfirmation('InpostTransferConfirmation', {
      currency: 'PLN',
      amountOperation: moneyText(price),
      // Fetches the offer anew and prices the same draft by it, so the confirmation can learn of a
      // price that has changed since. Without an offer it gives undefined.
      priceNow: async () => {
        const latest = await fetchTemplates();
        return latest && moneyText(priceOf(draft, latest));
      },
      title: `${t('inpost__title')} ${draft.package.packageSize}`,
      detail: [draft.parcel.senderParcel?.name, draft.parcel.receiverParcel?.name].join(' → '),
      recipient: MAKER,
      agreements: [{ content: <RegulationConsent url={Documents.RULE_INPOST} />, value: 0 }],
      discountType: DISCOUNT_TYPES.INPOST,
      // The draft is the one from the moment of submitting, so the parcel sent matches the title
      // and detail above.
      sendData: (confirmation) => {
        recordAction('INPOST', ACTION_SUB_NAMES.PAYMENT_CLICK);
        void sendPayment(confirmation, {
          client: APINames.INPOST,
          path: CREATE_PATH,
          body: shipmentOf(draft),
          isPaid: isOk,
          onPaid: () => openFinishing('InpostTransferFinishing'),
        });
      },
    });
  };

  const steps: SliderStep[] = [
    {
      label: t('inpost__labels__package'),
      content: (
        <InpostPackageStep
          data={offer}
          state={draft.package}
          onChange={(values) => change('package', values)}
        />
      ),
    },
    {
      label: t('inpost__labels__sender'),
      content: (
        <Fields
          questions={SENDER_FIELDS}
          values={draft.sender}
          onChange={(values) => change('sender', values)}
        />
      ),
    },
    {
      label: t('inpost__labels__receiver'),
      content: (
        <Fields
          questions={RECEIVER_FIELDS}
          values={draft.receiver}
          onChange={(values) => change('receiver', values)}
        />
      ),
    },
    {
      label: t('inpost__parcel_locker_sender'),
      content: (
        <ParcelLockerMap
          label={t('inpost__parcel_locker_sender')}
          value={draft.parcel.senderParcel}
          onValueChange={(senderParcel) => change('parcel', { senderParcel })}
        />
      ),
    },
    {
      label: t('inpost__parcel_locker_receiver'),
      content: (
        <>
          <ParcelLockerMap
            label={t('inpost__parcel_locker_receiver')}
            value={draft.parcel.receiverParcel}
            warning={isOneLocker(draft.parcel) ? t('inpost__alert_parcel__same') : undefined}
            onValueChange={(receiverParcel) => change('parcel', { receiverParcel })}
          />
          {price !== null && <PriceSumUp price={price} />}
        </>
      ),
    },
  ];

  // Going on to the payment takes all flags, not just that of the last step.
  return (
    <StepSlider
      sliderData={steps}
      allStepsAmount={steps.length}
      stepsValidation={flags}
      scrollEnabled={false}
      sliderDotsBorderRadius={0}
      onNextPressLabel={t('next')}
      onSubmitPressLabel={t('go_to_payment')}
      onSubmitPress={submit}
      isSubmitButtonDisabled={!Object.values(flags).every(Boolean)}
    />
  );
}
