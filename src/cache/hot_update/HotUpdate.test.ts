import '@/cache/role/roleModels';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { Board } from '@/cache/account/Board';
import { CommonConfig } from '@/core/config/CommonConfig';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { assets, host, JsonAsset, NativeStandIn, screen, storage } from '@/engine';
import { Login } from '@/login/Login';
import { StaticData } from '@/static_data/StaticData';
import { readTable } from '../../../practice/tables';
import { HotUpdate } from './HotUpdate';
import type { Manifest } from './HotUpdateDownloader';

const FOLDER = '/app/zolh5-remote-asset';
/**
 * Serves both as the name of the built-in asset and as the end of the address under which the
 * remote manifest is asked for.
 */
const MANIFEST = 'manifest/project_Android_DASK';

const manifestOf = (version: string, files: Record<string, string>): Manifest => ({
  version,
  assets: Object.fromEntries(
    Object.entries(files).map(([path, text]) => {
      // Size and digest come from the same bytes, so an answer with the text given here passes as
      // intact.
      const bytes = utf8ToBytes(text);
      return [path, { size: bytes.length, digest: bytesToHex(sha256(bytes)) }];
    }),
  ),
});

let app: NativeStandIn;
/** Answers of the resource server and the notice board, by the ends of their addresses. */
let web: Record<string, string>;
let shown: string[];

/** Lets answers of the network arrive. */
async function until(isDone: () => boolean): Promise<void> {
  // Has no limit of its own: a condition that never comes true ends only with the test's timeout.
  while (!isDone()) {
    await new Promise(setImmediate);
  }
}

async function startUpdate(): Promise<HotUpdate> {
  // Both single instances are dropped, so that the check runs anew instead of returning the update
  // of an earlier test.
  Reflect.set(HotUpdate, '_instance', null);
  Reflect.set(Board, '_instance', null);
  const update = HotUpdate.instance;
  await until(() => shown.length > 0);
  return update;
}

beforeAll(() => {
  StaticData.instance.initPreLoaded(readTable('PreLoaded'));
  screen.root.addComponent(UpdateManager);
  for (const level of ['log', 'error'] as const) {
    vi.spyOn(console, level).mockImplementation(() => {});
  }
  vi.spyOn(UIManager.instance, 'showByLoadingInfo').mockImplementation(({ viewModule }) => {
    shown.push(viewModule);
  });
  vi.spyOn(UIManager.instance, 'showHyperText').mockImplementation((text) => shown.push(`${text}`));
  vi.spyOn(Login.instance, 'showGameLogin').mockImplementation(() => shown.push('login'));
  vi.stubGlobal('fetch', async (request: string | Request) => {
    const address = typeof request === 'string' ? request : request.url;
    // The query is cut off before the ends are compared. An address without an entry gets a 404,
    // which is how a test leaves a file out.
    const found = Object.keys(web).find((end) => address.split('?')[0].endsWith(end));
    return found ? new Response(web[found]) : new Response('', { status: 404 });
  });
});

beforeEach(() => {
  app = new NativeStandIn('Android');
  app.answers.getChannelPlatform = 'DASK';
  host.native = app;
  shown = [];
  assets.put(MANIFEST, new JsonAsset('manifest', manifestOf('1.0.2', { a: 'old', b: 'same' })));
  web = { '/board': '{"data":[]}' };
});

// Parts are compared as numbers, and the first difference is the result: 2 - 10 gives -8. A local
// version that runs out of parts first counts as older, while a longer one with equal leading
// parts gives 0.
it.each([
  ['1.0.2', '1.0.10', -8],
  ['2.0', '1.9.9', 1],
  ['1.0', '1.0.0', -1],
  ['1.0.0', '1.0', 0],
])('compares the version %s with %s', (local, remote, difference) => {
  // Called on the prototype, so no instance is made and no check starts.
  expect(HotUpdate.prototype._compareVersion(local, remote)).toBe(difference);
});

