/*
 * Loads the insurer's consents for a product and lets the user tick them in two groups, required
 * and optional. `Consents` does the loading and passes the list to `ConsentForm`, which keeps the
 * ticks by consent code. On acceptance both groups go to `onAccept`, and the caller decides what
 * follows. While that runs, the caller sets `isBusy`, which freezes the ticks and shows the button
 * as loading.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { replaceAgreement } from '#/ui/blocks/agreementText';
import { LinkButton } from '#/ui/buttons/LinkButton';
import { useCard } from '#/ui/cards/useCard';
import { AgreementRow } from '#/ui/forms/AgreementRow';
import { Loaded } from '#/ui/Loaded';
import { font } from '#/ui/theme';
import { type Consent, fetchConsents, type GivenConsent, type InsuranceKind } from '../requests';
import { Heading, StepPage } from './StepPage';

/** Phrases of a consent, each with the document that it opens. */
type Links = Record<string, string>;

/** The insurer uses the wordings of the travel product for the additional consents of a life policy too. */
export const travelLinks = ({ terms, productInfo, dataProcessingCard }: Links): Links => ({
  'ogólnych warunkach ubezpieczenia travel world': terms,
  'dokumencie zawierającym informacje o produkcie': productInfo,
  'ogólne warunki ubezpieczenia travel world': terms,
  'kartą informacyjną rodo': dataProcessingCard,
});

interface ConsentsProps {
  optionalHeading: string;
  /**
   * Without `optional`, the texts of the additional consents have no phrases to link.
   */
  links: { required: Links; optional?: Links };
  buttonLabel: string;
  isBusy: boolean;
  /** Gets all consents, ticked or not, each group in the insurer's order. */
  onAccept: (required: GivenConsent[], optional: GivenConsent[]) => void;
}

function ConsentForm({
  consents,
  optionalHeading,
  links,
  buttonLabel,
  isBusy,
  onAccept,
}: ConsentsProps & { consents: Consent[] }) {
  const card = useCard();
  // Starts empty: a code that is absent counts as not ticked.
  const [ticks, setTicks] = useState<Record<string, boolean>>({});
  const required = consents.filter((consent) => consent.template_required);
  const optional = consents.filter((consent) => !consent.template_required);
  // The length is checked because `every` is true for an empty list: without it, consents with no
  // required one among them would enable the button at once.
  const isComplete = required.length > 0 && required.every(({ code }) => ticks[code]);

  // `!!` turns a consent that was never touched into false, so it is sent as refused rather than
  // without a value.
  const given = (list: Consent[]) => list.map(({ code }) => ({ code, value: !!ticks[code] }));
  // What is ticked stays what was sent, while the insurer looks at it.
  const tick = (list: Consent[], value: boolean) => {
    // The new values are laid over the earlier ticks, so a row changes its own code alone. The
    // link that ticks everything passes the whole list in one call, since separate calls within
    // one render would all start from the same `ticks` and only the last would remain.
    if (!isBusy) setTicks({ ...ticks, ...Object.fromEntries(list.map(({ code }) => [code, value])) });
  };

  // An empty group disappears together with its heading. The keys and values of `phrases` come in
  // the same order, so the phrase and the document at one index belong together.
  const group = (heading: string, list: Consent[], phrases: Links = {}) =>
    list.length > 0 && (
      <View style={[card, styles.group]}>
        <Heading>{heading}</Heading>
        {list.map((consent) => (
          <AgreementRow
            key={consent.code}
            content={replaceAgreement({
              text: consent.description,
              keyWords: Object.keys(phrases),
              links: Object.values(phrases),
            })}
            required={consent.template_required}
            value={!!ticks[consent.code]}
            onChangeValue={(value) => tick([consent], value)}
          />
        ))}
      </View>
    );

  return (
    <StepPage
      button={{
        label: buttonLabel,
        disabled: !isComplete,
        isLoading: isBusy,
        onPress: () => onAccept(given(required), given(optional)),
      }}
    >
      <LinkButton
        label="Zaznacz wszystkie zgody"
        labelStyle={font(16)}
        onPress={() => tick(consents, true)}
      />
      {group('Zgody obowiązkowe', required, links.required)}
      {group(optionalHeading, optional, links.optional)}
    </StepPage>
  );
}

/** The step at which the insurer's consents for a product are given. */
export function Consents({
  kind,
  productId,
  ...form
}: ConsentsProps & { kind: InsuranceKind; productId: string }) {
  // Stays the same function until the kind or the product changes, so a render caused by `isBusy`
  // doesn't hand `Loaded` a new one.
  const load = useCallback(() => fetchConsents(kind, productId), [kind, productId]);
  return <Loaded load={load}>{(consents) => <ConsentForm consents={consents} {...form} />}</Loaded>;
}

const styles = StyleSheet.create({ group: { marginTop: 12, paddingHorizontal: 15, paddingBottom: 10 } });
