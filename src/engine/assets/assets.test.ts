/*
 * Tests loading through `assets` from files on a real disk: JSON, pictures, atlases, sounds and
 * prefabs. Before each test a new temporary folder is filled and made the source of `assets`, with
 * a counted decoder in place of the browser's. The tests then load by path and compare sizes,
 * reference counts, held pages and the number of decodes. `assets` and `picturePages` are shared
 * by all tests, so counts are compared with a value taken earlier in the same test.
 */
import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import type { Options } from '@pixi/sound';
import { beforeEach, expect, test, vi } from 'vitest';
import { Node } from '../Node';
import { Picture } from '../Picture';
import { AnimationClip } from './AnimationClip';
import type { Asset, AssetType } from './Asset';
import { assets } from './Assets';
import { AudioClip } from './AudioClip';
import { DiskFolder } from './DiskFolder';
import { JsonAsset } from './JsonAsset';
import { picturePages } from './PicturePages';
import { Prefab } from './Prefab';
import { SpriteAtlas } from './SpriteAtlas';
import { SpriteFrame } from './SpriteFrame';

/**
 * Turns the callback of `assets.load` into a promise, so that a failed load rejects and can be
 * awaited.
 */
function load<T extends Asset>(path: string, type: AssetType<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    assets.load(path, type, (error, asset) => (error ? reject(error) : resolve(asset)));
  });
}

/** Result of a load within the call. */
function loadNow<T extends Asset>(path: string, type: AssetType<T>): T | null {
  // Stays null when the callback has not run by the time `load` returns, which is how the tests
  // tell a later answer from an immediate one.
  let answer: T | null = null;
  assets.load(path, type, (_error, asset) => {
    answer = asset;
  });
  return answer;
}

/** A folder on a distant server: everything takes a moment. */
class DistantFolder extends DiskFolder {
  /**
   * The parent reads JSON synchronously; as an async method this gives a promise instead, so a
   * loader has to wait, and a parse error arrives as a rejection.
   */
  override async readJson(file: string): Promise<unknown> {
    return super.readJson(file);
  }
}

/**
 * Decodes with the canvas library, since Node has no `createImageBitmap`. Without that function
 * `picturePages` would make blank pages of 1 by 1, and no size could be tested. Being a mock, it
 * also counts how many files are decoded.
 */
const decode = vi.fn(async (blob: Blob) => loadImage(Buffer.from(await blob.arrayBuffer())));

beforeEach(() => {
  // Each test gets a folder with a name of its own. Pages are kept by address, so one that an
  // earlier test decoded is not found again and the decode counts hold.
  const folder = mkdtempSync(`${tmpdir()}/assets-`);
  const write = (file: string, content: unknown) =>
    writeFileSync(`${folder}/${file}`, Buffer.isBuffer(content) ? content : String(content));
  const picture = (width: number, height: number) =>
    createCanvas(width, height).toBuffer('image/png');
  const sourceSize = { w: 120, h: 120 };
  const frame = { x: 0, y: 0, w: 100, h: 60 };
  const borders = { left: 8, top: 8, right: 8, bottom: 8 };
  // At scale 2 the layout's lengths are halved: `icon` has a source size of 120, so 60, and a
  // frame of 100 by 60, so 50 by 30. `bars/gold` lies on the second page, `kit.2.png`, and has no
  // source size.
  const layout = {
    meta: { scale: '2' },
    frames: {
      icon: { frame, sourceSize, spriteSourceSize: { x: 10, y: 30, w: 100, h: 60 } },
      'bars/gold': { frame, borders, page: 2 },
      real: { frame, sourceSize, borders },
    },
  };
  mkdirSync(`${folder}/kit`);
  write('kit.atlas.json', JSON.stringify(layout));
  // `twins` has no image file of its own; its icon points to the one in `kit`.
  write('twins.atlas.json', '{"frames": {"icon": {"like": "kit/icon"}}}');
  write('kit.png', picture(256, 256));
  write('kit.2.png', picture(128, 128));
  write('kit/real.png', picture(300, 300));
  write('photo.png', picture(30, 40));
  write('table.json', '{"rows":[1,2]}');
  write('broken.json', '{"rows":[1,');
  // Text under the name of a picture: the file is found and read, but decoding it fails.
  write('torn.png', 'no picture');
  write('noise.mp3', 'no sound');
  // Must come after the files are written, because the folder lists its content when it is
  // constructed.
  assets.folder = new DistantFolder(folder);
  // The mock lives as long as the module, so calls from earlier tests would otherwise be counted.
  decode.mockClear();
  vi.stubGlobal('createImageBitmap', decode);
});

