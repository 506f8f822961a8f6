import { beforeAll, expect, test, vi } from 'vitest';
import type { Node } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { DailyCounts } from '../practice/game/DailyCounts';
import { isQuick, QuickVisitor, textsOn, wayTo } from './QuickVisitor';
import { findWalks } from './tour/findWalks';
import type { Stop } from './tour/Stop';
import { nameOf } from './tour/visit';

const MIDNIGHT = Date.UTC(2024, 4, 16);
const EVENING = { now: MIDNIGHT - 1, done: 1 };
const MORNING = { now: MIDNIGHT, done: 0 };

/** What may stay or changes by itself, by a part of its place, and why. */
const OTHERS: Readonly<Record<string, string>> = {
  bubble: 'who speaks says something new each time',
  keeper: 'so does he who has no bubble',
  speech: 'and those who have another one',
  COLORFUL_ACTIVITY_VIEW_gift: 'the gift is put back with the news of the activity',
  STABLE_HORSE_VIEW: 'a horse learns by the second',
};
const CLOCK = /\d(:\d\d|秒)/;

const walks = await findWalks();
const stops = walks.flatMap((walk) => walk.stops);
let visitor: QuickVisitor;
/** How often the player has done today whatever the server counts by the day. */
let deeds = 0;
let year = 300;

beforeAll(async () => {
  vi.stubEnv('PRACTICE_ACTIVITIES', 'all');
  vi.stubEnv('PRACTICE_SPEED', '1');
  // Battle reports lie on a web server.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const own = DailyCounts.prototype.get;
  vi.spyOn(DailyCounts.prototype, 'get').mockImplementation(function (this: DailyCounts, key) {
    return own.call(this, key) + deeds;
  });
  visitor = await QuickVisitor.arrive();
  // Some servers tell nothing but the date by themselves, whatever others say with each sign of life.
  const connection = Connection.get();
  const send = connection.send.bind(connection);
  connection.send = (id, ...values) => {
    if (id !== Protocol.C_2_S_KEEP_ALIVE) send(id, ...values);
  };
});

/**
 * Looks at a screen in the evening, when everything has been done once that the server counts by the day. Midnight
 * passes. Whatever the screen still shows then, but not when it is opened anew, is of yesterday.
 */
test.each(walks)('whoever looks at $place past midnight sees the new day', async (walk) => {
  const old: string[] = [];
  for (const way of walk.stops.map((stop) => wayTo(stop, stops)).filter(isQuick)) {
    const screen = await visitIn(EVENING, way);
    const before = textsOn(screen);
    beginDay();
    await visitor.settle();
    const now = textsOn(screen);
    const anew = textsOn(await visitIn(MORNING, way));
    // Some screens open once a day, or only during an activity.
    const isOpen = before.size > 0 && anew.size > 0;
    const places = isOpen ? new Set([...before.keys(), ...anew.keys()]) : [];
    const suspects = [...places].filter(
      (path) => now.get(path) === before.get(path) && now.get(path) !== anew.get(path),
    );
    // Others act, and prizes are drawn, also without a new day.
    const again = suspects.length > 0 ? textsOn(await visitIn(EVENING, way)) : before;
    for (const path of suspects) {
      const [text, next] = [now.get(path) ?? '', anew.get(path) ?? ''];
      const place = `${nameOf(way.at(-1)!)} ${path}`;
      const isOther = CLOCK.test(text) || Object.keys(OTHERS).some((part) => place.includes(part));
      if (again.get(path) === now.get(path) && !isOther)
        old.push(`${place}: "${text}", not "${next}"`);
    }
  }
  expect(old).toEqual([]);
});

/** Opens a screen at a time of which the models know all. */
function visitIn(time: typeof EVENING, way: readonly Stop[]): Promise<Node | undefined> {
  turnTo(time);
  Connection.get().send(Protocol.C_2_S_LOAD_CHAR_INFO);
  visitor.practice.settle();
  return visitor.visit(way);
}

function turnTo({ now, done }: typeof EVENING): void {
  vi.setSystemTime(now);
  deeds = done;
}

function beginDay(): void {
  turnTo(MORNING);
  // The server tells each date once, and here it is the same day again and again.
  visitor.practice.server.answer(Protocol.S_2_C_UPDATE_GAMETIME, { year: year++, season: 1 });
}
