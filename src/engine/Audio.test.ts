/*
 * Checks `audio` against a faked sound: `clock.run` moves the fades on, and the faked plays show
 * the volume, pause and stop that reach them. The tests share one `audio` and one context, so
 * their order counts: the last one needs a clip to have been played before it.
 */
import type { Sound } from '@pixi/sound';
import { expect, test, vi } from 'vitest';
import { audio } from './Audio';
import { AudioClip } from './assets/AudioClip';
import { clock } from './clock';
import { visibility } from './visibility';

/**
 * Must be 'running', or a short sound would pass in silence and never reach `plays`.
 */
const context = { state: 'running', suspend: vi.fn(), resume: vi.fn() };

/** A sound of the browser whose plays can be looked at. */
function makeClip() {
  const plays: { volume: number; paused: boolean; stop: () => void }[] = [];
  const play = ({ volume = 1 }) => {
    plays.push({ volume, paused: false, stop: vi.fn() });
    return plays.at(-1);
  };
  const sound = { play, context: { audioContext: context } } as unknown as Sound;
  return { clip: new AudioClip('tune', sound), plays };
}

test('music comes and goes by and by, and a short sound is there at once', () => {
  const { clip, plays } = makeClip();
  const old = audio.play(clip, { volume: 0.5, loop: true });
  audio.play(clip, { volume: 0.7 });
  expect(plays.map(({ volume }) => volume)).toEqual([0, 0.7]);
  clock.run(1);
  expect(plays[0].volume).toBeCloseTo(0.5);

  audio.stop(old);
  audio.play(clip, { volume: 0.5, loop: true });
  clock.run(0.5);
  // After 0.5 s the old loop has 1 - 0.5 / 1.4 = 0.64 of its fade left, and the new one has come
  // 0.5 / 0.8 = 0.63 of the way; by the sine that is about 0.42 each, together 0.59.
  const [left, , come] = plays;
  // Together they are about as loud as one.
  expect(Math.abs(Math.hypot(left.volume, come.volume) - 0.5)).toBeLessThan(0.1);
  expect(audio.isPlaying(old)).toBe(false);
  expect(left.stop).not.toHaveBeenCalled();
  clock.run(1);
  expect([left.volume, come.volume]).toEqual([0, 0.5]);
  expect(left.stop).toHaveBeenCalledTimes(1);
});

test('music that is paused fades, rests, and comes back; it can end while it rests', () => {
  const { clip, plays } = makeClip();
  const id = audio.play(clip, { loop: true });
  clock.run(1);
  audio.pause(id);
  expect(plays[0].paused).toBe(false);
  clock.run(2);
  expect(plays[0]).toMatchObject({ volume: 0, paused: true });
  audio.resume(id);
  clock.run(1);
  expect(plays[0]).toMatchObject({ volume: 1, paused: false });
  audio.pause(id);
  clock.run(2);
  audio.stop(id);
  // The fade already rests at 0, so the next frame stops the play.
  clock.run(0.1);
  expect(plays[0].stop).toHaveBeenCalledTimes(1);
});

test('nothing is heard while the player looks at another page', () => {
  visibility.set(false);
  expect(context.suspend).toHaveBeenCalledTimes(1);
  expect(context.resume).not.toHaveBeenCalled();
  visibility.set(true);
  expect(context.resume).toHaveBeenCalledTimes(1);
});
