/*
 * Gathers the assistants' routes and fills the demo accounts with past conversations and a paid
 * plan. The conversations are written straight into the records that the stream and the plans
 * read, in the shape the stream itself would store.
 */
import type { Demo, Language } from '../../shared/area';
import { DAY } from '../../shared/clock';
import type { Account } from '../../shared/state';
import { preparedAnswer } from './answers';
import { chatPlans } from './plans';
import { talker } from './records';
import { chatStream } from './stream';

export const assistants = [chatStream, chatPlans];

/** Anna and Lena have talked to an assistant before; Piotr has the paid plan. */
export const assistantDemo: Demo = ({ state, clock }, { anna, piotr }) => {
  const talk = (account: Account, chatId: number, daysAgo: number, reader: Language, questions: string[]) => {
    // The room's id comes from its age alone, so two talks of one account need different ages.
    // Being days old, they use up none of today's questions.
    const room = { chatId, roomId: `demo${daysAgo}`, at: clock.now() - daysAgo * DAY };
    for (const [turn, question] of questions.entries()) {
      const answer = preparedAnswer(chatId, turn, reader);
      talker(state, account).exchanges.push({ ...room, id: `${room.roomId}-${turn}`, question, answer });
    }
  };
  talk(anna, 1, 12, 'pl', ['Jak zabrać się do porządków w piwnicy?']);
  talk(anna, 2, 9, 'pl', ['Od czego zacząć domowy budżet?', 'Gdzie znajdę tę rozmowę?']);
  const lena = state.accounts.find(({ provider }) => provider === 'google')!;
  talk(lena, 6, 20, 'en', ['What should I pack for a week in the mountains?']);
  // Pushed after the older talk, because the list of rooms reverses the stored order instead of
  // sorting by time.
  talk(lena, 6, 3, 'en', ['What is worth seeing in Gdańsk on a weekend?', 'Can I find this again later?']);
  talker(state, piotr).paidUntil = clock.now() + 18 * DAY;
};
