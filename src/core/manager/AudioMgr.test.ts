/*
 * Checks which sounds reach `audio.play` when loads finish late, out of order or with an error.
 * The resource manager is replaced by one that only keeps each load's answer in `waiting`, so a
 * test decides through `arrive` when a clip comes and whether it fails. `AudioMgr` itself runs
 * unchanged, a new one in each test, with a spy on `play` to show the result.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { AudioClip, audio, type OnLoaded, storage } from '@/engine';
import { AudioMgr } from './AudioMgr';

const waiting = new Map<string, OnLoaded<AudioClip>>();

vi.mock('./ResManager', () => ({
  ResManager: {
    instance: {
      loadAsset: (path: string, _type: unknown, _progress: unknown, answer: OnLoaded<AudioClip>) =>
        waiting.set(path, answer),
    },
  },
}));

const play = vi.spyOn(audio, 'play');

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  audio.stopAll();
  play.mockClear();
  waiting.clear();
});

/** Music is asked for as soon as no pictures are on their way. */
async function arrive(name: string, error?: Error): Promise<void> {
  // `_loadBgm` lets a microtask pass and waits for idle assets before it asks. Without this timer
  // turn `waiting` would have no entry yet, and the optional call below would silently do nothing.
  await new Promise((resolve) => setTimeout(resolve));
  if (error) {
    waiting.get(`sound/${name}`)?.(error, null);
  } else {
    waiting.get(`sound/${name}`)?.(null, new AudioClip(name));
  }
}

const played = () => play.mock.calls.map(([clip]) => clip.name);

test('only the music asked for last plays, whichever arrives last', async () => {
  const mgr = new AudioMgr();
  mgr.playBgm('zhucheng.mp3');
  mgr.playBgm('fuben');
  // Without its extension this is the path already asked for, so the call returns early and the
  // clip plays once.
  mgr.playBgm('fuben.mp3');
  await arrive('fuben');
  await arrive('zhucheng');
  mgr.playBgm('shilianta');
  mgr.stopBgm();
  await arrive('shilianta');
  expect(played()).toEqual(['fuben']);
});

test('music that comes during a pause waits for its end', async () => {
  const mgr = new AudioMgr();
  const pause = vi.spyOn(audio, 'pause');
  mgr.playBgm('zhucheng');
  mgr.pauseBgm();
  await arrive('zhucheng');
  expect(pause).toHaveBeenLastCalledWith(play.mock.results[0].value);
  // New music goes through `stopBgm`, which also clears the pause, so this second play must start
  // unpaused.
  mgr.playBgm('fuben');
  await arrive('fuben');
  expect(pause).not.toHaveBeenCalledWith(play.mock.results[1].value);
});

test('music that did not arrive can be asked for again', async () => {
  const mgr = new AudioMgr();
  mgr.playBgm('zhucheng');
  await arrive('zhucheng', new Error('offline'));
  // The failed load has emptied the current path; otherwise the same name would count as already
  // playing.
  mgr.playBgm('zhucheng');
  await arrive('zhucheng');
  expect(played()).toEqual(['zhucheng']);
});

test('with effects switched off only an effect with a volume of its own is heard', async () => {
  // Volumes are read while the manager is made, so the entry must be stored first.
  storage.setItem('sfx_volume', '0');
  const mgr = new AudioMgr();
  expect([mgr.bgmVolume, mgr.sfxVolume]).toEqual([0.6, 0]);
  expect(await mgr.playSfx('9-Buy')).toBe(0);
  const id = mgr.playSfx('9-Buy', 0.5);
  await arrive('9-Buy');
  expect(await id).toBeGreaterThan(0);
  expect(play.mock.lastCall?.[1]).toEqual({ volume: 0.5, loop: false });
});
