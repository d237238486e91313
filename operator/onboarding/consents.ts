/*
 * Lists the consents a user can give and stores their choices. The texts are fixed in CONSENTS,
 * while the answers are kept in the account's agreements under the consent's name. Two services
 * offer the same list in slightly different shapes, and both build it with the same function, so a
 * change there reaches both.
 */
import { z } from 'zod';
import { anything, language, type Operator, origin } from '../shared/http';
import type { Account } from '../shared/state';

interface Consent {
  /**
   * The key in the account's agreements and the end of the uuid that the app gets. Renaming one
   * would detach the answers already stored under it.
   */
  name: string;
  required?: true;
  /** `[page|words]` links to one of the operator's documents. */
  text: { pl: string; en: string };
}

/** In the order that the app shows them; the referral programme's stays the fifth. */
const CONSENTS: Consent[] = [
  {
    name: 'general',
    required: true,
    text: {
      pl: 'Oświadczam, że zapoznałem/am się z [terms|Regulaminem aplikacji], [cashback-terms|Regulaminem Cashback], [payment-services|Umową ramową o świadczenie usług płatniczych] oraz [privacy|Zasadami przetwarzania danych osobowych] i akceptuję ich treść.',
      en: 'I have read and accepted the [terms|Application Terms], the [cashback-terms|Cashback Terms], the [payment-services|General Agreement on Payment Services] and the [privacy|Personal Data Processing Rules].',
    },
  },
  {
    name: 'directMarketing',
    text: {
      pl: 'Wyrażam zgodę na kontaktowanie się ze mną przez Brellum w celach marketingowych za pomocą telekomunikacyjnych urządzeń końcowych, których używam ([marketing|czytaj więcej]).',
      en: 'I consent to being contacted by Brellum for marketing purposes through the telecommunications terminal equipment that I use ([marketing|read more]).',
    },
  },
  {
    name: 'profiling',
    text: {
      pl: 'Wyrażam zgodę na przetwarzanie moich danych osobowych przez Brellum, w tym na profilowanie, w celu automatycznego dopasowania oferty na podstawie danych o moich transakcjach i niedokończonych zakupach.',
      en: 'I consent to Brellum processing my personal data, including profiling, to adapt its offer to me automatically on the basis of my transactions and unfinished purchases.',
    },
  },
  {
    name: 'partnersMarketing',
    text: {
      pl: 'Wyrażam zgodę na przetwarzanie moich danych osobowych przez Brellum i udostępnianie ich partnerom biznesowym Brellum w celach marketingowych tych partnerów ([partners|czytaj więcej]).',
      en: "I consent to Brellum processing my personal data and sharing it with Brellum's business partners for their marketing purposes ([partners|read more]).",
    },
  },
  {
    name: 'affiliateProgram',
    text: {
      pl: 'Znam [referral-terms|Regulamin programu poleceń] i [referral-details|Szczegółowy regulamin programu poleceń] i akceptuję ich treść. Ta zgoda jest wymagana, aby wziąć udział w programie.',
      en: 'I have read and accept the [referral-terms|Referral Programme Terms] and the [referral-details|Detailed Referral Programme Terms]. This consent is required to take part in the programme.',
    },
  },
];

/** The consents of the user, given at registration, after a login when one is missing, and in the profile. */
export function consents({ service }: Operator) {
  const main = service('laravel-wallet');
  const asked = z.object({ group: z.string(), origin: z.string(), name: z.string().optional() });

  // Any group but general gives an empty list, not a refusal. A missing or empty name selects all
  // consents. In the texts, [terms|Application Terms] becomes a link to the operator's document
  // called terms, with Application Terms as its words; the link takes its origin from the request.
  // A consent that has not been answered yet is shown with the value 0, just like a refused one.
  const list = (account: Account, body: z.output<typeof asked>, context: Parameters<typeof origin>[0]) =>
    CONSENTS.filter(() => body.group === 'general')
      .filter(({ name }) => !body.name || body.name === name)
      .map(({ name, required, text }) => ({
        uuid: `consent-${name}`,
        name,
        type: 'agreements',
        group: 'general',
        description: {
          translation: text[language(context)].replace(
            /\[([\w-]+)\|([^\]]+)\]/g,
            `<a href="${origin(context)}/operator/documents/$1">$2</a>`,
          ),
        },
        required: required ? 1 : 0,
        value: account.agreements[name] ? 1 : 0,
      }));

  main.user('/wallet/agreements/check-agreement', asked, ({ account, body, context }) => ({
    data: { agreements: list(account, body, context) },
  }));
  // Here the list stands without the data wrapper, and each description is the bare text instead
  // of an object with a translation.
  service('wallet').user('/wallet/agreements/get', asked, ({ account, body, context }) => ({
    agreements: list(account, body, context).map((consent) => ({
      ...consent,
      description: consent.description.translation,
    })),
  }));

  const chosen = z.object({
    agreements: z.array(
      z.object({
        name: z.string(),
        value: z.union([z.boolean(), z.literal([0, 1, '0', '1'])]),
      }),
    ),
  });
  main.user('/wallet/agreements/set-agreement', chosen, ({ account, body }) => {
    // Unknown names are skipped without a refusal, and the others in the same request are still
    // saved. Consents that the request doesn't name keep their value.
    for (const { name, value } of body.agreements)
      if (CONSENTS.some((consent) => consent.name === name))
        account.agreements[name] = value === true || Number(value) === 1;
    return { status: 'ok' };
  });

  // Answers no for every user, without looking at the account.
  main.user('/wallet/users/is-user-should-bonus', anything, () => ({
    data: { is_user_should_bonus: false, message: '' },
  }));
}
