import { languageTag } from '#/i18n';
import { activity } from './activity';
import { APIes, APINames, serviceAddress } from './appConfig';
import {
  type Earlier,
  type Form,
  outcomeOf,
  REPLAYED,
  type Reading,
  sendForm,
  singleWish,
  tellChange,
} from './changes';
import { clock } from './clock';
import { failureText, refusalText, showFailure, showUnknown } from './notices';
import { intoRows } from './rows';
import { base64, basic, renewalOf, signatureFor, signer, takesLogin } from './signing';
import { registry } from './storage';

export { APINames, base64, signer };

/** The answer: `data` is the parsed body. Every success has the status 200, also a 201 or a 204. */
export interface Response<Body = unknown> {
  status: number;
  data: Body;
  /** The operator had done this before: the request of which this is the answer. */
  replayed?: string;
}

/** What a failed request tells: never its body or headers, which hold PINs and tokens. */
interface RequestFacts {
  method: string;
  path: string;
}

export type Query = Record<string, string | number | (string | number)[] | undefined>;

export interface Options {
  /** Sent as JSON. With a file among its values, or the headers `MULTIPART`, it goes as a form, in its order. */
  body?: object;
  query?: Query;
  /** Goes without any `Authorization`, as a request for a token does. */
  unsigned?: boolean;
  /** An `Authorization` here replaces the client's own. */
  headers?: Record<string, string>;
  /** The user pressed something and waits: a failure that no handler takes is shown to them. */
  fromPress?: boolean;
  /** The caller needs the status alone, so an answer without a body counts. Never for a payment. */
  statusOnly?: boolean;
  /** For an answer whose keys are numbers, whose places in a list count, or that goes back to the service. */
  asSent?: boolean;
}

interface ChangeOptions extends Options {
  /** Nothing that any screen shows, such as a statistic. */
  isUnseen?: boolean;
}

interface FormOptions<Body, End> extends Pick<Options, 'body' | 'headers' | 'statusOnly'> {
  /** What is done, for who has changed it and then learns that it was done before: "10.00 PLN · Pizza". */
  name: string;
  /** What the user has chosen, where the body has only the number of an offer made for that. */
  choice?: object;
  method?: 'POST' | 'PUT';
  /** It says how something shall be from now on, so what is sent last holds, whatever was done before it. */
  corrects?: boolean;
  /** There can't be another one, such as a second payment for one reservation. */
  once?: boolean;
  onProgress?: Handlers['onProgress'];
  /** What the answer says, where the service has words of its own for it. `outcomeOf` unless said. */
  read?: (answer: Response<Body> | undefined) => End;
}

type StatusHandler<Body> = `onStatus${200 | 400 | 401 | 403 | 404 | 422 | 500}` extends infer Name extends
  string
  ? { [key in Name]?: (response: Response<Body>) => void }
  : never;

export type Handlers<Body = unknown> = StatusHandler<Body> & {
  beforeSend?: () => void;
  /** How much of a form has left, from 0 to 1. */
  onProgress?: (share: number) => void;
  /** No answer came. */
  onError?: (error: Error, request: RequestFacts) => void;
  /** Runs last at every end, whatever the outcome: the place to end a busy state. */
  onEnd?: () => void;
};

/** For an answer; an upload may take longer, while something moves. */
const LONGEST_WAIT = 30_000;

/** Headers for the requests that are made in the app's name, before anybody has logged in. */
export const serviceHeaders = () => ({
  Authorization: basic(APIes.serviceApi.apiKey, APIes.serviceApi.apiSecret),
});

/** Headers that send a body as a form, also when it holds no file this time. */
export const MULTIPART = { 'Content-Type': 'multipart/form-data' };

/** Adds to a path's query. A list repeats its name; what is undefined is left out. */
export function withQuery(path: string, query: Query = {}): string {
  const pairs = Object.entries(query).flatMap(([name, values]) =>
    [values ?? []].flat().map((value) => `${name}=${encodeURIComponent(value)}`),
  );
  return pairs.length ? `${path}${path.includes('?') ? '&' : '?'}${pairs.join('&')}` : path;
}

const holdsFile = (body: object = {}) =>
  Object.values(body)
    .flat()
    .some((value) => value?.uri && value.name && value.type);

class Client {
  private own: string | undefined;
  readonly url: string;

  constructor(readonly name: string) {
    this.url = serviceAddress(name);
  }

  /** Signs with this pair until the session ends, instead of what `signing.ts` says of the service. */
  setAuthorizationBasic(user: string, password: string): this {
    this.own = basic(user, password);
    return this;
  }

