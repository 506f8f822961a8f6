import '@/cache/role/roleModels';
import { createCipheriv } from 'node:crypto';
import { expect, it, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { keys } from '@/config/settings';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { screen } from '@/engine';
import { CommonLogin } from './CommonLogin';

const content = {
  request: { accname: 'zhao', account_unique_id: '7' },
  config: { address: 'game', port: 9000, title: '虎牢关', name: 'internal', flag: 'h5' },
  is_small_endpoint: true,
  endpoint_platform: 'VEXA',
};

/** Encrypts a value like a portal that writes it into the page's address. */
function encrypt(value: unknown, { salted = false, zeros = false } = {}): string {
  const cipher = createCipheriv('aes-256-ecb', keys.portal, null).setAutoPadding(!zeros);
  const text = Buffer.from(JSON.stringify(value));
  const padding = Buffer.alloc(zeros ? 16 - (text.length % 16) : 0);
  const code = Buffer.concat([cipher.update(text), cipher.update(padding), cipher.final()]);
  const head = Buffer.from(salted ? 'Salted__12345678' : '');
  return encodeURIComponent(Buffer.concat([head, code]).toString('base64'));
}

function openPage(
  query: string,
): [enter: ReturnType<typeof vi.fn>, fail: ReturnType<typeof vi.fn>] {
  vi.stubGlobal('location', { search: query });
  const [enter, fail] = [vi.fn(), vi.fn()];
  new CommonLogin().checkParams(enter, fail);
  return [enter, fail];
}

it.each([
  ['plain', {}],
  ['with a salt', { salted: true }],
  ['filled up with zeros', { zeros: true }],
])('takes over the login of a web portal, %s', (_, form) => {
  screen.root.addComponent(UpdateManager);
  const [enter, fail] = openPage(`?content=${encrypt(content, form)}`);
  expect(fail).not.toHaveBeenCalled();
  expect(enter).toHaveBeenCalledWith({ ...content.config, name: '虎牢关' });
  const { loginname, accountUniqueId, server } = Account.get();
  expect([loginname, accountUniqueId, server.name, server.platform]).toEqual([
    'zhao',
    '7',
    '虎牢关',
    'VEXA',
  ]);
  expect(server.getConfigByField('flag')).toBeNull();
});

it.each([
  ['no content', '?a=1'],
  ['damaged content', '?content=abcd'],
  ['content under another key', `?content=${Buffer.alloc(32, 7).toString('base64')}`],
  ['content without a server', `?content=${encrypt({ request: {} })}`],
])('leads to the login screens with %s', (_, query) => {
  const [enter, fail] = openPage(query);
  expect(enter).not.toHaveBeenCalled();
  expect(fail).toHaveBeenCalledOnce();
});
