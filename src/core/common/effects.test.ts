/*
 * Plays effects from files held in memory, with a clock that moves only when a test runs it.
 * Before each test the scene is emptied and the asset folder replaced. Where the order of arrival
 * matters, `assets.load` is replaced by a spy that keeps the requests, and the test lets them
 * through later. Reference counts of the atlases tell whether an effect has given its pictures
 * back.
 */
import { FilesInMemory } from '@test/FilesInMemory';
import { beforeEach, expect, test, vi } from 'vitest';
import { Animator, assets, clock, Node, SpriteAtlas, screen, WrapMode } from '@/engine';
import { UpdateManager } from '../manager/UpdateManager';
import { MultiMovieUnit } from './MultiMovieUnit';
import { MultipleEffect } from './MultipleEffect';
import { MultipleEffectNode } from './MultipleEffectNode';
import { SingleEffectNode } from './SingleEffectNode';

// Vitest lifts these calls above the imports, so the effect classes already load with the stubs.
vi.mock('@/static_data/StaticData', () => ({ StaticData: { instance: {} } }));
vi.mock('@/utils/StringUtil', () => ({ StringUtil: { convertLanguage: () => {} } }));

const FRAME = { frame: { x: 0, y: 0, w: 40, h: 30 } };
const EFFECTS = 'hit loop early late stand run slow_stand slow_run army'.split(' ');
/**
 * The action `run` names a frame 9 that no atlas contains, which makes the gap checked further
 * down. `torn` has neither description nor picture, so loading it fails.
 */
const files = Object.fromEntries([
  ['effect/torn.atlas.json', null],
  ...EFFECTS.flatMap((name) => [
    [`effect/${name}.json`, { sample: 0, run: ['1', '9', '3'] }],
    [`effect/${name}.atlas.json`, { frames: { 1: FRAME, 2: FRAME, 3: FRAME } }],
    [`effect/${name}.webp`, null],
  ]),
]);

// Sits on the root itself, so `destroyChildren` before each test leaves it in place.
screen.root.addComponent(UpdateManager);

beforeEach(() => {
  screen.root.destroyChildren();
  assets.folder = new FilesInMemory(files);
});

const refs = (path: string) => assets.get(path, SpriteAtlas)?.refCount ?? 0;

test('an effect plays when its pictures arrive, vanishes at its end and gives them back', () => {
  let arrive = (): void => {};
  // Only the first request is held back. When `arrive` repeats it, the spy hands it on to the real
  // `load`.
  vi.spyOn(assets, 'load').mockImplementationOnce((...load) => {
    arrive = () => assets.load(...load);
  });
  const effect = new SingleEffectNode();
  const finish = vi.fn();
  effect.finishCallBack = finish;
  screen.root.addChild(effect);
  effect.load('effect/hit');
  effect.play();
  // This second is longer than the whole effect, yet the effect still plays after the arrival:
  // waiting uses up none of its time.
  clock.run(1);
  arrive();
  // Read while the effect still holds its pictures, so its end must lower the count by exactly
  // one, whoever else holds the atlas.
  const held = refs('effect/hit');
  expect(effect.getOriginalSize()).toEqual({ width: 40, height: 30 });
  clock.run(0.1);
  expect(finish).not.toHaveBeenCalled();
  clock.run(0.1);
  expect(finish).toHaveBeenCalledTimes(1);
  expect(effect.isValid).toBe(false);
  expect(refs('effect/hit')).toBe(held - 1);
});

test.each([
  ['hides', false],
  ['stays', true],
])('an effect that is kept %s at its end', (_, isShow) => {
  const effect = new SingleEffectNode();
  effect.isShow = isShow;
  screen.root.addChild(effect);
  effect.load('effect/hit', true, WrapMode.Default, false);
  clock.run(0.3);
  // The node outlives its end in both cases; `isShow` decides only whether it remains active.
  expect([effect.isValid, effect.active]).toEqual([true, isShow]);
});

test('an effect that goes with its parent gives its pictures back, too', () => {
  const parent = new Node();
  screen.root.addChild(parent);
  const effect = new SingleEffectNode();
  parent.addChild(effect);
  effect.load('effect/loop', true, WrapMode.Loop);
  const held = refs('effect/loop');
  parent.destroy();
  expect(refs('effect/loop')).toBe(held - 1);
});