  forgetAuthorization(): void {
    this.own = undefined;
  }

  get = <Body = unknown>(path: string, options?: Options, handlers?: Handlers<Body>) =>
    this.send('GET', path, options, handlers);
  /** Only asks, by the POST that most services want for it. */
  read = <Body = unknown>(path: string, options?: Options, handlers?: Handlers<Body>) =>
    this.send('POST', path, options, handlers);
  /**
   * Changes something at the operator, once: phones and browsers repeat a request by themselves when its connection
   * breaks, and the operator knows it by its key. Who shows what was changed hears of it. After a logout nobody does,
   * and this never settles.
   */
  post = this.changeBy('POST');
  put = this.changeBy('PUT');
  remove = this.changeBy('DELETE');

  private changeBy(method: string) {
    return <Body = unknown>(path: string, options: ChangeOptions = {}, handlers?: Handlers<Body>) =>
      this.send(method, path, options, handlers, singleWish());
  }

  /** Sends what the user has filled in: done once, also if it is changed and sent again meanwhile. */
  save<Body = unknown, End extends { kind: string } = Reading<Body>>(
    form: Form,
    path: string,
    options: FormOptions<Body, End>,
  ): Promise<End | Earlier> {
    const {
      name,
      choice,
      method = 'POST',
      corrects,
      once,
      onProgress,
      read = outcomeOf as never,
      ...rest
    } = options;
    const send = (key: Record<string, string>) => this.send<Body>(method, path, rest, { onProgress }, key);
    return sendForm<Body, End>(form, { name, body: choice ?? rest.body }, { send, read, corrects, once });
  }

  /**
   * Never throws. Settles with the answer after its handler has run, with nothing when there was none
   * or it belongs to an earlier login.
   */
  private async send<Body>(
    method: string,
    path: string,
    { body, query, headers, unsigned, fromPress, statusOnly = false, asSent, isUnseen }: ChangeOptions = {},
    handlers: Handlers<Body> = {},
    /** With which the operator knows a change. */
    wish?: Record<string, string>,
  ): Promise<Response<Body> | undefined> {
    const session = signer.session();
    const isOutdated = () => session !== signer.session();
    const { Authorization: own = this.own, 'Content-Type': type, ...otherHeaders } = headers ?? {};
    const signature = () => (unsigned ? undefined : (own ?? signatureFor(this.name)));
    const carriesLogin = signature() && !own && takesLogin(this.name);

    const address = this.url + withQuery(path, query);
    const headersWith = (authorization?: string) => ({
      Accept: 'application/json',
      'Accept-Language': languageTag(),
      ...otherHeaders,
      ...wish,
      ...(authorization && { Authorization: authorization }),
    });
    const sendJson = (authorization?: string) =>
      fetchWithin(
        LONGEST_WAIT,
        address,
        {
          method,
          headers: { ...headersWith(authorization), 'Content-Type': type ?? 'application/json' },
          body: body && JSON.stringify(body),
        },
        async (answer) => ({
          status: answer.status,
          text: await answer.text(),
          header: (name: string) => answer.headers?.get(name),
        }),
      );
    const sendMultipart = (authorization?: string) =>
      within(LONGEST_WAIT, async (signal, waitAnew) => {
        const { upload } = await import('#/platform/outside/upload');
        const onProgress = (share: number) => {
          waitAnew();
          if (isOutdated()) return;
          // Who waits for their form to leave isn't idle.
          activity.report();
          handlers.onProgress?.(share);
        };
        return upload(address, {
          method,
          headers: headersWith(authorization),
          fields: body ?? {},
          signal,
          onProgress,
        });
      });
    const isMultipart = type === MULTIPART['Content-Type'] || holdsFile(body);

    handlers.beforeSend?.();
    const askOnce = () =>
      ask<Body>(() => (isMultipart ? sendMultipart : sendJson)(signature()), statusOnly, asSent);
    const renew = !unsigned && !own && renewalOf(this.name);
    const answer = await (renew ? askWithToken(askOnce, { signature, renew, isOutdated }) : askOnce());

    try {
      const isRefused = carriesLogin && !(answer instanceof Error) && answer.status === 401;
      // It ends the session, and with it the interest in this answer.
      if (isRefused && !isOutdated()) signer.onRefused();
      if (isOutdated()) return wish ? new Promise<never>(() => {}) : undefined;
      const told = tell(answer, handlers, { method, path }, fromPress, Boolean(wish));
      if (wish && !isUnseen) tellChange();
      return told;
    } finally {
      handlers.onEnd?.();
    }
  }
}

