/*
 * Checks the order in which the hub calls keyed and frame-bound callbacks, also when callbacks
 * change the registrations during an update. Each test registers callbacks that log a name, then
 * compares the log of one simulated frame after another.
 */
import { beforeEach, expect, test } from 'vitest';
import { clock } from '@/engine';
import { UpdateManager } from './UpdateManager';

let hub: UpdateManager;
let calls: string[];

beforeEach(() => {
  hub = new UpdateManager();
  calls = [];
});

/**
 * The tick comes first because update looks up the frame callbacks by the current clock.frame.
 */
function frame(): string[] {
  calls = [];
  clock.tick();
  hub.update(1 / 60);
  return calls;
}

test('callbacks may come and go while the hub calls them', () => {
  hub.registerUpdate('once', () => {
    calls.push('once');
    hub.unRegisterUpdate('once');
    hub.unRegisterUpdate('removed');
    hub.registerUpdate('added', () => calls.push('added'));
  });
  hub.registerUpdate('moved', () => calls.push('never'));
  hub.registerUpdate('removed', () => calls.push('never'));
  hub.registerUpdate('stays', () => calls.push('stays'));
  // Registering the key again puts it behind 'stays' and discards the first callback.
  hub.registerUpdate('moved', () => calls.push('moved'));
  expect(frame()).toEqual(['once', 'stays', 'moved', 'added']);
  expect(frame()).toEqual(['stays', 'moved', 'added']);
});

test('a callback so many frames ahead runs once, after the keyed ones', () => {
  hub.registerFrameUpdate(2, () => {
    calls.push('first');
    // Zero frames ahead joins the list that is being walked, so it still runs in this update.
    hub.registerFrameUpdate(0, () => calls.push('at once'));
  });
  hub.registerFrameUpdate(2, () => calls.push('second'));
  hub.registerUpdate('keyed', () => calls.push('keyed'));
  expect(frame()).toEqual(['keyed']);
  expect(frame()).toEqual(['keyed', 'first', 'second', 'at once']);
  expect(frame()).toEqual(['keyed']);
});
