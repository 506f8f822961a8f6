/*
 * Checks that resetting the role leaves no data of the former player in the models or in static
 * fields. It describes the state after one reset, writes a trace wherever the walk can reach,
 * resets again and compares the two descriptions. The import of the role models comes for its side
 * effect: it installs the factories through which the role and its models are made.
 */
import './roleModels';
import { GameServer } from '@test/gameServer';
import { beforeAll, expect, test } from 'vitest';
import { Account } from '@/cache/account/Account';
import { CDManager } from '@/cache/role/CDManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { Component, Node, screen } from '@/engine';
import { fillStaticData } from '@/static_data/fillStaticData';
import { StaticData } from '@/static_data/StaticData';

type Fields = Record<string, unknown>;

/**
 * Objects that exist once for the whole page, and whose data of a player is replaced at the next
 * login.
 */
const SHARED = new Set([
  'Account',
  'Board',
  'CDManager',
  'EventCenter',
  'GameData',
  'HotUpdate',
  'KeepAlive',
  'PeerList',
]);

const modules = import.meta.glob<Fields>(['/src/cache/**/*.ts', '!/src/cache/**/*.test.ts'], {
  eager: true,
});

/**
 * Engine nodes, components and static data are not walked into. Functions fail the first check, so
 * classes are not walked into either.
 */
const isState = (value: unknown): value is Fields =>
  typeof value === 'object' &&
  value !== null &&
  !(value instanceof Node || value instanceof Component || value instanceof StaticData);

/** Data in the player's models, and in the static fields of their classes. */
function keptState(): Fields {
  // The static fields are spread into a plain object because the walk does not enter functions.
  // The copy is shallow: objects held in static fields are still the ones that the class uses.
  const statics = Object.values(modules)
    .flatMap((module) => Object.values(module))
    .filter((one) => typeof one === 'function')
    .filter(({ name }) => !SHARED.has(name))
    .map((one) => [one.name, { ...one }]);
  return { role: Account.get().role, ...Object.fromEntries(statics) };
}

/** Calls back with each thing that can be reached from another, once. */
function walk(start: unknown, visit: (state: Fields, path: string) => void): void {
  const seen = new Set<unknown>();
  const go = (value: unknown, path: string) => {
    if (!isState(value) || seen.has(value)) {
      return;
    }
    // Marked before its parts are walked, so models that refer to each other do not cause endless
    // recursion.
    seen.add(value);
    const parts = value instanceof Map || value instanceof Set ? [...value] : Object.entries(value);
    for (const [index, part] of parts.entries()) {
      // Maps and plain objects give pairs of name and value. Members of a set that are not arrays
      // have no name and take their index instead.
      const [name, child] = Array.isArray(part) ? part : [index, part];
      go(child, `${path}.${name}`);
    }
    visit(value, path);
  };
  go(start, '');
}

/** Every plain value by its path. */
function describeState(): Fields {
  const facts: Fields = {};
  walk(keptState(), (state, path) => {
    // Collections are noted by size, so a trace shows as one entry more: an empty map goes from 0
    // to 1.
    facts[path] =
      state instanceof Map || state instanceof Set ? state.size : state.constructor.name;
    for (const [name, value] of Object.entries(state)) {
      if (!isState(value) && typeof value !== 'function') {
        facts[`${path}.${name}`] = value;
      }
    }
  });
  return facts;
}

/** Leaves a trace of the player in everything that can hold one. */
function leaveTraces(): void {
  walk(keptState(), (state) => {
    if (state instanceof Map) {
      state.set('trace', 'trace');
    } else if (state instanceof Set) {
      state.add('trace');
    } else if (Array.isArray(state)) {
      state.push('trace');
    } else {
      for (const [name, value] of Object.entries(state)) {
        if (name !== 'name' && !isState(value) && typeof value !== 'function') {
          state[name] = 'trace';
        }
      }
    }
  });
}

beforeAll(() => {
  fillStaticData();
  screen.root.addComponent(UpdateManager);
  new GameServer();
});

test('whoever enters a server finds nothing of the player before him', () => {
  const { role } = Account.get();
  role.resetVars();
  const fresh = describeState();
  leaveTraces();
  // CDManager is among the shared classes left out of the walk, so its countdowns need a trace and
  // a check of their own.
  CDManager.instance.setCD('trace', 5);
  // Proves that the traces are visible in the description. Without this, the last comparison could
  // pass because nothing had been written.
  expect(describeState()).not.toEqual(fresh);
  role.resetVars();
  expect(describeState()).toEqual(fresh);
  expect(CDManager.instance.getCDTime('trace')).toBe(0);
});
