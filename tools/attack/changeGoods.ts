import type { Stop } from '@test/tour/Stop';
import { nameOf } from '@test/tour/visit';
import { compareNumbers } from './compare';
import { tell } from './notes';
import type { Walker } from './Walker';

/** Milliseconds within which everybody should be back. */
const LONGEST = 15_000;
/** So much is added to each of his goods. */
const GAIN = 7;

/** While a player looks at a screen, his link breaks, and what he has changes before he is back. */
export const changeGoods = (walker: Walker, stops: readonly Stop[]): Promise<void> =>
  walker.attackEach(stops, async (stop) => {
    const { wire, lord } = walker;
    await walker.visit(stop);
    wire.isServerAway = true;
    wire.cut();
    for (const kind of lord.goods.kinds) {
      for (const [thing] of lord.goods.thingsOf(kind)) lord.goods.add(kind, GAIN, thing);
    }
    wire.isServerAway = false;
    tell({ about: 'target', target: nameOf(stop) });
    await walker.tellReturn('goods changed', await walker.findBack(), LONGEST);
    await compareNumbers(walker, stop, GAIN);
  });
