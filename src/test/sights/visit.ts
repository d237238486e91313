import type { Hono } from 'hono';
import { createOperator } from '../../../operator/createOperator';
import { callerOf } from '../../../operator/shared/callerOf';
import type { AnySight, Ask, Name, Press, Typing } from '.';

/** Among the smallest that are sold: what fits here fits everywhere. */
export const PHONE = { width: 360, height: 740 };

const NUMBERS = { anna: '48600100200', piotr: '48600100300', zofia: '48600100600' };

/** The walkthroughs that would lie over their screens a second after these have opened, as the device marks them. */
export const SEEN_TOURS = {
  '@quintaro_tutorialCopilotData': JSON.stringify({ home: true, documents: true, budget: true }),
  '@quintaro_DOVRIN_COUNTER': 'true',
  '@quintaro_DOVRIN_CODE': '5',
};

/** What must not be in view, by its `testID`. */
export const BAD_SIGNS = {
  loadFailure: 'It says that something could not be loaded',
};

const literally = (text: string) => text.replace(/[.*+?^${}()|[\]\\/]/g, '\\$&');
export const wholly = (name: Name) =>
  typeof name === 'string' ? new RegExp(`^${literally(name)}$`, 'i') : name;
export const partly = (name: Name) => (typeof name === 'string' ? new RegExp(literally(name), 'i') : name);

/** Where the app runs: in a browser, or with the phone's code. */
export interface Stage {
  /** Starts the app as on a new device, with this operator behind it. */
  start: (operator: (request: Request) => Promise<Response>) => Promise<void>;
  /** Runs a function with the insides of the app. It sees nothing else of this file. */
  inApp: <Given>(run: (app: any, given: Given) => unknown, given?: Given) => Promise<any>;
  press: (step: Press) => Promise<void>;
  type: (step: Typing) => Promise<void>;
  see: (text: Name) => Promise<void>;
  /** Waits until no request is under way and, unless it may, nothing in view says that it loads. */
  settle: (mayKeepWaiting?: boolean) => Promise<void>;
  /** What has gone wrong since the start, and what is wrong with that which is in view. */
  faults: () => Promise<string[]>;
}

function askIn(stage: Stage): Ask {
  const send = async (request: { method: string; client: string; path: string; options: object }) => {
    const answer = await stage.inApp(
      ({ DataSource }, { method, client, path, options }) => DataSource.use(client)[method](path, options),
      request,
    );
    if (!answer || answer.status >= 300) throw new Error(`${request.path} gave ${JSON.stringify(answer)}`);
    return answer.data;
  };
  return {
    get: (client, path, headers) => send({ method: 'get', client, path, options: { headers } }),
    post: (client, path, body, headers) => send({ method: 'post', client, path, options: { body, headers } }),
  };
}

/** What a login leaves behind, without the presses that it takes. */
async function logIn(
  stage: Stage,
  operator: Hono,
  name: keyof typeof NUMBERS | 'lena',
  entersHome: boolean,
): Promise<void> {
  const caller = callerOf(operator);
  const [mode, signature] =
    name === 'lena'
      ? ['social', await caller.logInThrough('google', 'lena.vogel@example.com')]
      : ['sms', await caller.logIn(NUMBERS[name])];
  const [uuid, token] = signature.split(':');
  await stage.inApp(
    async ({ session, screenProps, walletStorage, takeLoginMode, navigate }, user) => {
      await walletStorage.setItem('loginMode', user.mode);
      await walletStorage.setItem('areaCode', '48');
      await takeLoginMode();
      session.setUuid(user.uuid);
      session.setToken(user.token);
      await screenProps().getUser();
      if (!user.entersHome) return;
      session.login();
      navigate('MemberHome');
    },
    { uuid, token, mode, entersHome },
  );
  await stage.settle();
}

/** Goes to a sight from the start of the app, and tells all that is wrong with it. */
export async function visit(stage: Stage, sight: AnySight, language = 'en'): Promise<string[]> {
  const { user = 'anna', route, steps = [], leadsTo = route, shows, refused, keepsWaiting } = sight;
  const faults: string[] = [];
  const operator = createOperator();
  // The app starts in English, and setting a language draws all of it anew.
  const speak = (code: string) => language !== 'en' && stage.inApp((app, to) => app.chooseLanguage(to), code);

  await stage.start(async (request) => {
    const answer = await operator.fetch(request);
    const { pathname } = new URL(request.url);
    if (answer.status >= 400 && !(refused && pathname.includes(refused)))
      faults.push(`${pathname} gave ${answer.status} ${(await answer.clone().text()).slice(0, 200)}`);
    return answer;
  });
  try {
    await stage.see('Choose a country');
    await speak(language);
    if (user !== 'nobody') await logIn(stage, operator, user, !sight.isLoggingIn);

    const params = typeof sight.params === 'function' ? await sight.params(askIn(stage)) : sight.params;
    await stage.inApp(({ navigate }, to) => navigate(to.route, to.params), { route, params });
    await stage.settle(keepsWaiting);

    await speak('en');
    for (const step of steps) {
      await ('press' in step ? stage.press(step) : stage.type(step));
      await stage.settle(keepsWaiting);
    }
    // What the operator has written stays in the language in which it was asked for.
    if (shows && language === 'en') await stage.see(shows);
    await speak(language);
    await stage.settle(keepsWaiting);
  } catch (error) {
    faults.push(error instanceof Error ? error.message : String(error));
  }

  const { shown, failure } = await stage.inApp(({ activeRoute, useNotices }) => ({
    shown: activeRoute().name,
    failure: useNotices.getState().failure,
  }));
  if (shown !== leadsTo) faults.push(`In front is ${shown}, not ${leadsTo}`);
  if (failure) faults.push(`It says: ${failure}`);
  return [...new Set([...(await stage.faults()), ...faults])];
}
