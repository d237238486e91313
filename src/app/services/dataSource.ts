import { getCurrentLanguage } from '#/i18n';
import { APIes, APINames, serviceAddress } from './appConfig';
import { clock } from './clock';
import { showFailure } from './notices';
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
const LONGEST_UPLOAD = 120_000;

/** Base64 of plain ASCII or UTF-8 text. */
export const base64 = (text: string): string => btoa(String.fromCharCode(...new TextEncoder().encode(text)));

export const basic = (user: string, password: string) => `Basic ${base64(`${user}:${password}`)}`;

/** Headers for the requests that are made in the app's name, before anybody has logged in. */
export const serviceHeaders = () => ({
  Authorization: basic(APIes.serviceApi.apiKey, APIes.serviceApi.apiSecret),
});

/** Who signs, and what happens when his token is refused. The session sets this. */
export const signer = {
  credentials: (): { uuid: string; token: string } | null => null,
  /** Changes with every login and logout. An answer that belongs to another session is dropped. */
  session: () => 0,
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
    { body, headers, fromPress }: Options = {},
    handlers: Handlers<Body> = {},
  ): Promise<Response<Body> | undefined> {
    const session = signer.session();
    const user = signer.credentials();
    const authorization =
      headers?.Authorization ?? this.own ?? (user ? basic(user.uuid, user.token) : undefined);
    const signedForUser = !headers?.Authorization && !this.own && Boolean(user);
    const isForm = typeof FormData !== 'undefined' && body instanceof FormData;
    const { 'Content-Type': _formType, ...formHeaders } = headers ?? {};

    handlers.beforeSend?.();

    const abort = new AbortController();
    const cancelWait = clock.after(isForm ? LONGEST_UPLOAD : LONGEST_WAIT, () => abort.abort());
    let response: Response<Body> | undefined;
    let failure: Error | undefined;
    try {
      const answer = await fetch(this.url + path, {
        method,
        signal: abort.signal,
        headers: {
          Accept: 'application/json',
          'Accept-Language': getCurrentLanguage(),
          ...(isForm ? formHeaders : { 'Content-Type': 'application/json', ...headers }),
          ...(authorization && { Authorization: authorization }),
        },
        body: isForm ? (body as FormData) : body && JSON.stringify(body),
      });
      response = { status: answer.status, data: parse(await answer.text()) };
      if (answer.ok && response.data === undefined && answer.status !== 204) {
        failure = new Error('The answer is no JSON');
        response = undefined;
      }
    } catch (error) {
      failure = error instanceof Error ? error : new Error(String(error));
    } finally {
      cancelWait();
    }

    const isOutdated = session !== signer.session();
    try {
      if (isOutdated) return undefined;
      if (response?.status === 401 && signedForUser) signer.onRefused();
      const handler = response && handlers[`onStatus${response.status}` as keyof StatusHandler<Body>];
      if (handler) handler(response!);
      else if (!response && handlers.onError) handlers.onError(failure!, { method, path });
      else if (fromPress && response?.status !== 200 && response?.status !== 401) showFailure();
      return response;
    } finally {
      handlers.onEnd?.();
    }
  }
}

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