test('what comes from a file answers later, and from then on inside the call', async () => {
  // The first call answers null but has already asked for the file; the two loads below end with
  // the same asset.
  expect(loadNow('table', JsonAsset)).toBeNull();
  const both = await Promise.all([load('table', JsonAsset), load('table', JsonAsset)]);
  expect(both[0].json).toEqual({ rows: [1, 2] });
  expect(both[1]).toBe(both[0]);
  expect(loadNow('table', JsonAsset)).toBe(both[0]);
  expect((await load('photo', SpriteFrame)).originalSize).toEqual({ width: 30, height: 40 });
});

test('pictures of a folder share its atlas, which is decoded once', async () => {
  const [icon, bar] = await Promise.all([
    load('kit/icon', SpriteFrame),
    load('kit/bars/gold', SpriteFrame),
  ]);
  expect(icon.originalSize).toEqual({ width: 60, height: 60 });
  expect(icon.trimmedSize).toEqual({ width: 50, height: 30 });
  // Borders of 8 become 4 at scale 2. Without a source size the original size is that of the
  // frame, 50 by 30.
  expect([bar.slice, bar.originalSize]).toEqual([[4, 4, 4, 4], { width: 50, height: 30 }]);
  const atlas = await load('kit', SpriteAtlas);
  // A frame is named by the last part of its path, so `bars/gold` becomes `gold`; the order is
  // that of the layout.
  expect(atlas.frames.map((frame) => frame.name)).toEqual(['icon', 'gold', 'real']);
  // One decode each for `kit.png` and `kit.2.png`, however many frames and loads use them.
  expect(decode).toHaveBeenCalledTimes(2);
});

test('what looks like a picture elsewhere is that picture, alone and in its atlas', async () => {
  const [twin, { frames }] = await Promise.all([
    load('twins/icon', SpriteFrame),
    load('twins', SpriteAtlas),
  ]);
  expect([twin.originalSize, frames[0]?.trimmedSize]).toEqual([
    { width: 60, height: 60 },
    { width: 50, height: 30 },
  ]);
  // Only `kit.png` is decoded, for both the single picture and the atlas.
  expect(decode).toHaveBeenCalledTimes(1);
});

test('a file at the very path takes the place of the painted picture, in its size and with its border', async () => {
  const real = await load('kit/real', SpriteFrame);
  // The size comes from the layout, 120 / 2 = 60, although the file itself is 300 pixels wide.
  expect([real.originalSize, real.slice]).toEqual([{ width: 60, height: 60 }, [4, 4, 4, 4]]);
  expect(real.texture.source.pixelWidth).toBe(300);
});

test('an atlas that is given back leaves its pictures to those who show them', async () => {
  const pages = picturePages.count;
  const icon = (await load('kit/icon', SpriteFrame)).addRef();
  const atlas = (await load('kit', SpriteAtlas)).addRef();
  // The atlas needs both pages; the icon alone needs only the first.
  expect(picturePages.count).toBe(pages + 2);
  atlas.destroy();
  // Destroying the atlas gives back the second page, while the reference to `icon` still holds the
  // first.
  expect([icon.isValid, picturePages.count]).toEqual([true, pages + 1]);
  icon.decRef();
  expect(picturePages.count).toBe(pages);
  // A closed window is often opened again; the page must not keep what was cut from it before.
  expect(loadNow('kit/icon', SpriteFrame)).not.toBeNull();
  expect(icon.texture.source.listenerCount('resize')).toBe(0);
});