test('an effect that is loaded anew shows the latest, whatever comes first, and holds only that', () => {
  const arrivals: (() => void)[] = [];
  // Bound before the spy takes its place; otherwise a kept request would call the spy and merely
  // be queued again.
  const load = assets.load.bind(assets);
  const loading = vi.spyOn(assets, 'load').mockImplementation((...request) => {
    // Puts the newest request in front, so `late` arrives first and the outdated `early` after it.
    arrivals.unshift(() => load(...request));
  });
  const effect = new SingleEffectNode();
  screen.root.addChild(effect);
  const loaded = vi.fn();
  const paths = ['effect/early', 'effect/late'];
  for (const path of paths) {
    effect.load(path, true, WrapMode.Loop, true, loaded);
  }
  loading.mockRestore();
  for (const arrive of arrivals) {
    arrive();
  }
  const shown = effect.getComponent(Animator)?.currentClip?.frames[0];
  expect(shown).toBe(assets.get('effect/late', SpriteAtlas)?.frames[0]);
  // The overtaken request must not report either, although its pictures do arrive.
  expect(loaded).toHaveBeenCalledTimes(1);
  // Exchanges `late` for `early` and then destroys the effect, so a hold left over from any of the
  // three loads would show in the counts.
  effect.load('effect/early', true, WrapMode.Loop);
  effect.destroy();
  // The cache itself keeps one.
  expect(paths.map(refs)).toEqual([1, 1]);
});

test('a failed load runs its own callback once, and only that', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const loaded = vi.fn();
  const failed = vi.fn();
  // Nothing is awaited, so the failure has to be reported before `load` returns.
  new SingleEffectNode().load('effect/torn', true, WrapMode.Loop, true, loaded, failed);
  expect([loaded, failed].map((callback) => callback.mock.calls.length)).toEqual([0, 1]);
});

test('a group reports once when all are there, and shows one at a time', () => {
  const node = new Node();
  const unit = node.addComponent(MultiMovieUnit);
  screen.root.addChild(node);
  const ready = vi.fn();
  for (const key of ['stand', 'run', 'hit']) {
    unit.addLoad(key, `effect/${key}`, WrapMode.Loop, null, { x: 5 });
  }
  unit.startLoad(ready);
  expect(ready).toHaveBeenCalledTimes(1);
  const shown = () => node.children.map((child) => child.active);
  unit.play('run');
  expect(shown()).toEqual([false, true, false]);
  // An unknown key hides the unit shown before instead of leaving it on.
  unit.play('fly');
  expect(shown()).toEqual([false, false, false]);
  expect(unit.getUnit('hit')?.x).toBe(5);
});

test('a group shows only what was asked for last, also when the pictures come later', () => {
  const node = new Node();
  const unit = node.addComponent(MultiMovieUnit);
  screen.root.addChild(node);
  const arrivals: (() => void)[] = [];
  const load = assets.load.bind(assets);
  const loading = vi.spyOn(assets, 'load').mockImplementation((...request) => {
    // Keeps the order of the requests here. Both `play` calls come before any picture, so each
    // arrival has to respect the last wish.
    arrivals.push(() => load(...request));
  });
  unit.addLoad('slow_stand', 'effect/slow_stand', WrapMode.Loop);
  unit.addLoad('slow_run', 'effect/slow_run', WrapMode.Loop);
  unit.startLoad();
  unit.play('slow_stand');
  unit.play('slow_run');
  loading.mockRestore();
  for (const arrive of arrivals) {
    arrive();
  }
  expect(node.children.map((child) => child.active)).toEqual([false, true]);
});

test('a description makes one looping animation of each action, with gaps for missing frames', () => {
  const effect = new MultipleEffectNode();
  effect.load('effect/army');
  const [clip] = effect.getComponent(Animator)?.clips ?? [];
  expect(clip).toMatchObject({ name: 'run', sample: 60, wrapMode: WrapMode.Loop });
  // The missing frame 9 keeps its place as undefined, so frame 3 stays third and the timing is
  // unchanged. The sample of 0 in the description has become 60.
  expect(clip.frames.map((frame) => frame?.name)).toEqual(['1', undefined, '3']);
});

test('whoever waits for an action hears its end once, also when there is no such action', async () => {
  const node = new Node();
  screen.root.addChild(node);
  const figure = node.addComponent(MultipleEffect);
  figure.defaultAction = 'run';
  const ends: string[] = [];
  figure.load('effect/army');
  figure.play('run', WrapMode.Normal, () => ends.push('run'));
  expect(ends).toEqual([]);
  clock.run(0.2);
  figure.play('fly', WrapMode.Normal, () => ends.push('fly'));
  // No time has passed since `fly` was asked for: an unknown action ends at once.
  expect(ends).toEqual(['run', 'fly']);
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // No file has this name, so the action can never be seen. Its end must still come once loading
  // has settled, or the caller would wait forever.
  figure.load('none');
  figure.play('run', WrapMode.Normal, () => ends.push('unseen'));
  await assets.whenIdle();
  expect(ends).toEqual(['run', 'fly', 'unseen']);
});
