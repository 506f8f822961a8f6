/*
 * Runs the storage against a browser store that can be read but refuses each write, so later
 * answers can come only from the page's own memory.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { storage } from './storage';

afterEach(() => vi.unstubAllGlobals());

test('what the browser has no room for lives as long as the page', () => {
  const stored = new Map([['key', 'old']]);
  const refuse = () => {
    throw new DOMException('full', 'QuotaExceededError');
  };
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => stored.get(key) ?? null,
    setItem: refuse,
    removeItem: refuse,
  });
  expect(storage.getItem('key')).toBe('old');
  storage.setItem('key', 'new');
  expect(storage.getItem('key')).toBe('new');
  // The browser still holds "old" here; null shows that the remembered removal hides it.
  storage.removeItem('key');
  expect(storage.getItem('key')).toBeNull();
});
