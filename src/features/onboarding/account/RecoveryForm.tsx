/*
 * Draws the fields that a reason needs, checks them and sends the request. The typed values belong
 * to the parent: each field hands up a whole new copy of the data, which comes back as a prop.
 * Only the state of the request lives here, namely whether it is under way and how many attempts a
 * mismatch has left. Success goes to the parent through `onSent`, while a mismatch is shown above
 * the button.
 */
import { useState } from 'react';
import { Country } from '#/app/services/country';
import { User } from '#/app/services/session';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormTextInput } from '#/ui/forms/FormTextInput';
import { PhoneNumberField } from '#/ui/forms/NumberFields';
import { LiveText } from '#/ui/LiveText';
import { useRoomForText } from '#/ui/PhoneFrame';
import { font, usePalette } from '#/ui/theme';
import { isComplete, type PhoneNumber } from '../phone/phoneNumber';
import { askRecovery, type Reason } from './requests';

/** What the user has typed so far. */
export interface RecoveryData {
  /** The number that the account has. */
  phone: PhoneNumber;
  /**
   * Filled in and sent only when the reason is 'phone'.
   */
  newPhone: PhoneNumber;
  /**
   * Kept just as typed. The blanks around it are cut off on sending.
   */
  email: string;
}

/**
 * The validators depend on the area code, so a number is judged anew when another code is chosen.
 */
const isRight = (phone: PhoneNumber) => isComplete(phone, Country.getValidatorsByAreaCode(phone.areaCode));

/**
 * Plain joining of strings: '48' and '600100400' give '48600100400'.
 */
const digits = ({ areaCode, mobilePhone }: PhoneNumber) => areaCode + mobilePhone;

/** Asks the operator to send the owner of an account the link that lets them in again. */
export function RecoveryForm({
  reason,
  data,
  onChange,
  onSent,
}: {
  reason: Reason;
  data: RecoveryData;
  onChange: (data: RecoveryData) => void;
  onSent: () => void;
}) {
  const t = useText();
  const { amount } = usePalette();
  // Undefined means that no mismatch has been reported. A 0 is a count like the others and is
  // shown, hence the comparison with undefined below. The count goes when the card closes.
  const [attemptsLeft, setAttemptsLeft] = useState<number>();
  const [isSending, setIsSending] = useState(false);

  const { phone, newPhone, email } = data;
  const isMove = reason === 'phone';
  const isEmail = User.isValidEmail(email);
  // For the other reasons the present number is enough. A new number or email left half typed in
  // the 'phone' card doesn't hold them up.
  const isReady = isRight(phone) && (!isMove || (isRight(newPhone) && isEmail));

  const send = () => {
    setIsSending(true);
    // The count of the last try would otherwise stand there while the next one is under way.
    setAttemptsLeft(undefined);
    // Built for every reason but spread into the body for a move only: spreading `false` adds no
    // fields.
    const move = { newMobilePhone: digits(newPhone), email: email.trim() };
    // The setter itself takes the mismatch, so the number of attempts in the answer lands in the
    // state and shows the alert.
    void askRecovery(
      { reason, mobilePhone: digits(phone), ...(isMove && move) },
      { onSent, onMismatch: setAttemptsLeft, onEnd: () => setIsSending(false) },
    );
  };

  return (
    <>
      <PhoneInput
        label={t(isMove ? 'enter_the_previous_phone_number' : 'give_your_phone_number')}
        phone={phone}
        onChange={(phone) => onChange({ ...data, phone })}
      />
      {isMove && (
        <>
          <PhoneInput
            label={t('give_your_new_phone_number')}
            phone={newPhone}
            onChange={(newPhone) => onChange({ ...data, newPhone })}
          />
          <FormTextInput
            label={t('email')}
            value={email}
            onChangeText={(email) => onChange({ ...data, email })}
            isValid={email ? isEmail : 'empty'}
            required
            keyboardType="email-address"
            autoComplete="email"
            autoCapitalize="none"
            autoCorrect={false}
          />
        </>
      )}
      {attemptsLeft !== undefined && (
        <LiveText role="alert" style={[font(14), { textAlign: 'center', paddingTop: 8, color: amount.out }]}>
          {t('account_recovery__remaining')}
          {attemptsLeft}
        </LiveText>
      )}
      <ButtonNext inverted label={t('send')} disabled={!isReady} isLoading={isSending} onPress={send} />
    </>
  );
}

function PhoneInput({
  label,
  phone,
  onChange,
}: {
  label: string;
  phone: PhoneNumber;
  onChange: (phone: PhoneNumber) => void;
}) {
  // A 23rd of the room, rounded down and at most 16: a room of 345 gives size 15, and from 368 on
  // it stays 16.
  const room = useRoomForText();
  // An empty field counts as 'empty' rather than wrong. Changing the number keeps the area code
  // and the other way round, since each handler copies the rest of `phone`.
  return (
    <PhoneNumberField
      label={label}
      // The card leaves it less room than other screens do, and the whole number is seen at once.
      fontSize={Math.min(16, Math.floor(room / 23))}
      value={phone.mobilePhone}
      onChangeText={(mobilePhone) => onChange({ ...phone, mobilePhone })}
      isValid={phone.mobilePhone ? isRight(phone) : 'empty'}
      required
      validators={Country.getValidatorsByAreaCode(phone.areaCode)}
      maskName="mobilePhoneMask"
      areaCode={phone.areaCode}
      areaCodeMode="prefixes"
      areaCodeOnSelect={({ areaCode }) => onChange({ ...phone, areaCode: String(areaCode) })}
    />
  );
}
