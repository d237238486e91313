import { type Form, newForm } from './changes';
import { onSessionEnd } from './endSession';

const forms = new Map<string, Form>();
onSessionEnd(() => forms.clear());

/** What the user fills in on a screen, with all confirmations that it opens. A link's order is one of its own. */
export function formOf(place: string): Form {
  if (!forms.has(place)) forms.set(place, newForm());
  return forms.get(place)!;
}

/** The screens that have been one form with this one: its steps. */
export function stepsOf(screenKey: string): string[] {
  const form = formOf(screenKey);
  return [...forms.keys()].filter((key) => forms.get(key) === form);
}

/** Who comes by a new way means something new, also where the screen is still open. */
export const beginForm = (screenKey: string) => void forms.delete(screenKey);

/** What was begun on the screen `from` goes on: both are one form. */
export const continueForm = (from: string, screenKey: string) => void forms.set(screenKey, formOf(from));
