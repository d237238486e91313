import { Common } from '#/app/services/common';
import { isTranslation, t, useText } from '#/i18n';

function textOf(prefix: string, name: string | null): string {
  const key = prefix + Common.handleCategoryName(name);
  return isTranslation(key) ? t(key) : (name ?? '');
}

const TEXTS = {
  category: (name: string | null) => textOf('category__', name),
  group: (name: string | null) => textOf('category_group__', name),
};

/** Categories and their groups in the user's language; those that the app doesn't know, as the server names them. */
export function useCategoryTexts(): typeof TEXTS {
  useText();
  return TEXTS;
}
