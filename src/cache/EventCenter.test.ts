/*
 * Checks the event bus against listeners that log each call in the shared `calls`, so one array
 * shows who was reached, in what order and with what payload. `listen` registers them for one
 * event, and the tests then emit it and compare the log. Bus and log are renewed before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { EventEnum } from '@/core/enum/EventEnum';
import { EventCenter } from './EventCenter';

const { CONFIDANT_HINT_PREGANT, NEW_MAIL, UPDATE_CITY } = EventEnum;

let bus: EventCenter;
let calls: string[];

beforeEach(() => {
  bus = new EventCenter();
  calls = [];
  vi.spyOn(console, 'warn').mockReturnValue();
});

/** A screen when `isValid` is given, else a model. */
class Listener {
  /**
   * `_then` runs inside the emission, right after the call is logged, so a test can change the
   * list while the bus walks it.
   */
  constructor(
    readonly name: string,
    private _then = () => {},
  ) {}

  heard(payload: unknown): void {
    calls.push(payload === undefined ? this.name : `${this.name}:${payload}`);
    this._then();
  }
}

class Screen extends Listener {
  /**
   * Having this field makes the bus judge the listener by validity and not by its name.
   */
  isValid = true;
}

function listen(listener: Listener, moduleType?: number): void {
  // Each bind makes a new function, so the bus can recognise a repeat only by method name and
  // target.
  bus.on(NEW_MAIL, listener.heard.bind(listener), listener, moduleType);
}

test('calls each listener once, the latest first, and forgets it by a new binding', () => {
  const a = new Listener('a');
  const b = new Listener('b');
  const c = new Listener('c');
  // The second b finds its own entry and keeps its place: a, b, c, called in reverse.
  for (const listener of [a, b, c, b]) {
    listen(listener);
  }
  bus.emit(NEW_MAIL);
  expect(calls).toEqual(['c', 'b', 'a']);

  calls = [];
  bus.off(NEW_MAIL, b.heard.bind(b), b);
  bus.emit(NEW_MAIL);
  expect(calls).toEqual(['c', 'a']);

  // Passed unbound, `heard` works only because the bus calls it on the target.
  bus.on(CONFIDANT_HINT_PREGANT, a.heard, a);
  bus.emit(CONFIDANT_HINT_PREGANT, 7);
  expect(calls.at(-1)).toBe('a:7');
});

test.each([
  ['the first', 'a', ['c', 'b']],
  ['the next', 'b', ['c', 'a']],
  ['itself', 'c', ['c', 'b', 'a']],
])('a listener that removes %s disturbs no other', (_, removed, expected) => {
  // `all` is read only during the emission, when it is already filled.
  const leave = () => bus.off(NEW_MAIL, Listener.prototype.heard, all[removed]);
  const all: Record<string, Listener> = {
    a: new Listener('a'),
    b: new Listener('b'),
    c: new Listener('c', () => {
      leave();
      listen(new Listener('late'));
    }),
  };
  Object.values(all).forEach((listener) => {
    listen(listener);
  });
  bus.emit(NEW_MAIL);
  expect(calls).toEqual(expected);
});

test('a module type addresses its own listeners only', () => {
  listen(new Listener('all'));
  listen(new Listener('rows'), 3);
  bus.emit(NEW_MAIL, undefined, 3);
  expect(calls).toEqual(['rows']);
  bus.emit(NEW_MAIL);
  expect(calls).toEqual(['rows', 'all']);
  // Without a target, the callback's name alone decides the match.
  expect(bus.hasEventListener(NEW_MAIL, 3, Listener.prototype.heard)).toBe(true);
  expect(bus.hasEventListener(UPDATE_CITY, 3, Listener.prototype.heard)).toBe(false);
});

test('a rebuilt model and a reopened screen take the places of those that are gone', () => {
  const closed = new Screen('screen');
  listen(new Listener('model'));
  listen(closed);
  listen(new Listener('last'));
  closed.isValid = false;
  // Overwrites the closed screen's entry in the middle; appended, it would be called before
  // 'last'.
  listen(new Screen('screen'));
  listen(new Listener('model'));
  bus.emit(NEW_MAIL);
  expect(calls).toEqual(['last', 'screen', 'model']);
});

test('a destroyed screen is dropped uncalled, with a warning', () => {
  const closed = new Screen('closed');
  listen(new Listener('model'));
  listen(closed);
  closed.isValid = false;
  bus.emit(NEW_MAIL);
  // The first emission has already removed the entry, so this one adds no second warning.
  bus.emit(NEW_MAIL);
  expect(calls).toEqual(['model', 'model']);
  expect(console.warn).toHaveBeenCalledExactlyOnceWith(expect.stringContaining(NEW_MAIL));
});
