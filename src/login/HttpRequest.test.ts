/*
 * Sends real requests to a small server on this machine, which echoes address, method, body and
 * content type as JSON, so the tests see what went over the wire. Two addresses give other
 * answers, for the failures. The console is silenced, but its calls are kept for the check of the
 * log.
 */
import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { HttpRequest } from './HttpRequest';

/** Answers with what it was asked; "/404" and "/html" as their names say. */
const server = createServer(async (request, response) => {
  let body = '';
  for await (const chunk of request) {
    body += chunk;
  }
  const { url = '', method, headers } = request;
  response.statusCode = url === '/404' ? 404 : 200;
  const echo = JSON.stringify({ url, method, body, type: headers['content-type'] });
  response.end(url === '/html' ? '<html>' : echo);
});
let root: string;
const http = HttpRequest.instance;

beforeAll(async () => {
  // Port 0 lets the system choose a free one, which is known only after "listening"; the root is
  // built after that.
  server.listen(0, '127.0.0.1');
  await once(server, 'listening');
  root = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});
afterAll(() => server.close());
beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
});

it('puts the fields in place of the query, or sends them as a form', async () => {
  const fields = { 'na me': '关 羽', time: 5 };
  const form = 'na%20me=%E5%85%B3%20%E7%BE%BD&time=5';
  const type = 'application/x-www-form-urlencoded;charset=utf-8, text/xml';
  expect(await http.get(`${root}/a?old=1`, fields)).toMatchObject({ url: `/a?${form}`, type });
  expect(await http.get(`${root}/a?old=1`)).toMatchObject({ url: '/a?old=1', method: 'GET' });
  expect(await http.post(`${root}/a?old=1`, fields)).toEqual({
    url: '/a?old=1',
    method: 'POST',
    body: form,
    type,
  });
  // Neither the old query nor the name of a field may reach the log.
  expect(JSON.stringify(vi.mocked(console.log).mock.calls)).not.toMatch(/old|time/);
});

it('tells an answer that is no JSON from one that failed', async () => {
  expect(await http.get(`${root}/html`)).toBeNull();
  await expect(http.get(`${root}/404`)).rejects.toEqual({ status: 404, res: null });
  // Port 1 gives no answer, hence status 0. The next text is no address at all, so not even a
  // request can be built from it.
  await expect(http.get('http://127.0.0.1:1/')).rejects.toEqual({ status: 0 });
  await expect(http.get('no address')).rejects.toEqual({});
});

it.each([
  ['?b=x%20y&a=1=2&c=%', { a: '1', b: 'x y', c: '%' }],
  ['?a=1?b=2', {}],
  ['', {}],
])('reads the parameters of the page "%s"', (search, params) => {
  vi.stubGlobal('location', { search });
  // Comparing entries instead of objects checks the order too: b is first in the address, a in the
  // result.
  expect(Object.entries(HttpRequest.parseParams())).toEqual(Object.entries(params));
  vi.unstubAllGlobals();
});
