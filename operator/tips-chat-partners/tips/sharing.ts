/*
 * Lets an owner list a company's members, invite another user, admit them and take their access
 * away. Access is given in two steps: share-invitation stores a code with the company and texts it
 * to the guest, then share checks the code that the owner passes on and adds the guest as a
 * 'user'. The invitation kept in `company.invitations` links the two requests. Each route asks
 * companyFor for the owner's role first.
 */
import type { Context } from 'hono';
import { z } from 'zod';
import { anything, language, type Operator, Reply } from '../../shared/http';
import { sendSms } from '../../shared/messages';
import { codeFor, judgeCode } from '../../shared/sentCodes';
import { accountByPhone, fullName, isInUse } from '../../shared/state';
import { addMember, companyFor, memberOf } from './records';
import { tipsService } from './service';

const NO_SUCH_USER = 1500;

const REFUSALS = {
  hasAccess: { pl: 'Ta osoba ma już dostęp do firmy', en: 'This person already has access to the company' },
  wrongCode: { pl: 'Kod jest błędny lub wygasł', en: 'The code is wrong or has expired' },
  notNow: {
    pl: 'Za dużo kodów dla tego numeru. Spróbuj później',
    en: 'Too many codes for this number. Try again later',
  },
  notShared: { pl: 'Tej osobie nie udostępniono firmy', en: "The company isn't shared with this person" },
};

const refusal = (context: Context, reason: keyof typeof REFUSALS) =>
  new Reply(400, { error: REFUSALS[reason][language(context)] });

/** Nine digits are a Polish number. */
const person = z.object({
  phone_number: z
    .string()
    .regex(/^\+?\d{9,15}$/)
    .transform((number) => number.replace('+', '').replace(/^\d{9}$/, '48$&')),
});

/** The owner gives access to a company with a code that the other person gets by SMS and tells them. */
export function tipsSharing(operator: Operator) {
  const { state } = operator;
  const tips = tipsService(operator);
  const COMPANY = '/v2/companies/:company';

  tips.bearer(`GET ${COMPANY}/users`, anything, ({ account, params }) => ({
    data: companyFor(state, account, params.company, 'owner').members.map(({ mobilePhone, role, since }) => ({
      phone_number: mobilePhone,
      role,
      created_at: new Date(since).toISOString(),
    })),
  }));

  tips.bearer(`${COMPANY}/share-invitation`, person, ({ account, params, body, context }) => {
    const company = companyFor(state, account, params.company, 'owner');
    const guest = accountByPhone(state, body.phone_number);
    if (!guest || !isInUse(guest)) return new Reply(400, { code: NO_SUCH_USER, error: 'No such user' });
    if (memberOf(company, guest)) return refusal(context, 'hasAccess');
    // Asked for after the other checks, so a refused request uses up no code. If none can be sent
    // now, an earlier invitation stays as it was.
    const sent = codeFor(operator, guest.mobilePhone);
    if (!sent) return refusal(context, 'notNow');
    // A guest has at most one invitation per company, so a new code replaces the previous one.
    company.invitations = [
      ...company.invitations.filter(({ uuid }) => uuid !== guest.uuid),
      { uuid: guest.uuid, ...sent },
    ];
    sendSms(
      operator,
      sent.to,
      `${sent.code} to kod, z którym ${fullName(account)} udostępni Ci firmę ${company.name} w Twirlo.`,
    );
    return { status: 'ok' };
  });

  tips.bearer(
    `${COMPANY}/share`,
    person.extend({ code: z.string() }),
    ({ account, params, body, context }) => {
      const company = companyFor(state, account, params.company, 'owner');
      const guest = accountByPhone(state, body.phone_number);
      // For an unknown number the uuid is undefined and matches no invitation, so the request ends
      // in a refusal like that for a wrong code, without telling that the user doesn't exist.
      const invitation = company.invitations.find(({ uuid }) => uuid === guest?.uuid);
      const verdict = judgeCode(operator, invitation, body.code);
      if (!guest || verdict !== 'right')
        return refusal(context, verdict === 'notNow' ? 'notNow' : 'wrongCode');
      // Taken out on success, so the same code can't admit the guest again after their access is
      // withdrawn.
      company.invitations = company.invitations.filter((other) => other !== invitation);
      addMember(operator, company, guest, 'user');
      return { status: 'ok' };
    },
  );

  tips.bearer(`${COMPANY}/unshare`, person, ({ account, params, body, context }) => {
    const company = companyFor(state, account, params.company, 'owner');
    // Matches the number stored when the member joined, which is also the one the users route
    // lists, and not the account's present number.
    const member = company.members.find(({ mobilePhone }) => mobilePhone === body.phone_number);
    // Covers both a number that isn't among the members and the owner's own, so a company can't
    // lose its owner here.
    if (member?.role !== 'user') return refusal(context, 'notShared');
    company.members = company.members.filter((other) => other !== member);
    return { status: 'ok' };
  });
}
