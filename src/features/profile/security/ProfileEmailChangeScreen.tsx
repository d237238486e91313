import { useState } from 'react';
import { screenProps } from '#/app/services/screenProps';
import { session, User } from '#/app/services/session';
import { useText } from '#/i18n';
import { FormTextInput } from '#/ui/forms/FormTextInput';
import { ChangeByCode } from './ChangeByCode';
import { emailMove } from './requests';

const ADDRESS_FIELD = {
  required: true,
  keyboardType: 'email-address',
  autoCapitalize: 'none',
  autoCorrect: false,
} as const;

/** Keyboards add blanks and capitals of their own. */
const plain = (address: string) => address.trim().toLowerCase();

/** Gives the account another e-mail address. */
export default function ProfileEmailChangeScreen() {
  const t = useText();
  // Read once, when the page opens, so the field goes on showing the address that the change
  // started from even when the session's data is replaced.
  const [current] = useState(() => session.getData()?.email ?? '');
  const [wanted, setWanted] = useState('');
  const [repeated, setRepeated] = useState('');
  const isValid = User.isValidEmail(wanted);
  const isConfirmed = isValid && plain(repeated) === plain(wanted);
  return (
    <ChangeByCode
      move={isConfirmed ? emailMove(plain(wanted)) : undefined}
      objection={plain(wanted) === plain(current) ? 'more__email_same' : undefined}
      codeLabel={t('code')}
      sendLabel={t('send_email_code')}
      sentText="email_code__toast"
      onChanged={async () => void screenProps().getUser()}
    >
      {(editable) => (
        <>
          <FormTextInput label={t('current_email')} value={current} editable={false} />
          <FormTextInput
            {...ADDRESS_FIELD}
            label={t('more__email_new')}
            value={wanted}
            onChangeText={setWanted}
            isValid={isValid}
            error={t('incorrect_email_address')}
            editable={editable}
          />
          <FormTextInput
            {...ADDRESS_FIELD}
            label={t('repeat_email_address')}
            value={repeated}
            onChangeText={setRepeated}
            isValid={isConfirmed}
            // What is right so far isn't wrong yet.
            error={!plain(wanted).startsWith(plain(repeated)) && t('email_addresses_are_not_the_same')}
            editable={editable}
          />
        </>
      )}
    </ChangeByCode>
  );
}
