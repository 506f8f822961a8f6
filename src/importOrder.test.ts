import { beforeEach, expect, test, vi } from 'vitest';

beforeEach(() => vi.resetModules());

/** Whatever a file imports first: no class may wait for its base while the modules load. */
test.each([
  ['the base of screens', () => import('@/core/common/View')],
  ['the base of items', () => import('@/core/common/UIItem')],
  ['the tables', () => import('@/static_data/StaticData')],
  ['the account', () => import('@/cache/account/Account')],
  ['the view manager', () => import('@/core/manager/UIManager')],
])('%s can be loaded first', async (_name, load) => {
  await expect(load()).resolves.toBeDefined();
});
