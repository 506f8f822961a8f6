/*
 * Checks `StorageMgr` against the raw `storage` beneath it: fixed ciphertexts for reading, values
 * written and read back, and damaged text for the defaults. The mocked pass phrase has to stay the
 * one with which the fixed ciphertexts were made, or `get` gives null for them.
 */
import { expect, it, vi } from 'vitest';
import { storage } from '@/engine/storage';
import { StorageMgr } from './StorageMgr';

vi.mock('@/config/settings', () => ({ keys: { storage: 'practice storage 19' } }));

const store = StorageMgr.instance;

it('reads what openssl has enciphered', () => {
  // openssl enc -aes-256-cbc -md md5 -pass 'pass:practice storage 19' -base64
  storage.setItem('json', 'U2FsdGVkX18fisxOiA2H9XUu3kOdeG69e6JPPFpMhMg=');
  storage.setItem('text', 'U2FsdGVkX1+OpSVk9R9DBo5c0ayVhQHaH6Br7YZ0AoA=');
  expect([store.get('json'), store.get('text')]).toEqual(['关羽', 'old text']);
});

it('keeps the kind of a value and salts it anew each time', () => {
  store.set('mark', '1');
  const first = storage.getItem('mark');
  store.set('mark', '1');
  expect(storage.getItem('mark')).not.toBe(first);
  expect(store.get('mark')).toBe('1');
  store.set('servers', [3, 7]);
  expect(store.get('servers')).toEqual([3, 7]);
});

it('gives the default for what is missing or cannot be read, but only if it holds something', () => {
  // The last text has 44 characters, hence 32 bytes: 16 for mark and salt and one cipher block, so
  // it gets as far as decryption.
  for (const stored of ['', 'not base64', 'c2hvcnQ=', `${'A'.repeat(43)}=`]) {
    storage.setItem('key', stored);
    expect([store.get('key', []), store.get('key', ''), store.get('key')]).toEqual([
      [],
      null,
      null,
    ]);
  }
  store.set('key', 'value');
  store.rm('key');
  expect(store.get('key', 'default')).toBe('default');
});
