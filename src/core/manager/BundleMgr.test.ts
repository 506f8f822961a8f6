/*
 * Checks which names or addresses `BundleMgr` asks for, and that it repeats a failed load.
 * `assets.loadBundle` is replaced by a stub that notes each name in `asked`, fails while
 * `failures` is above zero and then answers with an empty folder. `host` is shared, so the native
 * app is taken away after each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { BUNDLE_TYPE } from '@/core/enum/TypeEnum';
import { AssetFolder, assets, host, NativeStandIn } from '@/engine';
import { BundleMgr } from './BundleMgr';

vi.mock('@/core/config/UrlConfig', () => ({ UrlConfig: { getRemoteAddr: () => 'https://res/' } }));

/** Number of failures before a load succeeds. */
let failures: number;
let asked: string[];

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  failures = 0;
  asked = [];
  vi.spyOn(assets, 'loadBundle').mockImplementation((name, onComplete) => {
    asked.push(name);
    if (failures-- > 0) {
      onComplete(new Error('offline'), null);
    } else {
      onComplete(null, { name, folder: new AssetFolder('') });
    }
  });
});

afterEach(() => {
  host.native = null;
});

test('a bundle is asked for until it is there', async () => {
  // Three failures and one success make the four requests expected below.
  failures = 3;
  expect(await new BundleMgr().loadEnterBundle()).toBe(true);
  expect(asked).toEqual(['icon', 'icon', 'icon', 'icon']);
});

test.each([
  ['the one named as remote', { remoteBundles: ['res'] }, ['icon', 'https://res/res']],
  ['none', {}, ['icon', 'res']],
  ['all, when the app says nothing', null, ['https://res/icon', 'https://res/res']],
])('an app fetches from the resource server %s', async (_, settings, addresses) => {
  const native = new NativeStandIn('Android');
  native.settings = settings;
  host.native = native;
  const mgr = new BundleMgr();
  expect(mgr.allBundles).toEqual([BUNDLE_TYPE.ICON_BUNDLE, BUNDLE_TYPE.RES_BUNDLE]);
  await mgr.loadEnterBundle();
  await mgr.loadOtherBundle();
  expect(asked).toEqual(addresses);
});
