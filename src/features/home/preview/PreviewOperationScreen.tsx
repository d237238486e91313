/*
 * Shows a single operation and runs the steps that change it. useOperation supplies the operation
 * and the steps, and offersOf, currencyOf and leftToSplit work out from it which buttons, currency
 * and rest are passed down. Accepting, rejecting, cancelling and removing a position go through
 * ask, which stores the step and opens one shared dialog that runs it on yes; adding a position
 * runs straight from the split form. While a step runs, `running` locks the split form and the
 * rows of positions.
 */
import { useRef, useState } from 'react';
import { type ScrollView, View } from 'react-native';
import { routePrefix, useNavigation } from '#/app/services/navigation';
import { useScreenProps } from '#/app/services/screenProps';
import { session } from '#/app/services/session';
import { AddAttachmentButton, AddAttachmentModal, Attachments, useAttachments } from '#/features/transfers';
import { type TextKey, useText } from '#/i18n';
import { SectionLabel } from '#/ui/blocks/SectionLabel';
import { FormPage } from '#/ui/forms/FormPage';
import { LoadFailure } from '#/ui/LoadFailure';
import { LoadingOverlay } from '#/ui/LoadingOverlay';
import { isMotionReduced } from '#/ui/motion';
import { ConfirmModal } from '#/ui/sheets/ConfirmModal';
import { CardReceiversHistory } from './CardReceiversHistory';
import { openConfirmationDocument } from './confirmationDocument';
import { currencyOf } from './headerTexts';
import { AnswerButtons, OfferButtons } from './OfferButtons';
import { OperationCategoryRow } from './OperationCategoryRow';
import { OperationPreviewHeader, type SetLike } from './OperationPreviewHeader';
import { leftToSplit, offersOf } from './offers';
import { SplitForm } from './SplitForm';
import { type Step, useOperation } from './useOperation';

interface Params {
  operationUuid: string;
  operationType?: string;
  /** The screen's title. */
  operationTypeTranslated?: string;
  setLike?: SetLike;
}

/**
 * `satisfies` checks the keys against Step and the values against TextKey, yet keeps the literal
 * keys, so ask accepts just these four steps and has a text for each of them.
 */
const QUESTIONS = {
  accept: 'are_you_sure_you_want_to_accept_request',
  reject: 'are_you_sure_you_want_to_reject_request',
  cancel: 'transfers__cancel_operation__info',
  remove: 'are_you_sure_you_want_to_delete_item',
} satisfies Partial<Record<Step, TextKey>>;

/** The button that has opened the split form stays in view above it. */
const BUTTON_ROOM = 120;

/** One operation in full, with all that can be done with it. */
export default function PreviewOperationScreen({ operationUuid, setLike }: Params) {
  const t = useText();
  const navigation = useNavigation();
  const isVerified = useScreenProps((props) => props.status === 'verified');
  // `steps` gathers the rest of the hook's result. The answers must keep the names accept, reject
  // and cancel there, because onAsk looks them up by name.
  const { operation, isUnknown, running, ...steps } = useOperation(operationUuid);
  const page = useRef<ScrollView>(null);
  // The id is undefined until the operation has loaded. The hook still has to stand here, above
  // the early return, since hooks must run in the same order on every render.
  const attachments = useAttachments(operation?.operationId);
  const [wantsToSplit, setWantsToSplit] = useState(false);
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  // The question stays set after the dialog closes, and isAsking alone decides whether it is
  // visible, so closing doesn't take its text away.
  const [question, setQuestion] = useState<{ text: TextKey; onYes: () => void }>();
  const [isAsking, setIsAsking] = useState(false);

  const ask = (step: keyof typeof QUESTIONS, onYes: () => void) => {
    setQuestion({ text: QUESTIONS[step], onYes });
    setIsAsking(true);
  };

  // Held back while a step runs. Once an operation is loaded, the failure takes the place of the
  // buttons only, and the details stay on screen.
  const failure = isUnknown && !running && <LoadFailure mayBeOffline onRetry={steps.retry} />;
  if (!operation) return failure || <LoadingOverlay />;

  const { operationId, operationType, operationTitle, categories } = operation;
  const offers = offersOf(operation, { uuid: session.getUuid(), isVerified });
  const currency = currencyOf(operation);
  const left = leftToSplit(operation);
  // Derived on each render, so the form also goes away when nothing is left to split or the
  // operation is unknown, even though wantsToSplit is still true.
  const isSplitting = wantsToSplit && left > 0 && !isUnknown;
  const buttons = {
    operation,
    offers,
    running,
    // One name picks both the text and the action: 'cancel' asks the cancel question and calls
    // steps.cancel on yes.
    onAsk: (step: 'accept' | 'reject' | 'cancel') => ask(step, steps[step]),
  };
  return (
    <View style={{ flex: 1 }}>
      <FormPage ref={page} tabIndex={0}>
        <OperationPreviewHeader item={operation} setLike={setLike} />
        {failure || (
          <>
            <AnswerButtons {...buttons} />
            <OfferButtons {...buttons} isSplitting={isSplitting} setIsSplitting={setWantsToSplit} />
          </>
        )}
        {isSplitting && (
          <SplitForm
            // It starts anew with another rest, also when only the answer to its last position was lost.
            key={left}
            left={left}
            onShown={(y) => page.current?.scrollTo({ y: y - BUTTON_ROOM, animated: !isMotionReduced() })}
            currency={currency}
            isAdding={running === 'add'}
            isLocked={Boolean(running)}
            onAdd={async (position) => {
              // A position that was not added leaves the form open with what was typed, as long as
              // `left`, its key, is still the same.
              if (await steps.addPosition(position)) setWantsToSplit(false);
            }}
          />
        )}
        {!!categories?.length && <SectionLabel label={t('positions')} />}
        {categories?.map((position) => (
          <OperationCategoryRow
            key={position.uuid}
            item={position}
            currency={currency}
            isLocked={Boolean(running) || isUnknown}
            onPress={(uuid) => ask('remove', () => steps.removePosition(uuid))}
          />
        ))}
        {operationType === 'outgoingTransferRozozedo' && !!operationTitle && (
          <CardReceiversHistory
            title={operationTitle}
            operationId={operationId}
            routeName={routePrefix(navigation.state.routeName)}
          />
        )}
        <Attachments {...attachments} />
      </FormPage>
      {!attachments.isLoading && <AddAttachmentButton setShowModal={setIsMenuOpen} navigation={navigation} />}
      <AddAttachmentModal
        showModal={isMenuOpen}
        setShowModal={setIsMenuOpen}
        transation
        transationId={operationId}
        additionalOptions={[
          {
            label: t('download_confirmation'),
            icon: 'download',
            onPress: () => openConfirmationDocument(operationUuid),
          },
        ]}
      />
      <ConfirmModal
        isVisible={isAsking}
        setIsVisible={setIsAsking}
        label={t('attention')}
        content={question && t(question.text)}
        onConfirmLabel={t('yes')}
        onCancelLabel={t('no')}
        onConfirm={question?.onYes}
      />
    </View>
  );
}
