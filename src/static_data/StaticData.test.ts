/*
 * Drives the loading stages of StaticData without real files or waiting. The mocked loader only
 * stores each callback under its asset type, and a test then answers it with an asset or an error,
 * in the order it wants to examine. Each test gets a new store, no stored answers and fake timers,
 * which hold back the retry.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { FontAsset, host, JsonAsset, type OnLoaded } from '@/engine';
import { StaticData } from './StaticData';

const bootTable = new JsonAsset('PreLoaded', {
  Texts: [{ Text: { hello: { value: '欢迎' } } }],
  loadItems: [{ loadItem: [] }],
});

/** The answers that loads wait for, by the type of their asset. */
const answers = vi.hoisted(() => new Map<unknown, OnLoaded<never>>());
vi.mock('./handedIn', () => ({
  handedIn: {
    files: () => ({
      // A later load of the same type replaces the callback of the former one.
      loadAsset: (_path: string, type: unknown, _onProgress: null, onLoaded: OnLoaded<never>) =>
        answers.set(type, onLoaded),
    }),
  },
}));

let store: StaticData;
let goOn: ReturnType<typeof vi.fn<() => void>>;

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'error').mockReturnValue();
  answers.clear();
  store = new StaticData();
  goOn = vi.fn();
});

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const bootTableComes = () => answers.get(JsonAsset)?.(null, bootTable as never);
const loadFails = (type: unknown) => answers.get(type)?.(new Error('offline'), null);

test('Browsers start without the font, apps wait for it', () => {
  store.preloadJsonRes(goOn);
  bootTableComes();
  expect(goOn).toHaveBeenCalledOnce();

  // On a native host the count must reach 2, and a failed font counts as well.
  vi.spyOn(host, 'isNative', 'get').mockReturnValue(true);
  store.preloadJsonRes(goOn);
  bootTableComes();
  expect(goOn).toHaveBeenCalledOnce();
  loadFails(FontAsset);
  expect(goOn).toHaveBeenCalledTimes(2);
});

test('A boot table that cannot be loaded is asked for again until it comes', () => {
  store.preloadJsonRes(goOn);
  loadFails(JsonAsset);
  // Without this, the next answer could reach the first request instead of the retry.
  answers.clear();
  vi.runOnlyPendingTimers();
  bootTableComes();
  expect(goOn).toHaveBeenCalledOnce();
  expect(store.preLoaded.getLangByKey('hello')).toBe('欢迎');
});

test('A missing campaign map leaves the former one in place', async () => {
  // The load is requested before the first await inside, so its callback is already stored on the
  // next line.
  const loaded = store.checkInstanceMap('instance/chapter_1');
  const map = { background: 'plain', Object: {}, Troop: {} };
  answers.get(JsonAsset)?.(null, new JsonAsset('chapter_1', map) as never);
  expect(await loaded).toBe(store.instanceMap);

  const missing = store.checkInstanceMap('instance/none');
  loadFails(JsonAsset);
  expect(await missing).toBeNull();
  expect(store.instanceMap.data).toBe(map);

  // The map was kept under the requested name, so asking again stores no new callback.
  answers.clear();
  await store.checkInstanceMap('instance/chapter_1');
  expect(answers.size).toBe(0);
});
