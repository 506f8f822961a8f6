import { beforeAll, expect, test, vi } from 'vitest';
import { isQuick, QuickVisitor, textsOn, wayTo } from './QuickVisitor';
import { findWalks } from './tour/findWalks';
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
    const shown = textsOn(screen);
    for (const [path, text] of textsOn(await visitor.visit(way))) {
      const before = shown.get(path) ?? '';
      if (hasGrown(before, text))
        old.push(`${nameOf(way.at(-1)!)} ${path}: ${before}, not ${text}`);
    }
  }
  expect(old).toEqual([]);
});

/** Whether a number in a text has become greater by what the player has got. */
function hasGrown(before: string, now: string): boolean {
  const numbers = (text: string) => text.replaceAll(',', '').match(/\d+/g)?.map(Number) ?? [];
  const old = numbers(before);
  return numbers(now).some((number, place) => number - old[place] === MORE);
}
