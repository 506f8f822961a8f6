// Shows players round all screens of the built client, and prints what cannot be read or hit well there:
// npx tsx tools/tour.ts [phone tablet desktop] [arena STABLE_VIEW …]
import { findWalks } from '@test/tour/findWalks';
import { Tourist } from '@test/tour/Tourist';
import { nameOf } from '@test/tour/visit';
import { type WindowName, windows } from '@test/tour/windows';

const PLAYERS = 4;

const isWindow = (word: string): word is WindowName => word in windows;
const words = process.argv.slice(2);
const chosen = words.filter(isWindow);
const names = words.filter((word) => !isWindow(word));

process.env.PRACTICE_ACTIVITIES = 'all';
const { log } = console;
for (const way of ['log', 'warn'] as const) console[way] = () => {};

const walks = await findWalks();
const stops = walks.flatMap((walk) => walk.stops);
const wanted = walks
  .map(({ place, stops }) => {
    const isWhole = names.length === 0 || names.some((name) => place.includes(name));
    return stops.filter((stop) => isWhole || names.some((name) => nameOf(stop).includes(name)));
  })
  .filter(({ length }) => length > 0);

for (const window of chosen.length > 0 ? chosen : (['phone'] as const)) {
  const left = [...wanted];
  const seen = await Promise.all(
    Array.from({ length: Math.min(PLAYERS, left.length) }, async () => {
      let tourist = await Tourist.send(window);
      const seen = [];
      for (let walk = left.shift(); walk; walk = left.shift()) {
        // From the new world nobody comes back to the screens of the old one.
        if (tourist.lord.isAbroad) {
          await tourist.leave();
          tourist = await Tourist.send(window);
        }
        for (const stop of walk) seen.push(await tourist.see(stop, stops));
      }
      await tourist.leave();
      return seen;
    }),
  );
  log(`\n# ${window}: pictures in shots/${window}/`);
  for (const { name, findings, errors } of seen.flat().sort((a, b) => (a.name < b.name ? -1 : 1))) {
    if (findings.length + errors.length > 0) log(`\n${name}`);
    for (const error of errors) log(`  ERROR ${error}`);
    for (const { what, path, detail } of findings) log(`  ${what.padEnd(20)}${path}  ${detail}`);
  }
}
process.exit();
