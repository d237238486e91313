/*
 * Leads a change of phone number or e-mail address through two requests: the first has a code sent
 * to the new value, the second returns the code and saves. The caller owns the fields and passes a
 * `move` once they agree; without one there is no code field and nothing can be sent. After a code
 * is sent the fields stay locked, so the `move` that is verified is the one for which the code was
 * asked.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Common } from '#/app/services/common';
import { useNavigation } from '#/app/services/navigation';
import { toastText } from '#/app/services/notices';
import { User } from '#/app/services/session';
import { useSave } from '#/app/services/useSave';
import { useWork } from '#/app/services/useWork';
import { type TextKey, useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormPage } from '#/ui/forms/FormPage';
import { FormTextInputWithAction } from '#/ui/forms/FormTextInput';
import { ValidationAlertPartial } from '#/ui/layer/ValidationAlert';
import { InfoModal } from '#/ui/sheets/InfoModal';
import { type Move, requestCode, verifyCode, whyNotMoved } from './requests';

/** The page on which a number or an address is replaced: it counts only with the code that was sent to it. */
export function ChangeByCode({
  move,
  objection,
  codeLabel,
  sendLabel,
  sentText,
  onChanged,
  children,
}: {
  /** Absent until both fields agree. */
  move: Move | undefined;
  /** Why no code is to be asked for. */
  objection?: TextKey;
  codeLabel: string;
  sendLabel: string;
  sentText: TextKey;
  onChanged: () => Promise<unknown>;
  /** The fields. They are locked once a code is on its way, which holds for these values only. */
  children: (editable: boolean) => ReactNode;
}) {
  const t = useText();
  const navigation = useNavigation();
  const [isAsking, ask] = useWork();
  const [isSaving, save] = useSave();
  const [code, setCode] = useState('');
  const [isSent, setIsSent] = useState(false);
  const [refusal, setRefusal] = useState<TextKey>();
  const [isResultShown, setIsResultShown] = useState(false);
  // The one check serves codes from an SMS and from an e-mail alike.
  const isCodeValid = User.isValidEmailCode(code);

  const askForCode = async () => {
    // Checked before the request, so no code is sent for a value that the caller already objects
    // to.
    if (objection) return ValidationAlertPartial(t(objection));
    const verdict = move && (await requestCode(move));
    // No verdict means that there was no move or that it isn't known whether a code was sent, and
    // the fields then stay open. If the user has gone to another screen meanwhile, neither the
    // alert nor the toast may appear there.
    if (!verdict || !navigation.isFocused()) return;
    if (verdict.refusal) return ValidationAlertPartial(t(verdict.refusal));
    // Nothing sets it back, not even a wrong code: another value can be typed only after the page
    // is opened anew. Another code for the same value can still be asked for.
    setIsSent(true);
    toastText(sentText);
    return 'done';
  };

  // Called without a reason it reports success and clears an earlier refusal, which would
  // otherwise keep the modal in its failed state.
  const tell = (reason?: TextKey) => {
    setRefusal(reason);
    setIsResultShown(true);
    return t(reason ?? 'changes_have_been_saved');
  };
  const sendCode = () => {
    // The keyboard's submit key comes here too, past the `disabled` of the button.
    if (!move || !isCodeValid) return;
    void save(
      (form) => verifyCode(form, move, code),
      () => {
        // Not awaited, so the result is shown without waiting for the caller's own update.
        void onChanged();
        return tell();
      },
      (refused) => {
        // A refused code has to be typed again, while the number or address stays as it is.
        setCode('');
        return tell(whyNotMoved(refused));
      },
    );
  };

  return (
    <FormPage contentContainerStyle={styles.page}>
      {children(!isAsking && !isSent && !isSaving)}
      {move && (
        <FormTextInputWithAction
          required
          label={codeLabel}
          onPressLabel={sendLabel}
          onPress={() => ask(askForCode)}
          keyboardType="decimal-pad"
          autoComplete="one-time-code"
          maxLength={4}
          value={code}
          onChangeText={(text) => setCode(Common.onlyDigitalAsString(text))}
          isValid={isCodeValid}
          onSubmitEditing={sendCode}
        />
      )}
      <ButtonNext
        inverted
        label={t('save')}
        disabled={!move || !isCodeValid}
        isLoading={isSaving}
        onPress={sendCode}
      />
      <InfoModal
        isVisible={isResultShown}
        setIsVisible={setIsResultShown}
        isSuccess={!refusal}
        label={t(refusal ?? 'changes_have_been_saved')}
        onConfirm={() => !refusal && navigation.popToTop()}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({ page: { paddingTop: 15, gap: 8 } });
