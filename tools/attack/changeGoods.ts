import type { Stop } from '@test/tour/Stop';
import { compareTexts } from './compare';
import type { Walker } from './Walker';

/** While a player looks at a screen, his link breaks, and what he has changes before he is back. */
export async function changeGoods(walker: Walker, stop: Stop): Promise<void> {
  const { wire, lord } = walker;
  await walker.visit(stop);
  wire.isServerAway = true;
  wire.cut();
  for (const kind of lord.goods.kinds) {
    for (const [thing] of lord.goods.thingsOf(kind)) lord.goods.add(kind, 7, thing);
  }
  wire.isServerAway = false;
  await walker.tellReturn('goods changed', await walker.findBack());
  await compareTexts(walker, stop);
}
