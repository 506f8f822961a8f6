/*
 * Gives the player a chance of extra goods for certain deeds. Each kind of deed has its own tally,
 * which is read and restarted whenever deeds are added, so that a deed is rolled for once. Finds
 * of one kind are handed out together and reported with the place of that deed.
 */
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Deed } from '@/static_data/TaskGoal';
import { roll } from '../dice';
import { festival, type Gift, rewardOf } from './festivals';
import { Tally } from './Tally';

const { SEAFOOD, ATTSTONE, SKILL_CARD, EQUIPMENT } = Kind;
const [PRAWN, ABALONE, GOLDFIN] = [40, 41, 42];
/** One in this many deeds brings a find. */
const RARITY = 3;

/** Deeds and their possible finds, in the client's order of places. */
const DROPS: readonly (readonly [deed: Deed, goods: readonly Gift[]])[] = [
  [
    'victory',
    [
      [SEAFOOD, PRAWN, 2],
      [SEAFOOD, ABALONE, 1],
    ],
  ],
  [
    'elite',
    [
      [SEAFOOD, GOLDFIN, 1],
      [ATTSTONE, 2, 1],
    ],
  ],
  [
    'raid',
    [
      [SEAFOOD, ABALONE, 2],
      [SEAFOOD, GOLDFIN, 1],
    ],
  ],
  [
    'arena',
    [
      [SEAFOOD, GOLDFIN, 1],
      [SKILL_CARD, 2, 1],
    ],
  ],
  [
    'patrol',
    [
      [SEAFOOD, PRAWN, 3],
      [EQUIPMENT, 1231, 1],
    ],
  ],
  ['harvest', [[SEAFOOD, PRAWN, 2]]],
];

/** Additional finds after fights and work. */
export default festival(ACTIVITY_TYPE.EX_DROP, '额外掉落', ({ deeds }, { gain, send, today }) => {
  const tallies = DROPS.map(([deed, goods]) => ({
    goods,
    done: new Tally(() => deeds.ever(deed)),
  }));

  deeds.onAdd(() => {
    for (const [place, { goods, done }] of tallies.entries()) {
      // One roll per new deed, over three times as many places as there are goods. With two goods,
      // 0 and 1 of the six results are finds and the others give undefined, which is a chance of 2
      // / 6 = 1 / 3.
      const found = Array.from({ length: done.count }, () => goods[roll(goods.length * RARITY)]);
      // Restarted before the check of the day, so that deeds outside the activity are not saved up
      // for its start.
      done.begin();
      const drops = found.filter((gift) => gift !== undefined);
      if (drops.length === 0 || today() === 0) continue;
      gain(...drops.map(rewardOf));
      send(Protocol.S_2_C_ACTIVITY_DAY_ITEM_DROP, {
        drop_type: place + 1,
        item_res_ary: drops.map(([cost_type, value, num]) => ({ cost_type, value, num })),
      });
    }
  });

  return {
    // Places count from 1 here as in `drop_type`, so the two must change together.
    offer: () => Object.fromEntries(DROPS.map(([, goods], place) => [place + 1, goods])),
    begin() {
      for (const { done } of tallies) done.begin();
    },
  };
});
