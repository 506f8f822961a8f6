/*
 * Collects the forms and pages that the services register, and finds the right one for each web
 * request. `open` has to finish before requests come in, as it loads every service. `receive`
 * looks for pages by the beginning of the path and for forms by the whole path. Several forms may
 * share a path; `answer` then chooses by the names of the sent fields and by the signature.
 */
import { readdir } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { text } from 'node:stream/consumers';
import type { Game } from '../game/Game';
import { type Check, type Counter, type Fields, refused, type WebService } from './service';

interface Form {
  /**
   * Compared as a whole, unlike the path of a page, which is only a beginning.
   */
  readonly path: string;
  /**
   * Separated by single spaces; the order counts.
   */
  readonly names: string;
  readonly check: Check;
  answer(fields: Fields, host: string): object;
}

interface Page {
  readonly path: string;
  show(rest: string, query: URLSearchParams): string;
}

/** Additional fields of some editions on phones. */
const DEVICE = 'ptype imei oaid androidVersion';

/** Web services for the client: accounts, server lists, notices and payments. */
export class WebServices implements Counter {
  /** Opens all services of the folder. */
  static async open(game: Game): Promise<WebServices> {
    const services = new WebServices(game);
    // Each file in the folder must be a TypeScript module with a service as its default export:
    // "appStore.ts" is cut to "appStore" and imported.
    for (const file of await readdir(new URL('services/', import.meta.url))) {
      const module = await import(`./services/${file.slice(0, -'.ts'.length)}.ts`);
      const open: WebService = module.default;
      open(services);
    }
    return services;
  }

  private readonly _forms: Form[] = [];
  private readonly _pages: Page[] = [];

  private constructor(readonly game: Game) {}

  /**
   * A field with an arrow function, so that services can take `on` out of the object and call it
   * alone.
   */
  on: Counter['on'] = (path, names, check, answer) => {
    this._forms.push({ path, names, check, answer });
  };

  show: Counter['show'] = (path, show) => {
    this._pages.push({ path, show });
  };

  /** Handles a request, and returns whether a service was found. */
  async receive(request: IncomingMessage, response: ServerResponse): Promise<boolean> {
    const host = request.headers.host ?? 'localhost';
    // The request holds only path and query, so a host is needed to parse it.
    const { pathname, searchParams } = new URL(request.url ?? '', `http://${host}`);
    // The first registered match wins, and a page goes before forms.
    const page = this._pages.find(({ path }) => pathname.startsWith(path));
    const forms = this._forms.filter(({ path }) => path === pathname);
    // Leaves the response untouched, because the caller then shows the game's page with it.
    if (!page && forms.length === 0) return false;

    // Pages from other origins need this permission.
    response.setHeader('Access-Control-Allow-Origin', '*');
    response.setHeader('Access-Control-Allow-Headers', '*');
    // A browser's preliminary question about permissions needs only the headers, not a service.
    if (request.method === 'OPTIONS') {
      response.end();
    } else if (page) {
      response.setHeader('Content-Type', 'text/html; charset=utf-8');
      const rest = pathname.slice(page.path.length);
      response.end(page.show(rest, searchParams));
    } else {
      const isPost = request.method === 'POST';
      const fields = isPost ? new URLSearchParams(await text(request)) : searchParams;
      response.setHeader('Content-Type', 'application/json');
      response.end(JSON.stringify(answer(forms, fields, host)));
    }
    return true;
  }
}

function answer(forms: Form[], fields: URLSearchParams, host: string): object {
  // Turns the run of device fields into one word, as in "appid device sign". It must arrive
  // complete and in this order.
  const names = [...fields.keys()].join(' ').replace(DEVICE, 'device');
  // A form that names "device" also takes requests without it.
  const known = forms.filter((form) =>
    [form.names, form.names.replace(' device', '')].includes(names),
  );
  const values = Object.fromEntries(fields);
  // Forms with equal fields differ in their signature, and the first whose check passes answers.
  const form = known.find(({ check }) => check(values));
  if (form) return form.answer(values, host);
  // There is at least one form here, since `receive` returns early without any.
  console.warn(forms[0].path, known.length > 0 ? 'has a wrong sign' : `does not take "${names}"`);
  return refused(known.length > 0 ? '签名错误' : '参数错误');
}
