/*
 * Tests how the asset cache counts references and when it lets assets go. Loading is replaced by a
 * map of pending answers, so a request stays open until the test answers it by path. The clock is
 * driven by hand, which sets off the cache's two periodic jobs, releasing idle assets and untying
 * destroyed nodes. A new cache is made before each test, as leftover references would spoil the
 * counts.
 */
import { Texture } from 'pixi.js';
import { beforeEach, expect, test, vi } from 'vitest';
import { assets, clock, JsonAsset, Node, type OnLoaded, SpriteFrame, screen } from '@/engine';
import { ResManager } from './ResManager';
import { UpdateManager } from './UpdateManager';

// The record of `held` is not free, so the timer leaves it alone however long it lies idle.
vi.mock('@/static_data/StaticData', () => ({
  StaticData: { instance: { preLoaded: { getPreLoadIsFree: (path: string) => path !== 'held' } } },
}));

let res: ResManager;
/** The answers that loads wait for, by path. */
let waiting: Map<string, OnLoaded<never>>;

beforeEach(() => {
  vi.restoreAllMocks();
  // The constructor of the cache registers its two updates, so the new manager has to be in place
  // before `new ResManager()`.
  screen.root.getComponent(UpdateManager)?.destroy();
  screen.root.addComponent(UpdateManager);
  res = new ResManager();
  waiting = new Map();
  vi.spyOn(assets, 'load').mockImplementation((path, _type, answer) => {
    waiting.set(path, answer as OnLoaded<never>);
  });
});

function arrive(path: string): JsonAsset {
  const asset = new JsonAsset(path, {});
  waiting.get(path)?.(null, asset as never);
  waiting.delete(path);
  return asset;
}

/** Loads a path for one receiver. */
function hold(path: string): JsonAsset {
  const onComplete = vi.fn();
  res.loadAsset(path, JsonAsset, null, onComplete);
  return waiting.has(path) ? arrive(path) : onComplete.mock.lastCall?.[1];
}

/** Advances the clock, and runs the next frame in which the cache works. */
function passTime(milliseconds: number): void {
  // From 1 to 60 frames, so that the last one lands on a multiple of 60: from frame 130 it takes
  // 50, up to 180.
  const frames = 60 - (clock.frame % 60);
  for (let i = 0; i < frames; i++) {
    clock.tick(milliseconds / 1000 / frames);
  }
}

test('requests during one load share it and are answered in order, later ones inside the call', () => {
  const answers: string[] = [];
  const load = vi.mocked(assets.load);
  const ask = (name: string) =>
    res.loadAsset('a', JsonAsset, null, (_error, asset) => answers.push(name + asset?.name));
  ask('1');
  ask('2');
  const asset = arrive('a');
  ask('3');
  expect(load).toHaveBeenCalledTimes(1);
  expect(answers).toEqual(['1a', '2a', '3a']);
  expect(asset.refCount).toBe(4);
});

test('a failed load reaches every caller, and the next request tries again', () => {
  const onComplete = vi.fn();
  res.loadAsset('a', JsonAsset, null, onComplete);
  res.loadAsset('a', JsonAsset, null, onComplete);
  waiting.get('a')?.(new Error('gone'), null);
  expect(onComplete).toHaveBeenCalledTimes(2);
  // The failed answer was called directly and still lies in the map; left there, `hold` would take
  // it for a new load even if none had started.
  waiting.clear();
  expect(hold('a').isValid).toBe(true);
});

test('an asset goes when nobody has held or asked for it for more than a minute', () => {
  const idle = hold('idle');
  const shown = hold('shown');
  const held = hold('held');
  passTime(70_000);
  res.releaseAsset(idle, JsonAsset);
  res.releaseAssetByPath('held', JsonAsset);
  passTime(60_000);
  // Idle time counts from the release, and exactly 60,000 ms is not yet past the limit; one more
  // millisecond is.
  expect(idle.isValid).toBe(true);
  passTime(1);
  expect([idle, shown, held].map((asset) => asset.isValid)).toEqual([false, true, true]);
  expect(hold('idle')).not.toBe(idle);
});

test('a slow load is not taken for an idle asset', () => {
  const onComplete = vi.fn();
  res.loadAsset('slow', JsonAsset, null, onComplete);
  passTime(70_000);
  const asset = arrive('slow');
  res.loadAsset('slow', JsonAsset, null, onComplete);
  expect(onComplete.mock.calls).toEqual([
    [null, asset],
    [null, asset],
  ]);
});

test('a path that was released to zero loads anew, once, and the new asset can be released', () => {
  const old = hold('view');
  res.releaseAssetByPath('view', JsonAsset);
  res.releaseAssetByPath('view', JsonAsset);
  expect(old.isValid).toBe(false);
  // The disposed record stays in the list beside the new one, so a lookup has to prefer the living
  // one; otherwise the next `hold` would load yet again.
  const anew = hold('view');
  expect(hold('view')).toBe(anew);
  res.releaseAssetByPath('view', JsonAsset);
  expect(anew.refCount).toBe(2);
});

test('each node that showed a picture gives one reference back once it is gone', () => {
  const frame = new SpriteFrame('icon', Texture.EMPTY);
  const nodes = [new Node(), new Node(), new Node()];
  for (const node of nodes) {
    res.loadAsset('icon', SpriteFrame, null, () => {});
    res.setImgRef('icon', node);
  }
  waiting.get('icon')?.(null, frame as never);
  const counts = [nodes.slice(0, 2), [], nodes.slice(2), []].map((gone) => {
    for (const node of gone) {
      node.destroy();
    }
    clock.run(0.5);
    return frame.refCount;
  });
  // Four references at first: three for the nodes, one for the cache. Two nodes go and leave 2,
  // the last goes and leaves 1; the empty rounds show that a dead node is not given back twice.
  expect(counts).toEqual([2, 2, 1, 1]);
});

test('a picture is held once for a node that shows it again and again', () => {
  const frame = new SpriteFrame('icon', Texture.EMPTY);
  const node = new Node();
  const show = () => res.loadAsset('icon', SpriteFrame, null, () => res.setImgRef('icon', node));
  show();
  waiting.get('icon')?.(null, frame as never);
  // The second answer raises the count to 3, and `setImgRef` brings it back to 2 at once because
  // the node is already tied.
  show();
  expect(frame.refCount).toBe(2);
  node.destroy();
  clock.run(0.5);
  expect(frame.refCount).toBe(1);
});

test('a preload names the bundle of each path', () => {
  const preload = vi.spyOn(assets, 'preload').mockImplementation(() => {});
  res.preLoadAsset(
    ['images/Item/1', 'images/Item', 'images/Flag/1', 'effect/ui/a', 'ui/a/b'],
    SpriteFrame,
  );
  const bundles = preload.mock.lastCall?.[0].map(({ bundle }) => bundle);
  expect(bundles).toEqual(['icon', 'res', 'res', 'res', 'resources']);
});
