/*
 * Checks on the test clock which sounds reach AudioMgr. The spy lets the real `playSfx` run, since
 * `isQuietFor` depends on what was played.
 */
import { openTestStage } from '@test/testStage';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { clock } from '@/engine';
import { playAsOne, playIfQuiet } from './playAsOne';

const play = vi.spyOn(AudioMgr.instance, 'playSfx');
const heard = () => play.mock.calls.flat();

beforeAll(openTestStage);

beforeEach(() => {
  // Outlasts both the 100 ms and the 0.6 s of the former test.
  clock.run(2);
  play.mockClear();
});

test('sounds of a kind that come together are heard as one', () => {
  for (const sound of ['42-Pop', '42-Pop', '43-Shine']) {
    playAsOne(sound);
  }
  clock.run(0.2);
  playAsOne('42-Pop');
  expect(heard()).toEqual(['42-Pop', '43-Shine', '42-Pop']);
});

test('who has heard of a deed hears no more of it', () => {
  playAsOne('42-Pop');
  clock.run(0.3);
  playIfQuiet('9-Buy', 0.6);
  // 0.7 s after the pop; the refused sound did not count.
  clock.run(0.4);
  playIfQuiet('5-Collect', 0.6);
  expect(heard()).toEqual(['42-Pop', '5-Collect']);
});