async function within<Result>(
  longest: number,
  run: (signal: AbortSignal, waitAnew: () => void) => Promise<Result>,
): Promise<Result> {
  const abort = new AbortController();
  const wait = () => clock.after(longest, () => abort.abort());
  let cancelWait = wait();
  const waitAnew = () => {
    cancelWait();
    cancelWait = wait();
  };
  try {
    return await run(abort.signal, waitAnew);
  } finally {
    cancelWait();
  }
}

/** Fetches and reads an answer. Raises when that takes too long. */
export const fetchWithin = <Result>(
  longest: number,
  address: string,
  init: RequestInit,
  read: (answer: globalThis.Response) => Promise<Result>,
): Promise<Result> => within(longest, async (signal) => read(await fetch(address, { ...init, signal })));

/** The answer, or why there is none that can be read. */
async function ask<Body>(
  send: () => Promise<{ status: number; text: string; header: (name: string) => string | null }>,
  statusOnly: boolean,
  asSent?: boolean,
): Promise<Response<Body> | Error> {
  try {
    const { status, text, header } = await send();
    const data = parse(text, asSent);
    if (status < 200 || status > 299) return { status, data };
    // A page of HTML comes from somebody else on the way, and a plain 200 promises a body.
    const isReadable = data !== undefined || (text === '' && (statusOnly || status !== 200));
    return isReadable
      ? { status: 200, data, replayed: header(REPLAYED) ?? undefined }
      : new Error('The answer is no JSON');
  } catch (error) {
    return toError(error);
  }
}

/** Fetches the service's token where there is none or it is refused, and asks once more with that. */
async function askWithToken<Body>(
  askOnce: () => Promise<Response<Body> | Error>,
  token: { signature: () => string | undefined; renew: () => Promise<void>; isOutdated: () => boolean },
): Promise<Response<Body> | Error> {
  const had = token.signature();
  const answer = had ? await askOnce() : new Error('There is no token');
  const isAnswered = had && (answer instanceof Error || answer.status !== 401);
  if (isAnswered || token.isOutdated()) return answer;
  // Another request may have brought a new one meanwhile.
  if (token.signature() === had) await token.renew();
  return token.signature() === had || token.isOutdated() ? answer : askOnce();
}

/** Calls the handler that there is for the answer, and gives back what the caller may go on with. */
function tell<Body>(
  answer: Response<Body> | Error,
  handlers: Handlers<Body>,
  request: RequestFacts,
  fromPress = false,
  isChange = false,
): Response<Body> | undefined {
  const showNone = (text: string) => (isChange ? showUnknown() : showFailure(text));
  if (answer instanceof Error) {
    if (handlers.onError) handlers.onError(answer, request);
    else if (fromPress) showNone(failureText());
    return undefined;
  }
  const handler = handlers[`onStatus${answer.status}` as keyof StatusHandler<Body>];
  try {
    if (handler) handler(answer);
    else if (fromPress && answer.status >= 500) showNone(refusalText(answer.status));
    else if (fromPress && answer.status !== 200) showFailure(refusalText(answer.status));
    return answer;
  } catch (error) {
    // What the caller can't read is no better than no answer.
    console.error(UNREADABLE, error);
    return tell(toError(error), handlers, request, fromPress, isChange);
  }
}

export const UNREADABLE = "An answer can't be read:";

/** What `load` brings; nothing where it brings null, or stumbles over an answer that isn't as promised. */
export const readOrNothing = <Data>(
  load: () => Promise<Data | null | undefined>,
): Promise<Data | undefined> =>
  load().then(
    (data) => data ?? undefined,
    (error) => void console.error(UNREADABLE, error),
  );

const toError = (thrown: unknown) => (thrown instanceof Error ? thrown : new Error(String(thrown)));

function parse(text: string, asSent?: boolean): any {
  try {
    return JSON.parse(text, asSent ? undefined : intoRows);
  } catch {
    return undefined;
  }
}

const clients = registry((name) => new Client(name), 'The DataSource name is required!');

/** One client a service, the same object for everybody who asks. */
export const DataSource = { use: clients.use, remove: clients.remove };

export type DataClient = Client;

export const forgetClients = () => clients.all().forEach((client) => client.forgetAuthorization());

/** Lists name their next page by its full address; clients take the part behind the first "/api". */
export function pathOfPage(address: string | null | undefined): string | undefined {
  const at = address?.indexOf('/api') ?? -1;
  return at < 0 ? undefined : address!.slice(at + '/api'.length);
}
