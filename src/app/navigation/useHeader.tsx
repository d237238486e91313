/*
 * Turns a row of the route tables into the title and header of a screen. Page calls useTitle first
 * and hands the result to useHeader, which chooses by the row's header kind and the user's status.
 */
import type { ReactElement } from 'react';
import type { Entry } from '#/app/services/navigation/go';
import { backFrom, navigate } from '#/app/services/navigation/service';
import { type NavigatorName, rowOf, type Words } from '#/app/services/navigation/tables';
import { useScreenProps } from '#/app/services/screenProps';
import { useText } from '#/i18n';
import { StackHeader } from '#/ui/headers/StackHeader';
import { VerifyAccountHeader } from '#/ui/headers/VerifyAccountHeader';

/** The title that the tables give a screen, in the language of now. */
export function useTitle(navigator: NavigatorName, { name, params = {} }: Entry): string {
  const t = useText();
  const { title } = rowOf(navigator, name);
  const words: Words | undefined = typeof title === 'function' ? title(params) : title;
  // A plain string is a key to translate; an object brings its text ready made. A row without a
  // title gives an empty string.
  return typeof words === 'string' ? t(words) : (words?.text ?? '');
}

/** The header that the tables give a screen now; nothing where the screen has the whole height. */
export function useHeader(
  navigator: NavigatorName,
  route: Entry,
  title: string,
  hasScreenBelow: boolean,
): ReactElement | null {
  const isUnverified = useScreenProps((props) => props.status === 'active');
  const { header = 'standard', back: way } = rowOf(navigator, route.name);
  // An entry in the table outranks the stack: "none" hides the button even with a screen below,
  // and any other way shows it even with nothing below.
  const back = {
    goBack: () => void backFrom(navigator, route),
    backButton: way ? way !== 'none' : hasScreenBelow,
  };

  // While the status is "active", both kinds ask for verification. Afterwards "verifyOrStandard"
  // falls through to the standard header, and "verify" leaves none.
  if (isUnverified && (header === 'verify' || header === 'verifyOrStandard')) {
    return <VerifyAccountHeader onPress={() => navigate('MemberHome', { shouldVerify: true })} {...back} />;
  }
  if (header === 'none' || header === 'verify') return null;
  return <StackHeader title={title} barless={header === 'barless'} {...back} />;
}
