/*
 * Builds the consents that an applicant sees for a lender, in the reader's language, and lists the
 * ones that an application has to contain. The texts are shared, while the shape and the
 * identifiers differ by lender. The identifiers shown and the required list are written separately
 * and must be changed together.
 */
import type { Language } from '../../shared/area';
import type { Provider } from './forms';

const texts = {
  pl: {
    declarations: 'Oświadczenia',
    assessment: 'Ocena zdolności kredytowej',
    marketing: 'Zgody marketingowe',
    // The texts contain markup, and the address is put into it as it stands, so it has to be fit
    // for an HTML attribute.
    form: (address: string) => `Znam <a href="${address}">formularz informacyjny</a> pożyczki.`,
    data: 'Zgadzam się na przetwarzanie moich danych <b>w celu rozpatrzenia wniosku</b>.',
    registers: 'Upoważniam pożyczkodawcę do zapytania o mnie:',
    credits: 'w rejestrze kredytów,',
    debts: 'w rejestrze dłużników.',
    offers: 'Chcę otrzymywać oferty pożyczkodawcy.',
    byMail: 'E-mailem',
    byPhone: 'Telefonicznie',
  },
  en: {
    declarations: 'Declarations',
    assessment: 'Credit assessment',
    marketing: 'Marketing consents',
    form: (address: string) => `I have read the loan's <a href="${address}">information form</a>.`,
    data: 'I agree to the processing of my data <b>to consider this application</b>.',
    registers: 'I authorise the lender to ask about me:',
    credits: 'at the register of credits,',
    debts: 'at the register of debtors.',
    offers: "I want to receive the lender's offers.",
    byMail: 'By email',
    byPhone: 'By phone',
  },
};

/** Each lender has a form of its own for them: Aasa a list under titles, NetCredit a map. */
export function consentsOf(provider: Provider, reader: Language, origin: string) {
  const t = texts[reader];
  const form = t.form(`${origin}/operator/documents/loan-information-form`);
  if (provider === 'aasa')
    return [
      { title: t.declarations, name: 'form', required: true, content: form },
      { title: t.declarations, name: 'data', required: true, content: t.data },
      {
        title: t.assessment,
        name: 'registers',
        required: true,
        content: t.registers,
        groups: [t.credits, t.debts],
      },
      { title: t.marketing, name: 'offers', required: false, content: t.offers },
    ];
  // These two differ in the mark alone. A group of consents spreads one of them and adds its
  // members, each with a mark of its own.
  const needed = (text: string) => ({ text, mandatory: true });
  const free = (text: string) => ({ text, mandatory: false });
  return {
    1: needed(form),
    2: needed(t.data),
    3: { ...needed(t.registers), consents: { 31: needed(t.credits), 32: needed(t.debts) } },
    4: { ...free(t.offers), consents: { 41: free(t.byMail), 42: free(t.byPhone) } },
  };
}

/**
 * The two groups of Aasa's registers consent have no names, and count here as registers0 and
 * registers1. The marketing consents are left out because they are optional. An Aasa application
 * with registers but without its two groups is refused.
 */
export const REQUIRED_CONSENTS: Record<Provider, string[]> = {
  aasa: ['form', 'data', 'registers', 'registers0', 'registers1'],
  netcredit: ['1', '2', '3', '31', '32'],
};
