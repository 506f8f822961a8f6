/*
 * Checks that the table folder follows the language variable, which the getter reads anew on each
 * access.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { VexaPath } from './VexaPath';

afterEach(() => {
  vi.unstubAllEnvs();
});

test.each([
  ['tw', 'static_data/tw/'],
  ['', 'static_data/cn/'],
])('the language "%s" reads its tables from %s', (language, folder) => {
  vi.stubEnv('VEXA_LANG', language);
  expect(VexaPath.STATIC_DATA).toBe(folder);
});
