import { type Cancel, clock } from '#/app/services/clock';
import { onSessionEnd } from '#/app/services/endSession';
import type { PersonalData } from '#/app/services/personalData';
import { session } from '#/app/services/session';
import { settingsStorage } from '#/app/services/storage';
import { cipher } from '#/platform/storage/cipher';

type UserId = number | string;

const presentUser = () => session.getData()?.user_id;

/** Unfinished answers, encrypted on the device. Only their owner gets them back; what can't be read is none. */
export function sealedDraft<Answers>(keyOf: (userId: UserId) => string, quietFor: number) {
  let pending: { cancel: Cancel; write: () => void } | undefined;
  // Sealing takes time: a removal must not overtake a write.
  let lastTask: Promise<unknown> = Promise.resolve();
  const inTurn = <Result>(task: () => Promise<Result>) => {
    const result = lastTask.then(task).catch(() => undefined);
    lastTask = result;
    return result;
  };

  const dropPending = () => {
    pending?.cancel();
    pending = undefined;
  };
  onSessionEnd(dropPending);

  return {
    /** Writes the answers as they are after a quiet while, even if their screen has gone by then. */
    keepSoon(answers: () => Answers): void {
      dropPending();
      const userId = presentUser();
      if (userId === undefined) return;
      const write = () => {
        dropPending();
        const text = JSON.stringify({ userId, answers: answers() });
        void inTurn(async () => settingsStorage.setItem(keyOf(userId), await cipher.seal(text)));
      };
      pending = { cancel: clock.after(quietFor, write), write };
    },

    async read(): Promise<Answers | undefined> {
      pending?.write();
      const userId = presentUser();
      if (userId === undefined) return undefined;
      return inTurn(async () => {
        const sealed = await settingsStorage.getItem(keyOf(userId));
        const kept = sealed && JSON.parse(await cipher.open(sealed));
        return kept?.userId === userId ? (kept.answers as Answers) : undefined;
      });
    },

    async forget(): Promise<void> {
      dropPending();
      const userId = presentUser();
      if (userId !== undefined) await inTurn(() => settingsStorage.removeItem(keyOf(userId)));
    },
  };
}

/** There is one for the whole device. */
export const questionnaireDraft = sealedDraft<PersonalData>(() => 'STORAGED_PERSONAL_DATA', 2_000);
