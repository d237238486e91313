/*
 * Tells the user that the verification is finished and, on opening, records the first such end.
 */
import { useEffect } from 'react';
import { useNavigation } from '#/app/services/navigation';
import { Storage, settingsStorage } from '#/app/services/storage';
import { recordAction, recordEvent } from '#/app/services/userActions';
import { useText } from '#/i18n';
import { IdentityNotice } from './IdentityNotice';

async function recordFirstEnd(): Promise<void> {
  // Any stored value counts as recorded. The mark is written after both records, so later visits
  // stop here.
  if ((await settingsStorage.read('wasIdenfyEnd')) !== undefined) return;
  recordAction('IDENTITY', 'FirstVerificationEnd');
  recordEvent('first_verification_end');
  await settingsStorage.keep('wasIdenfyEnd', Storage.CONST.YES);
}

export default function IdentifySumUpScreen() {
  const t = useText();
  const navigation = useNavigation();
  useEffect(() => void recordFirstEnd(), []);
  return (
    <IdentityNotice
      picture="sumUp"
      heading="identity__successfull_summary_01"
      content="identity__successfull_summary_02"
      button={{
        label: t('go_back_home'),
        // Tells the home screen that the user comes from a finished verification.
        onPress: () => navigation.navigate('MemberHome', { wasVerificationFinished: true }),
      }}
    />
  );
}
