/*
 * Lets the player open one random cell of a board on a day with a recharge. Cells, pairs of cells
 * and the complete board each bring goods, all paid at the draw that completes them. The open
 * cells are kept for the player, while the recharge and the draw are counters of the present day,
 * from which `stateOf` derives what the client may do. Cells and trigrams are numbered from 1, and
 * 0 stands for none.
 */
import { MATRIX_STATE } from '@/core/enum/ActivityEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { draw } from '../dice';
import { festival, rewardOf } from './festivals';
import { giftsOf, type Wares } from './wares';

/** Goods of the cells; two cells are a trigram, eight trigrams the whole board. */
const CELLS: readonly Wares[] = [
  { silver: 200_000 },
  { food: 100_000 },
  { orders: 20 },
  { bronzeChests: 10 },
  { gold: 88 },
  { manuals: 3 },
  { silverChests: 3, silver: 100_000 },
  { purpleJade: 60 },
  { silver: 500_000 },
  { luckyBags: 10 },
  { redStones: 2 },
  { gold: 188 },
  { tactics: 4 },
  { goldChests: 2, food: 200_000 },
  { orangeJade: 40 },
  { stones: 1, gold: 128 },
];
const TRIGRAMS: readonly Wares[] = [
  { gold: 288, silver: 300_000 },
  { thunderStones: 2 },
  { orders: 60, food: 300_000 },
  { goldChests: 3 },
  { greatManuals: 1 },
  { purpleJade: 200, gold: 188 },
  { stones: 3 },
  { orangeJade: 100 },
];
const WHOLE: readonly Wares[] = [{ heroes: 1 }, { fineStones: 2 }, { gold: 1888 }];

/** Cells that a veteran account has opened. */
const BEGUN = [1, 2, 3, 5, 6, 8, 9, 11, 12, 14, 16];

/**
 * Cells 7 and 8 both give trigram 4.
 */
const trigramOf = (cell: number): number => Math.ceil(cell / 2);

/** Board of which each day with a recharge opens one cell. It outlasts the festival. */
export default festival(ACTIVITY_TYPE.EIGHT_MATRIX, '八卦推演', (player, service) => {
  const { claim, send, gain, onPurchase } = service;
  // The cells of `BEGUN` leave 4, 7, 10, 13 and 15 closed, each the last one of its trigram, so
  // five draws complete the board.
  const open = new Set(player.isVeteran ? BEGUN : []);
  const isWhole = (trigram: number) => open.has(2 * trigram - 1) && open.has(2 * trigram);
  // Counters of the present day, not to be confused with `service.today()`, which gives the day of
  // the activity.
  const { today } = player;
  /** A veteran account always counts as recharged. */
  const hasRecharged = () => player.isVeteran || today.get('recharge') > 0;

  // The draw is checked first, because a day with a draw still counts as recharged.
  const stateOf = (): MATRIX_STATE => {
    if (today.get('matrix') > 0) return MATRIX_STATE.HAS_GET;
    return hasRecharged() ? MATRIX_STATE.TO_GET : MATRIX_STATE.TO_CHARGE;
  };
  const tell = () => {
    // A completed board starts anew on the next day.
    if (open.size === CELLS.length && stateOf() !== MATRIX_STATE.HAS_GET) open.clear();
    send(Protocol.S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_INFO, {
      drawState: stateOf(),
      greatReward: open.size === CELLS.length ? 1 : 0,
      count: open.size,
      cell: CELLS.map((_, index) => (open.has(index + 1) ? index + 1 : 0)),
      bigCell: TRIGRAMS.map((_, index) => index + 1).filter(isWhole),
    });
  };

  // The recharge is noted even when the activity is not running, and only the message depends on
  // it.
  onPurchase(({ gold }) => {
    today.add('recharge', gold);
    if (service.today() > 0) tell();
  });
  claim(Protocol.C_2_S_ACTIVITY_DAILY_EIGHT_MATRIX_DIAGRAM_INFO, tell);
  claim(Protocol.C_2_S_ACTIVITY_DAILY_EIGHT_MATRIX_DIAGRAM_DRAW, () => {
    const closed = CELLS.map((_, index) => index + 1).filter((cell) => !open.has(cell));
    const [index] = draw(closed, 1);
    // A complete board has no closed cell, so `index` is undefined; `tell` then clears the board
    // if today's draw is still open.
    if (index === undefined || stateOf() !== MATRIX_STATE.TO_GET) {
      tell();
      return;
    }
    // Uses up today's draw before the goods are handed out, so a second request finds `HAS_GET`.
    today.add('matrix');
    open.add(index);
    const bigIndex = isWhole(trigramOf(index)) ? trigramOf(index) : 0;
    const isComplete = open.size === CELLS.length;
    // If cell 8 opens after 7, `bigIndex` is 4, and the player wins the goods of `CELLS[7]` and
    // `TRIGRAMS[3]`. Without a completed trigram the lookup is at -1, which gives undefined and so
    // adds nothing.
    const won = [CELLS[index - 1], TRIGRAMS[bigIndex - 1] ?? {}, ...(isComplete ? WHOLE : [])];
    gain(...won.flatMap(giftsOf).map(rewardOf));
    send(Protocol.S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_DRAW, {
      ...{ index, bigIndex },
      greatReward: isComplete ? 1 : 0,
    });
  });

  return {
    offer: () => ({
      common: CELLS.map((wares) => ({ rewards: giftsOf(wares) })),
      extraRewards: TRIGRAMS.map(giftsOf),
      greatRewards: WHOLE.map(giftsOf),
    }),
    tell,
  };
});