test('a list is one load with its progress, and fails as one', async () => {
  const progress = vi.fn();
  const loaded = await new Promise((resolve) => {
    const onProgress = progress;
    assets.loadAll(['photo', 'kit/icon'], SpriteFrame, (_, all) => resolve(all), { onProgress });
  });
  // The result follows the order of the paths asked for, whichever file arrives first.
  expect(loaded).toEqual([assets.get('photo', SpriteFrame), assets.get('kit/icon', SpriteFrame)]);
  expect(progress.mock.calls.map(([finished, total]) => `${finished}/${total}`)).toEqual([
    '1/2',
    '2/2',
  ]);
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const onComplete = vi.fn();
  assets.loadAll(['missing', 'table', 'also missing'], JsonAsset, onComplete);
  await assets.whenIdle();
  // Two of the three paths are missing, yet the callback runs once, with an error and no partial
  // list.
  expect(onComplete).toHaveBeenCalledTimes(1);
  expect(onComplete).toHaveBeenCalledWith(expect.any(Error), null);
});

test('what is missing or broken is named in the log or the error, and the game goes on', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  await expect(load('prefabs/nowhere', Prefab)).rejects.toThrow('prefabs/nowhere');
  await expect(load('nowhere', JsonAsset)).rejects.toThrow('nowhere.json');
  await expect(load('broken', JsonAsset)).rejects.toThrow();
  // Looks at the latest log entry, so each check has to follow its own load directly.
  expect(log.mock.lastCall?.[0]).toContain('JsonAsset "broken"');
  await expect(load('torn', SpriteFrame)).rejects.toThrow();
  expect(log.mock.lastCall?.[0]).toContain('SpriteFrame "torn"');

  // From here on the loads succeed with a substitute and a warning, whereas the prefab, the JSON
  // files and the torn picture above reject.
  expect((await load('kit/nowhere', SpriteFrame)).originalSize.width).toBeGreaterThan(0);
  expect(warn.mock.lastCall?.[0]).toContain('picture "kit/nowhere"');
  expect((await load('nowhere', AudioClip)).duration).toBeGreaterThan(0);
  expect(warn.mock.lastCall?.[0]).toContain('sound "nowhere"');
  expect((await load('nowhere', AnimationClip)).duration).toBeGreaterThan(0);
  expect(warn.mock.lastCall?.[0]).toContain('atlas "nowhere"');
});

test('a sound that the browser cannot decode is named in the log and passes in silence', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Without an `AudioContext` the loader would return silence before it reads or decodes the file.
  vi.stubGlobal('AudioContext', class {});
  // `doMock` is not hoisted; it takes effect here because the loader imports the sound library
  // only when it decodes. The empty `sound` object is there to take the loader's setting.
  vi.doMock('@pixi/sound', () => ({
    sound: {},
    Sound: { from: (options: Options) => options.loaded?.(new Error('Unable to decode file')) },
  }));
  const clip = await load('noise', AudioClip);
  vi.unstubAllGlobals();
  expect([clip.sound, clip.duration > 0]).toEqual([null, true]);
  expect(warn.mock.lastCall?.[0]).toContain('noise.mp3');
});

test('a picture holds its file as long as its node lives, also one that is never shown', async () => {
  const node = new Node();
  node.addComponent(Picture).path = 'photo';
  await assets.whenIdle();
  // The node's component holds the one reference, so destroying the node below removes the asset.
  expect(assets.get('photo', SpriteFrame)?.refCount).toBe(1);
  node.destroy();
  expect(assets.get('photo', SpriteFrame)).toBeNull();
});

test('a thousand loads and releases leave nothing behind', async () => {
  await load('kit', SpriteAtlas);
  // Taken once the atlas is loaded, so that only what the loop itself leaves behind can change the
  // counts.
  const before = assets.count;
  const pages = picturePages.count;
  for (let i = 0; i < 1000; i++) {
    // The page is already there, so the load answers within the call and each round can take and
    // drop its reference at once.
    const frame = loadNow('kit/icon', SpriteFrame)?.addRef();
    frame?.decRef();
  }
  expect([assets.count, picturePages.count]).toEqual([before, pages]);
});
