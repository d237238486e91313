import { languageTag } from '#/i18n';
import { APIes, APINames, serviceAddress } from './appConfig';
import { clock } from './clock';
import { refusalText, showFailure } from './notices';
import { registry } from './storage';

export { APINames };

/** The answer: `data` is the parsed body. */
export interface Response<Body = any> {
  status: number;
  data: Body;
}

/** What a failed request tells: never its body or headers, which hold PINs and tokens. */
export interface RequestFacts {
  method: string;
  path: string;
}

export interface Options {
  /** Sent as JSON; a FormData goes as a form with files. */
  body?: object;
  /** An `Authorization` here replaces the client's own. */
  headers?: Record<string, string>;
  /** The user pressed something and waits: a failure that no handler takes is shown to him. */
  fromPress?: boolean;
  /** The caller needs the status alone, so an answer without a body counts. Never for a payment. */
  statusOnly?: boolean;
}

type StatusHandler<Body> = `onStatus${200 | 400 | 401 | 403 | 404 | 422 | 500}` extends infer Name extends
  string
  ? { [key in Name]?: (response: Response<Body>) => void }
  : never;

export type Handlers<Body = any> = StatusHandler<Body> & {
  beforeSend?: () => void;
  /** No answer came. */
  onError?: (error: Error, request: RequestFacts) => void;
  /** Runs last at every end, whatever the outcome: the place to end a busy state. */
  onEnd?: () => void;
};

const LONGEST_WAIT = 30_000;
/** With a file in it, whichever way that goes. */
export const LONGEST_WITH_FILE = 120_000;

/** Base64 of plain ASCII or UTF-8 text. */
export const base64 = (text: string): string => btoa(String.fromCharCode(...new TextEncoder().encode(text)));

export const basic = (user: string, password: string) => `Basic ${base64(`${user}:${password}`)}`;

/** Headers for the requests that are made in the app's name, before anybody has logged in. */
export const serviceHeaders = () => ({
  Authorization: basic(APIes.serviceApi.apiKey, APIes.serviceApi.apiSecret),
});

/** Who signs. The session sets this; what follows a refusal is decided where sessions are guarded. */
export const signer = {
  credentials: (): { uuid: string; token: string } | null => null,
  /** Another number, another session: an answer that belongs to an earlier one is dropped. */
  session: () => 0,
  /** The operator no longer takes the user's token. */
  onRefused: () => {},
};

class Client {
  private own: string | undefined;
  readonly url: string;

  constructor(readonly name: string) {
    this.url = serviceAddress(name);
  }

  /** For services with a key pair of their own. All others are signed for the user at each request. */
  setAuthorizationBasic(user: string, password: string): this {
    this.own = basic(user, password);
    return this;
  }

  forgetAuthorization(): void {
    this.own = undefined;
  }

  get = <Body = any>(path: string, options?: Options, handlers?: Handlers<Body>) =>
    this.send('GET', path, options, handlers);
  post = <Body = any>(path: string, options?: Options, handlers?: Handlers<Body>) =>
    this.send('POST', path, options, handlers);
  put = <Body = any>(path: string, options?: Options, handlers?: Handlers<Body>) =>
    this.send('PUT', path, options, handlers);
  remove = <Body = any>(path: string, options?: Options, handlers?: Handlers<Body>) =>
    this.send('DELETE', path, options, handlers);

  /**
   * Never throws. Settles with the answer after its handler has run, with nothing when there was none
   * or it belongs to an earlier login.
   */
  private async send<Body>(
    method: string,
    path: string,
    { body, headers, fromPress, statusOnly = false }: Options = {},
    handlers: Handlers<Body> = {},
  ): Promise<Response<Body> | undefined> {
    const session = signer.session();
    const isOutdated = () => session !== signer.session();
    const user = signer.credentials();
    const own = headers?.Authorization ?? this.own;
    const authorization = own ?? (user && basic(user.uuid, user.token));
    const isForm = typeof FormData !== 'undefined' && body instanceof FormData;
    // A form's type also names what parts its fields, which only the platform knows.
    const { 'Content-Type': _formType, ...formHeaders } = headers ?? {};

    handlers.beforeSend?.();
    const answer = await ask<Body>(
      this.url + path,
      {
        method,
        headers: {
          Accept: 'application/json',
          'Accept-Language': languageTag(),
          ...(isForm ? formHeaders : { 'Content-Type': 'application/json', ...headers }),
          ...(authorization && { Authorization: authorization }),
        },
        body: isForm ? (body as FormData) : body && JSON.stringify(body),
      },
      isForm ? LONGEST_WITH_FILE : LONGEST_WAIT,
      statusOnly,
    );

    try {
      const isRefused = user && !own && !(answer instanceof Error) && answer.status === 401;
      // It ends the session, and with it the interest in this answer.
      if (isRefused && !isOutdated()) signer.onRefused();
      return isOutdated() ? undefined : tell(answer, handlers, { method, path }, fromPress);
    } finally {
      handlers.onEnd?.();
    }
  }
}

/** Fetches and reads an answer. Raises when that takes too long. */
export async function fetchWithin<Result>(
  longest: number,
  address: string,
  init: RequestInit,
  read: (answer: globalThis.Response) => Promise<Result>,
): Promise<Result> {
  const abort = new AbortController();
  const cancelWait = clock.after(longest, () => abort.abort());
  try {
    return await read(await fetch(address, { ...init, signal: abort.signal }));
  } finally {
    cancelWait();
  }
}

/** The answer, or why there is none that can be read. */
async function ask<Body>(
  address: string,
  init: RequestInit,
  longest: number,
  statusOnly: boolean,
): Promise<Response<Body> | Error> {
  try {
    return await fetchWithin(longest, address, init, async (answer) => {
      const text = await answer.text();
      const data = parse(text);
      // A page of HTML comes from somebody else on the way.
      const isReadable = data !== undefined || answer.status === 204 || (statusOnly && text === '');
      if (answer.ok && !isReadable) throw new Error('The answer is no JSON');
      return { status: answer.status, data };
    });
  } catch (error) {
    return toError(error);
  }
}

/** Calls the handler that there is for the answer, and gives back what the caller may go on with. */
function tell<Body>(
  answer: Response<Body> | Error,
  handlers: Handlers<Body>,
  request: RequestFacts,
  fromPress = false,
): Response<Body> | undefined {
  if (answer instanceof Error) {
    if (handlers.onError) handlers.onError(answer, request);
    else if (fromPress) showFailure();
    return undefined;
  }
  const handler = handlers[`onStatus${answer.status}` as keyof StatusHandler<Body>];
  try {
    if (handler) handler(answer);
    else if (fromPress && answer.status !== 200) showFailure(refusalText(answer.status));
    return answer;
  } catch (error) {
    // What the caller can't read is no better than no answer.
    console.error(error);
    return tell(toError(error), handlers, request, fromPress);
  }
}

const toError = (thrown: unknown) => (thrown instanceof Error ? thrown : new Error(String(thrown)));

function parse(text: string): any {
  try {
    return JSON.parse(text);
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