// A unit is left only above its full 1024: 1,048,576 bytes are still 1024KB, and one byte more
// gives 1.0MB.
it.each([
  [500, '1KB'],
  [1_048_576, '1024KB'],
  [1_048_577, '1.0MB'],
  [1_073_741_825, '1.00GB'],
])('writes %i bytes as %s', (bytes, text) => {
  expect(HotUpdate.computedSize(bytes)).toBe(text);
});

describe('the check', () => {
  const remote = (version: string) => ({ [MANIFEST]: JSON.stringify(manifestOf(version, {})) });

  it.each([
    ['offers a newer version', remote('1.0.10'), ViewModule.HOT_UPDATE_VIEW],
    ['goes on with the present version', remote('1.0.2'), 'login'],
    ['goes on without an answer', {}, 'login'],
    ['shows notices', { '/board': '{"data":[{}]}' }, ViewModule.COMMON_DIALOG_VIEW],
  ])('%s', async (_, answers, result) => {
    Object.assign(web, answers);
    await startUpdate();
    expect(shown).toEqual([result]);
  });

  it('waits for a board that cannot be read', async () => {
    // Only setTimeout is faked, because until() needs the real setImmediate to go on.
    vi.useFakeTimers({ toFake: ['setTimeout'] });
    web['/board'] = 'no json';
    await startUpdate();
    web['/board'] = '{"data":[]}';
    vi.advanceTimersByTime(5000);
    await until(() => shown.length > 1);
    expect(shown).toEqual(['网络异常，请稍后再试。', 'login']);
    vi.useRealTimers();
  });
});

it('installs a new version once every file is there and intact', async () => {
  // File b has the same digest in both manifests and no answer in web, so the install succeeds
  // only if it isn't fetched.
  const remote = manifestOf('1.0.10', { a: 'new', b: 'same', 'sub/c': 'added' });
  web[MANIFEST] = JSON.stringify(remote);
  // As long as 'new', so the size fits and only the digest gives the file away.
  Object.assign(web, { '/a': 'bad', '/sub/c': 'added' });
  const update = await startUpdate();
  const [onFailed, onFinished] = [vi.fn(), vi.fn()];
  update.updateFailedCallback = onFailed;
  update.updateFinishCallback = onFinished;

  await update.mgr?.update();
  expect(onFailed).toHaveBeenCalled();
  expect(app.files.exists(`${FOLDER}/a`)).toBe(false);
  // One bad file holds back the whole version: the search paths stay empty although sub/c arrived
  // intact.
  expect(app.files.searchPaths).toEqual([]);

  web['/a'] = 'new';
  update.retryDownloadFailFiles();
  await until(() => onFinished.mock.calls.length > 0);
  expect(app.files.read(`${FOLDER}/a`) + app.files.read(`${FOLDER}/sub/c`)).toBe('newadded');
  expect(app.files.searchPaths).toEqual([`${FOLDER}/`]);
  expect(storage.getItem(CommonConfig.HOT_UPDATE_CACHE_KEY)).toBe(`["${FOLDER}/"]`);
  expect(update.currentVersion).toBe('1.0.10');

  // Emptied first, or startUpdate would return at once on the old entries. The built-in manifest
  // says 1.0.2, so the fresh instance has to find 1.0.10 in what the install left.
  shown = [];
  expect((await startUpdate()).currentVersion).toBe('1.0.10');
  expect(shown).toEqual(['login']);
});

it('asks for failed files three times at most, and never writes outside of its folder', async () => {
  web[MANIFEST] = JSON.stringify(manifestOf('2', { '../a': 'x' }));
  // The content matches its digest, so the path alone is the reason to refuse the file.
  web['/a'] = 'x';
  const update = await startUpdate();
  const fetchFiles = vi.spyOn(update.mgr!, 'update');
  await update.mgr?.update();
  for (let retry = 0; retry < 5; retry++) {
    update.retryDownloadFailFiles();
    // Once no further call is made, this awaits the last promise again and returns at once.
    await fetchFiles.mock.results.at(-1)?.value;
  }
  // One direct call and three of the five retries.
  expect(fetchFiles).toHaveBeenCalledTimes(4);
  expect(app.files.list('/app')).toEqual([]);
});
