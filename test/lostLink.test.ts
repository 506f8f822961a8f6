import { beforeAll, expect, test, vi } from 'vitest';
import type { Node } from '@/engine';
import { QuickVisitor, wayTo } from './QuickVisitor';
import { findWalks } from './tour/findWalks';
import type { Stop } from './tour/Stop';
import { nameOf } from './tour/visit';

/** Amount that the player gains of everything while the link is lost. */
const MORE = 137;

const walks = await findWalks();
const stops = walks.flatMap((walk) => walk.stops);
let visitor: QuickVisitor;

beforeAll(async () => {
  // Festivals and merchants do not change while somebody looks.
  vi.stubEnv('PRACTICE_ACTIVITIES', 'all');
  vi.stubEnv('PRACTICE_SPEED', '1');
  // Battle reports lie on a web server.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  visitor = await QuickVisitor.arrive();
});

test.each(walks)('after a lost link $place shows what the player has now', async (walk) => {
  const { goods } = visitor.practice.player;
  const old: string[] = [];
  for (const way of walk.stops.map((stop) => wayTo(stop, stops)).filter(isQuick)) {
    const screen = await visitor.visit(way);
    for (const kind of goods.kinds) {
      for (const [thing] of goods.thingsOf(kind)) goods.add(kind, MORE, thing);
    }
    await visitor.logIn();
    const shown = screen?.isValid ? textsOn(screen) : new Map<string, string>();
    const anew = await visitor.visit(way);
    for (const [path, text] of anew ? textsOn(anew) : []) {
      const before = shown.get(path) ?? '';
      if (hasGrown(before, text))
        old.push(`${nameOf(way.at(-1)!)} ${path}: ${before}, not ${text}`);
    }
  }
  expect(old).toEqual([]);
});

/**
 * Whether a way can be tested here: actions in the browser are left out, and so are the privileges,
 * which turn cash gifts into gold as soon as they open.
 */
function isQuick(way: readonly Stop[]): boolean {
  return way.every(({ first, see }) => !first && see !== 'PAY_VIEW');
}

/** Texts on a screen by the path of their nodes. */
function textsOn(node: Node, path = '', found = new Map<string, string>()): Map<string, string> {
  for (const part of node.components) {
    if ('text' in part) found.set(path, String(part.text));
  }
  const shown = node.children.filter(({ active, opacity }) => active && opacity > 0);
  for (const [place, child] of shown.entries()) {
    textsOn(child, `${path}/${child.name}[${place}]`, found);
  }
  return found;
}

/** Whether a number in a text has become greater by what the player has got. */
function hasGrown(before: string, now: string): boolean {
  const numbers = (text: string) => text.replaceAll(',', '').match(/\d+/g)?.map(Number) ?? [];
  const old = numbers(before);
  return numbers(now).some((number, place) => number - old[place] === MORE);
}
