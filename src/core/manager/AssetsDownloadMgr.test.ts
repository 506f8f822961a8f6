import { afterAll, expect, test, vi } from 'vitest';
import { host, NativeStandIn } from '@/engine';
import { AssetsDownloadMgr } from './AssetsDownloadMgr';

vi.mock('@/core/config/UrlConfig', () => ({ UrlConfig: { RES_URL: 'https://res/' } }));

afterAll(() => {
  host.native = null;
});

test.each([
  ['the same size', new Response('', { headers: { 'content-length': '4' } }), 0],
  ['another size', new Response('', { headers: { 'content-length': '5' } }), 1],
  ['no size', new Response('', { status: 404 }), 1],
])(
  'a cached file is fetched anew unless the server has it in the same size: %s',
  async (_, answer, downloads) => {
    vi.spyOn(globalThis, 'fetch').mockResolvedValue(answer);
    const native = new NativeStandIn('Android');
    // The shared manager reads host.native on each call, so this must precede init and writePath.
    host.native = native;
    const mgr = AssetsDownloadMgr.getInstance();
    mgr.init();
    const folder = mgr.writePath;
    // Four characters, so a content-length of 4 matches; 5, or the empty size after a 404, does
    // not.
    native.files.texts.set(`${folder}/1.bin`, 'four');
    const list = { files: { [`${folder}/a.bin`]: { url: '1.bin' } } };
    native.files.texts.set(`${folder}/cacheList.json`, JSON.stringify(list));
    await mgr.loadRes('a.bin');
    // loadRes does not wait for the download, so this counts downloads begun.
    expect(native.downloads.files.size).toBe(downloads);
  },
);
