/*
 * Collects a new phone number typed twice and hands it to ChangeByCode as a move. The number kept
 * on the device is read before the form appears: it gives the form its first area code and the
 * digits that the new number is compared with. After a successful change the new number is kept
 * under the same two keys, in place of the old one.
 */
import { useState } from 'react';
import { Common } from '#/app/services/common';
import { Country } from '#/app/services/country';
import { walletStorage } from '#/app/services/storage';
import { useText } from '#/i18n';
import { PhoneNumberField } from '#/ui/forms/NumberFields';
import { Loaded } from '#/ui/Loaded';
import { ChangeByCode } from './ChangeByCode';
import { confirms, isWhole, type PhoneNumber } from './newNumber';
import { phoneMove } from './requests';

/**
 * A key with nothing kept under it gives an empty string, so the form can count on text in both
 * halves.
 */
const readCurrent = async (): Promise<PhoneNumber> => ({
  areaCode: (await walletStorage.read<string>('areaCode')) ?? '',
  mobilePhone: (await walletStorage.read<string>('mobilePhone')) ?? '',
});

/** The next login begins with it. */
const keepCurrent = ({ areaCode, mobilePhone }: PhoneNumber) =>
  Promise.all([walletStorage.keep('areaCode', areaCode), walletStorage.keep('mobilePhone', mobilePhone)]);

/** Moves the account to another number. */
export default function ProfilePhoneChangeScreen() {
  // The form takes its first state from `current`, and an initial state is used only once. The
  // reading therefore has to be over before the form is mounted.
  return <Loaded load={readCurrent}>{(current) => <PhoneChange current={current} />}</Loaded>;
}

function PhoneChange({ current }: { current: PhoneNumber }) {
  const t = useText();
  // Begins with the user's own area code but without digits: 48 and 600700800 become 48 and an
  // empty string.
  const [wanted, setWanted] = useState({ ...current, mobilePhone: '' });
  // Equal to `wanted` only at the start. A country chosen in one field doesn't change the other,
  // and the two have to agree in the area code as well.
  const [repeated, setRepeated] = useState(wanted);
  // Only the repetition is checked for its length, and that is enough: when both halves agree, the
  // wanted number is whole too.
  const isConfirmed = confirms(repeated, wanted);
  const isCurrent = wanted.mobilePhone === current.mobilePhone;
  return (
    <ChangeByCode
      move={isConfirmed ? phoneMove(wanted.areaCode, wanted.mobilePhone) : undefined}
      objection={isCurrent ? 'the_current_and_previous_phones_are_the_same' : undefined}
      codeLabel={t('sms_code')}
      sendLabel="Wyślij Email"
      sentText="message_with_a_code_has_been_sent"
      onChanged={() => keepCurrent(wanted)}
    >
      {(editable) => (
        <>
          <NumberField
            label={t('give_your_new_phone_number')}
            number={wanted}
            onChange={setWanted}
            isValid={isWhole(wanted)}
            error={t('wrong_phone')}
            editable={editable}
          />
          <NumberField
            label={t('confirm_a_new_phone_number')}
            number={repeated}
            onChange={setRepeated}
            isValid={isConfirmed}
            error={t('the_new_phone_is_incorrect')}
            editable={editable}
          />
        </>
      )}
    </ChangeByCode>
  );
}

/**
 * The two halves are edited by separate controls but reported as one number: each handler puts its
 * new half beside the other half as last rendered. Choosing another country thus keeps the digits
 * typed so far, which are then judged by that country's rules.
 */
function NumberField({
  number: { areaCode, mobilePhone },
  onChange,
  ...field
}: {
  label: string;
  number: PhoneNumber;
  onChange: (number: PhoneNumber) => void;
  isValid: boolean;
  error: string;
  editable: boolean;
}) {
  return (
    <PhoneNumberField
      {...field}
      required
      areaCode={areaCode}
      // Only with these can one log in.
      areaCodeMode="prefixes"
      areaCodeOnSelect={(country) => onChange({ areaCode: String(country.areaCode), mobilePhone })}
      validators={Country.getValidatorsByAreaCode(areaCode)}
      maskName="mobilePhoneMask"
      value={mobilePhone}
      onChangeText={(text) => onChange({ areaCode, mobilePhone: Common.onlyDigitalAsString(text) })}
    />
  );
}
