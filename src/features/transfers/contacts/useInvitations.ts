/*
 * Gathers consent and text, then opens the phone's messages for the given numbers. Without consent
 * it stops and raises `isAsking`; `agree` saves the consent and starts the invitation over.
 */
import { useState } from 'react';
import { showFailure } from '#/app/services/notices';
import { openAddress } from '#/app/services/openAddress';
import { ACTION_NAMES, recordAction } from '#/app/services/userActions';
import { useWork } from '#/app/services/useWork';
import { type Agreement, checkAgreements, setAgreements } from '#/features/onboarding';
import { invitationText, smsAddress } from './invitation';

const SCOPE = { origin: 'wallet_v2' } as const;
const CONSENT = 'affiliateProgram';

/**
 * Invites people by SMS. Whoever is rewarded for that has to have agreed to the programme: `consent` is what
 * to ask for first.
 */
export function useInvitations(numbers: string[]) {
  const [isLoading, run] = useWork();
  const [agreements, setShown] = useState<Agreement[]>([]);
  const [isAsking, setIsAsking] = useState(false);

  const invite = async () => {
    const [current, text] = await Promise.all([checkAgreements(SCOPE), invitationText()]);
    const consent = current?.find(({ name }) => name === CONSENT);
    // A missing consent entry is a failure, unlike one with value 0, which leads to the question.
    if (!current || !consent || !text) return showFailure();
    if (!Number(consent.value)) {
      setShown(current);
      return setIsAsking(true);
    }
    recordAction(ACTION_NAMES.RECOMMEND, 'InviteContacts', numbers);
    await openAddress(smsAddress(numbers, text));
  };

  /** Saves the consent, then invites. */
  const agree = async () => {
    // The whole list is saved, with just this one entry changed.
    const given = agreements.map((one) => (one.name === CONSENT ? { ...one, value: 1 } : one));
    // `invite` checks the agreements afresh, so the saved consent counts at once.
    if ((await setAgreements(given, SCOPE)) === 'done') await invite();
  };

  return {
    isLoading,
    // `agree` calls the bare `invite`, not this wrapped one, which would be a second run inside
    // its own.
    invite: () => run(invite),
    agree: () => run(agree),
    isAsking,
    setIsAsking,
    consent: agreements.find(({ name }) => name === CONSENT),
  };
}
