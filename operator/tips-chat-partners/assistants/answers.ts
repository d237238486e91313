/*
 * Answers the assistants' chats with texts written in advance, without looking at the question.
 * The assistant's number picks its own tip, the number of the question picks between that tip and
 * the common texts, and the notice that this is a demonstration goes before each answer.
 */
import type { Language } from '../../shared/area';

type Words = Record<Language, string>;

/**
 * Put before every answer and not only the first, so an answer read on its own still says what it
 * is.
 */
const DEMONSTRATION: Words = {
  pl: 'To tylko demonstracja: nie czytam pytań i odpowiadam przygotowanymi tekstami.',
  en: "This is only a demonstration: I don't read questions, and I answer with prepared texts.",
};

/** One for each assistant, in the order of their numbers. */
const OWN: Words[] = [
  {
    pl: 'Duże zadanie łatwiej zacząć, gdy podzielisz je na kroki po kwadransie. Zapisz pierwszy i zrób go od razu.',
    en: 'A big task is easier to begin when you cut it into steps of a quarter of an hour. Write down the first and do it now.',
  },
  {
    pl: 'Przez miesiąc zapisuj wydatki i podziel je na stałe i zmienne. Odkładaj w dniu wypłaty, a wydawaj to, co zostanie.',
    en: 'Note your expenses for a month and sort them into fixed and changing ones. Save on payday, and spend what is left.',
  },
  {
    pl: 'Zachowuj umowy, paragony i korespondencję, a reklamacje składaj na piśmie. W konkretnej sprawie poradź się prawnika.',
    en: 'Keep contracts, receipts and letters, and make complaints in writing. For a case of your own, ask a lawyer.',
  },
  {
    pl: 'Stałe pory snu i codzienny spacer to dobry początek. Z dolegliwościami zgłoś się do lekarza.',
    en: 'Regular sleep and a daily walk are a good start. If something hurts or worries you, see a doctor.',
  },
  {
    pl: 'Wykres m15 pokazuje nastrój ostatnich godzin, a D1 ostatnich miesięcy. Nie znam żadnych notowań i nie doradzam w inwestycjach.',
    en: 'The m15 chart shows the mood of the last hours, and D1 that of the last months. I know no prices and give no investment advice.',
  },
  {
    pl: 'Zaplanuj jedną atrakcję na przedpołudnie i jedną na popołudnie. Resztę dnia zostaw na to, co znajdziesz po drodze.',
    en: 'Plan one sight for the morning and one for the afternoon. Leave the rest of the day for what you find on the way.',
  },
  {
    pl: 'Dziesięć minut dziennie daje więcej niż godzina raz w tygodniu. Powtórz nowe słowa jutro, za tydzień i za miesiąc.',
    en: 'Ten minutes a day do more than an hour once a week. Repeat new words tomorrow, in a week and in a month.',
  },
];

/**
 * These follow the assistant's own tip in the cycle, so adding one here makes the cycle longer for
 * every assistant.
 */
const COMMON: Words[] = [
  {
    pl: 'Ta rozmowa zostaje w historii, którą znajdziesz w menu u góry. Możesz do niej wrócić i pytać dalej.',
    en: 'This conversation stays in your history, which is in the menu at the top. You can come back to it and go on.',
  },
  {
    pl: 'W menu u góry zobaczysz też swój plan i liczbę pytań zadanych dzisiaj.',
    en: 'The menu at the top also shows your plan, and how many questions you have asked today.',
  },
];

/**
 * Follows the list, so an assistant added there is counted too. Add at the end: an entry put in
 * the middle would shift the tips of all the later numbers.
 */
export const ASSISTANTS = OWN.length;

/** The answer to a room's question number `turn`, counted from 0. */
export function preparedAnswer(chatId: number, turn: number, reader: Language): string {
  // Assistants are numbered from 1 and the list from 0. `chatId` must lie between 1 and
  // `ASSISTANTS`: for another number the first entry is undefined, and the answer to question 0
  // throws.
  const texts = [OWN[chatId - 1], ...COMMON];
  // With three texts the answers repeat after three questions: 0 gives the assistant's tip, 1 and
  // 2 the common texts, and 3 the tip again. For question 4, 4 % 3 is 1, which is the text about
  // the history.
  return `${DEMONSTRATION[reader]}\n\n${texts[turn % texts.length][reader]}`;
}
