/**
 * Builds form requests, sends them and turns the answer into parsed JSON, null or a rejection.
 * `get` and `post` share one method that builds, logs, sends and parses in that order; each stage
 * catches its own errors, so the failure tells the caller how far the request came. The address of
 * the page and its parameters are read once, when an instance is made, and are only looked up
 * afterwards.
 */
export enum MethodEnum {
  GET = 'GET',
  POST = 'POST',
  HEAD = 'HEAD',
  OPTIONS = 'OPTIONS',
}

export type HttpFields = Readonly<Record<string, string | number>>;

/** Reason of a rejected request; undefined if it could not be sent. */
export interface HttpFailure {
  readonly status?: number;
  readonly res?: null;
}

/** Sends forms to web services and hands back their JSON; knows the address of the page. */
export class HttpRequest {
  private static _instance?: HttpRequest;

  static get instance(): HttpRequest {
    HttpRequest._instance ??= new HttpRequest();
    return HttpRequest._instance;
  }

  /** The parameters in the page's address, in the order of their names. */
  static parseParams(): Record<string, string> {
    // A second question mark voids all parameters: "?a=1?b=2" splits into "", "a=1" and "b=2", and
    // the last lands in `more`. Without a query, or outside a page, `query` is undefined.
    const [, query, ...more] = (globalThis.location?.search ?? '').split('?');
    if (query === undefined || more.length) {
      return {};
    }
    const params = query.split('&').map((pair): [string, string] => {
      // Only the value is decoded, the name stays as written. What follows a second equals sign is
      // dropped: "a=1=2" gives "1".
      const [name = '', value = ''] = pair.split('=');
      return [name, decode(value)];
    });
    // The sort keeps equal names in their order, so the last of them wins.
    return Object.fromEntries(params.sort(([a], [b]) => a.localeCompare(b)));
  }

  readonly host = globalThis.location?.host ?? '';
  readonly path = globalThis.location?.pathname ?? '';
  readonly url = (globalThis.location?.origin ?? '') + this.path;

  private readonly _params = HttpRequest.parseParams();

  getParamsByName(name: string): string {
    // Without `hasOwn`, a name such as "toString" would find what every plain object inherits.
    return Object.hasOwn(this._params, name) ? (this._params[name] ?? '') : '';
  }

  get<Reply>(address: string, fields: HttpFields = {}): Promise<Reply | null> {
    return this.fetch(MethodEnum.GET, address, fields);
  }

  post<Reply>(address: string, fields: HttpFields = {}): Promise<Reply | null> {
    return this.fetch(MethodEnum.POST, address, fields);
  }

  /** Gives null for an answer that is no JSON; rejects with an `HttpFailure`. */
  async fetch<Reply>(
    method: MethodEnum,
    address: string,
    fields: HttpFields,
  ): Promise<Reply | null> {
    let request: Request;
    try {
      request = requestOf(method, address, fields);
    } catch {
      return fail({});
    }
    // The query is not logged, since it may contain passwords.
    console.log('strUrl=', method, withoutQuery(request.url));
    let text: string;
    try {
      const response = await fetch(request);
      // Other codes of success, such as 204, are rejected too.
      if (response.status !== 200) {
        return fail({ status: response.status, res: null });
      }
      // Reading stays inside the `try`: a body that breaks off gives status 0, although the server
      // had answered 200.
      text = await response.text();
    } catch (error) {
      console.error('web request failed', error);
      return fail({ status: 0 });
    }
    try {
      return JSON.parse(text);
    } catch {
      return null;
    }
  }
}

const fail = (failure: HttpFailure) => Promise.reject(failure);

function withoutQuery(address: string): string {
  const query = address.indexOf('?');
  return query > 0 ? address.slice(0, query) : address;
}

function requestOf(method: MethodEnum, address: string, fields: HttpFields): Request {
  const form = Object.entries(fields)
    .map((pair) => pair.map(encodeURIComponent).join('='))
    .join('&');
  const headers = new Headers({ Accept: 'application/json, text/plain, */*' });
  headers.append('Content-type', 'application/x-www-form-urlencoded;charset=utf-8');
  // `append` joins both values into one header, separated by a comma; `set` would replace the
  // first.
  headers.append('Content-type', 'text/xml');
  if (method !== MethodEnum.GET) {
    return new Request(address, { method, headers, body: form });
  }
  // Fields replace the query that the address has: "/a?old=1" with time 5 becomes "/a?time=5".
  // Without fields its own query stays.
  return new Request(form ? `${withoutQuery(address)}?${form}` : address, { headers });
}

function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    // A stray percent sign makes the decoding throw; the text is then kept as it came.
    return text;
  }
}
