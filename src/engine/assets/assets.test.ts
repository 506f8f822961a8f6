import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { createCanvas } from '@napi-rs/canvas';
import type { Options } from '@pixi/sound';
import { beforeEach, expect, test, vi } from 'vitest';
import type { Drawing } from '../Drawing';
import { Node } from '../Node';
import { Picture } from '../Picture';
import { AnimationClip } from './AnimationClip';
import type { Asset, AssetType } from './Asset';
import { assets } from './Assets';
import { AudioClip } from './AudioClip';
import { DiskFolder } from './DiskFolder';
import { JsonAsset } from './JsonAsset';
import { Prefab } from './Prefab';
import { picturePages } from './picturePages';
import { SpriteAtlas } from './SpriteAtlas';
import { SpriteFrame } from './SpriteFrame';

const paint = vi.fn();
const drawing = (width: number, height = width): Drawing => ({ width, height, paint });

function load<T extends Asset>(path: string, type: AssetType<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    assets.load(path, type, (error, asset) => (error ? reject(error) : resolve(asset)));
  });
}

/** What a load has answered when the call returns. */
function loadNow<T extends Asset>(path: string, type: AssetType<T>): T | null {
  let answer: T | null = null;
  assets.load(path, type, (_error, asset) => {
    answer = asset;
  });
  return answer;
}

beforeEach(() => {
  assets.drawings = {
    picture: (path) =>
      path.startsWith('drawn/') ? drawing(path.endsWith('big') ? 900 : 60) : undefined,
    atlas: (path) => (/run|torn/.test(path) ? { b: drawing(10), a: drawing(20) } : undefined),
    json: (path) => (path === 'drawn/run' ? { sample: 8 } : undefined),
  };
  const folder = mkdtempSync(`${tmpdir()}/assets-`);
  writeFileSync(`${folder}/table.json`, '{"rows":[1,2]}');
  writeFileSync(`${folder}/broken.json`, '{"rows":[1,');
  writeFileSync(`${folder}/photo.png`, createCanvas(30, 40).toBuffer('image/png'));
  writeFileSync(`${folder}/torn.png`, 'no picture');
  writeFileSync(`${folder}/torn.atlas.json`, '{"frames":{}}');
  writeFileSync(`${folder}/noise.mp3`, 'no sound');
  assets.folder = new DiskFolder(folder);
});

test('a drawn picture answers inside the call, a file later and from then on inside the call', async () => {
  expect(loadNow('drawn/icon', SpriteFrame)?.originalSize).toEqual({ width: 60, height: 60 });
  expect(loadNow('table', JsonAsset)).toBeNull();
  const both = await Promise.all([load('table', JsonAsset), load('table', JsonAsset)]);
  expect(both[0].json).toEqual({ rows: [1, 2] });
  expect(both[1]).toBe(both[0]);
  expect(loadNow('table', JsonAsset)).toBe(both[0]);
  expect((await load('photo', SpriteFrame)).originalSize).toEqual({ width: 30, height: 40 });
});

test('a list is one load with its progress, and fails as one', async () => {
  const progress = vi.fn();
  const loaded = await new Promise((resolve) => {
    const onProgress = progress;
    assets.loadAll(['photo', 'drawn/icon'], SpriteFrame, (_, all) => resolve(all), { onProgress });
  });
  expect(loaded).toEqual([assets.get('photo', SpriteFrame), assets.get('drawn/icon', SpriteFrame)]);
  expect(progress.mock.calls.map(([finished, total]) => `${finished}/${total}`)).toEqual([
    '1/2',
    '2/2',
  ]);
  const onComplete = vi.fn();
  assets.loadAll(['missing', 'drawn/icon', 'also missing'], SpriteFrame, onComplete);
  expect(onComplete).toHaveBeenCalledTimes(1);
  expect(onComplete).toHaveBeenCalledWith(expect.any(Error), null);
});

test('what is missing or broken is named in the log or the error, and the game goes on', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  await expect(load('nowhere', SpriteFrame)).rejects.toThrow('nowhere');
  await expect(load('prefabs/nowhere', Prefab)).rejects.toThrow('prefabs/nowhere');
  await expect(load('nowhere', JsonAsset)).rejects.toThrow('nowhere.json');
  await expect(load('broken', JsonAsset)).rejects.toThrow();
  expect(log.mock.lastCall?.[0]).toContain('JsonAsset "broken"');
  await expect(load('torn', SpriteFrame)).rejects.toThrow('torn');
  expect(warn.mock.lastCall?.[0]).toContain('torn.png');
  expect((await load('torn', SpriteAtlas)).frames.length).toBe(2);
  expect(warn.mock.lastCall?.[0]).toContain('The atlas "torn"');
  expect((await load('nowhere', AudioClip)).duration).toBeGreaterThan(0);
  expect(warn.mock.lastCall?.[0]).toContain('sound "nowhere"');
  expect((await load('nowhere', AnimationClip)).duration).toBeGreaterThan(0);
  expect(warn.mock.lastCall?.[0]).toContain('clip "nowhere"');
});

test('a sound that the browser cannot decode is named in the log and passes in silence', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.stubGlobal('AudioContext', class {});
  vi.doMock('@pixi/sound', () => ({
    Sound: { from: (options: Options) => options.loaded?.(new Error('Unable to decode file')) },
  }));
  const clip = await load('noise', AudioClip);
  vi.unstubAllGlobals();
  expect([clip.sound, clip.duration > 0]).toEqual([null, true]);
  expect(warn.mock.lastCall?.[0]).toContain('noise.mp3');
});

test('a picture holds its file as long as its node lives, also one that is never shown', () => {
  const node = new Node();
  node.addComponent(Picture).path = 'drawn/leaf';
  expect(assets.get('drawn/leaf', SpriteFrame)?.refCount).toBe(1);
  node.destroy();
  expect(assets.get('drawn/leaf', SpriteFrame)).toBeNull();
});

test('a thousand loads and releases leave nothing behind', () => {
  const before = assets.count;
  const pages = picturePages.count;
  for (let i = 0; i < 1000; i++) {
    const frame = loadNow(`drawn/${i % 50}${i % 7 ? '' : 'big'}`, SpriteFrame)?.addRef();
    const atlas = loadNow('drawn/run', SpriteAtlas)?.addRef();
    if (i % 20 === 0) {
      picturePages.paint();
    }
    frame?.decRef();
    atlas?.decRef();
  }
  expect(assets.count).toBe(before);
  expect(picturePages.count).toBe(pages);
});

test('small pictures share a texture, large ones have their own; each is painted once', () => {
  paint.mockClear();
  const frames = ['drawn/1', 'drawn/2', 'drawn/big'].map((path) => loadNow(path, SpriteFrame)!);
  const [first, second, big] = frames.map((frame) => frame.texture);
  expect(second.source).toBe(first.source);
  expect(second.frame.x).toBeGreaterThan(first.frame.x + 60);
  expect(big.source).not.toBe(first.source);
  picturePages.paint();
  picturePages.paint();
  expect(paint).toHaveBeenCalledTimes(3);
  expect(loadNow('drawn/run', SpriteAtlas)?.frames.map((frame) => frame.name)).toEqual(['b', 'a']);
});
