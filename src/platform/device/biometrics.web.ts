import type { PromptTexts } from './biometrics';

/**
 * Browsers lend us no sensor. In a build for tests the address `?biometrics` brings a prompt that stands in
 * for it: whoever presses "Ok" counts as the owner.
 */
const isSimulated =
  process.env.EXPO_PUBLIC_KIT === '1' && new URLSearchParams(globalThis.location?.search).has('biometrics');

function button(label: string, answer: string): HTMLButtonElement {
  const element = document.createElement('button');
  element.textContent = label;
  element.value = answer;
  element.style.cssText = 'min-height: 44px; padding: 0 20px; margin: 0 8px; font: inherit';
  return element;
}

export const biometrics = {
  isSupported: async (): Promise<boolean> => isSimulated,

  authenticate: ({ title, hint, cancel }: PromptTexts): Promise<boolean> =>
    new Promise((settle) => {
      const dialog = document.createElement('dialog');
      dialog.setAttribute('aria-label', title);
      dialog.style.cssText =
        'padding: 24px; border: 0; border-radius: 16px; text-align: center; font: 16px sans-serif';
      const text = document.createElement('p');
      text.textContent = hint;
      const form = document.createElement('form');
      form.method = 'dialog';
      form.append(text, button(cancel, ''), button('Ok', 'ok'));
      dialog.append(form);
      dialog.addEventListener('close', () => {
        dialog.remove();
        settle(dialog.returnValue === 'ok');
      });
      document.body.append(dialog);
      dialog.showModal();
    }),
};
