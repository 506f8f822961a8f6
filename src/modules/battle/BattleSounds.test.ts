/*
 * Checks the limits of BattleSounds against a mocked audio manager, with a clock that is moved by
 * hand.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { clock } from '@/engine';
import { BattleSounds } from './BattleSounds';

const manager = AudioMgr.instance;
let plays = 0;
/**
 * Successive calls resolve to 1, 2, 3 and so on, so plays is the id of the latest sound.
 */
const play = vi.spyOn(manager, 'playSfx').mockImplementation(async () => ++plays);
const stop = vi.spyOn(manager, 'stopSfxById').mockReturnValue();

beforeEach(() => {
  play.mockClear();
  stop.mockClear();
});

test('no more than three sounds are heard at a time, and none again and again without a pause', () => {
  const sounds = new BattleSounds();
  for (const sound of ['blow', 'blow', 'volley', 'drum', 'hooves'] as const) {
    sounds.play(sound);
  }
  expect(play.mock.calls).toEqual([['45-Blow'], ['46-Volley'], ['48-Skill_drum']]);
  clock.run(0.5);
  sounds.play('hooves');
  expect(play).toHaveBeenLastCalledWith('47-Hooves');
  clock.run(1);
  play.mockClear();
  // The strokes fall 50 ms apart; with 250 ms between repeats, those at 0, 250, 500 and 750 are
  // heard.
  for (let strokes = 0; strokes < 20; strokes++) {
    sounds.play('blow');
    clock.run(0.05, 0.05);
  }
  expect(play).toHaveBeenCalledTimes(4);
});

test('who skips a battle hears no more of it, and all of the next one', async () => {
  const sounds = new BattleSounds();
  sounds.play('drum');
  sounds.silence();
  sounds.play('blow');
  // The stop follows only when the promise of the id has resolved.
  await vi.waitFor(() => expect(stop).toHaveBeenCalledWith(plays));
  expect(play).toHaveBeenCalledTimes(1);
  sounds.begin();
  sounds.play('blow');
  expect(play).toHaveBeenCalledTimes(2);
});
