/*
 * Runs a furnace that turns daily smeltings into two kinds of goods and sells each kind for
 * silver. Two daily counters, one for smeltings done and one for those bought, determine how many
 * are left and what the next costs. Level, experience, options and stock live in this closure, and
 * the handlers change them before they answer.
 */
import { BuildEnum } from '@/core/enum/BuildEnum';
import { SMELTING_ENUM, SMELTING_GOODS_TYPE } from '@/core/enum/SmeltingEnum';
import { ASSISTANT_SET_STATE, EFFECT_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { experienceToRise, FIERCE_FIRE, priceOfStock, TOUCH_OF_GOLD } from '@/rules/smelting';
import { drawByWeight, roll } from '../dice';
import { feature } from '../feature';
import { mintOf, prosperityOf, skillShareOf } from '../main_city/cityFigures';

const { COPPER, GOLD } = SMELTING_GOODS_TYPE;
const { OPEN, CLOSE } = ASSISTANT_SET_STATE;

/** Number of free smeltings a day. */
const FREE = 10;
const FIRST_PRICE = 50;
const PRICE_STEP = 10;
const TOP_PRICE = 200;
/** Possible amounts of copper goods; a fierce fire gives the better of two draws. */
const YIELDS = [
  { pieces: 1, weight: 50 },
  { pieces: 2, weight: 35 },
  { pieces: 3, weight: 15 },
];
/** Probability in percent of gold, usually and with the golden touch. */
const GOLD_CHANCE = 5;
const TOUCHED_CHANCE = 30;
const VETERAN = { level: 60, copper: 24, gold: 3 };
/** Name of the daily counter. */
const DONE = 'smelting';
const BOUGHT = 'bought smelting';

/** Furnace for copper goods and occasional gold, which are sold for silver. */
export default feature((player, { on, send, pay, gain }) => {
  const { today, buildings, isVeteran } = player;
  let exp = 0;
  let level = isVeteran ? VETERAN.level : 1;
  let selCrit: ASSISTANT_SET_STATE = CLOSE;
  let selGold: ASSISTANT_SET_STATE = CLOSE;
  // Indexed by `COPPER` and `GOLD`, so the order of the veteran's pair must agree with those
  // values. A sale uses the requested type as the same index.
  const item = isVeteran ? [VETERAN.copper, VETERAN.gold] : [0, 0];

  // After one smelting and one purchase, 10 + 1 - 1 = 10 are left.
  const times = () => FREE + today.get(BOUGHT) - today.get(DONE);
  // Goes 50, 60, 70 and so on; after 15 purchases it reaches 200 and stays there.
  const price = () => Math.min(TOP_PRICE, FIRST_PRICE + PRICE_STEP * today.get(BOUGHT));
  const tell = () =>
    send(Protocol.S_2_C_LOAD_SMELT_INFO, {
      times: times(),
      price: price(),
      exp,
      level,
      selCrit,
      selGold,
      item,
    });
  const other = (state: ASSISTANT_SET_STATE) => (state === OPEN ? CLOSE : OPEN);
  const costOfOptions = () =>
    (selCrit === OPEN ? FIERCE_FIRE : 0) + (selGold === OPEN ? TOUCH_OF_GOLD : 0);
  // With no option chosen there is nothing to pay, and the smelting goes ahead without a payment.
  const payGold = (value: number) => value === 0 || pay({ costType: Kind.GOLD, value });

  const smelt = () => {
    // With weights as shares of 100, the better of two draws raises the chance of 3 pieces from 15
    // to about 28 percent.
    const tries = Array.from({ length: selCrit === OPEN ? 2 : 1 }, () => drawByWeight(YIELDS)[0]);
    item[COPPER] += Math.max(...tries.map(({ pieces }) => pieces));
    // Gold comes in addition to the copper, not instead of it.
    if (roll(100) < (selGold === OPEN ? TOUCHED_CHANCE : GOLD_CHANCE)) item[GOLD]++;
    exp++;
    if (exp >= experienceToRise(level)) {
      exp = 0;
      level++;
    }
  };

  on(Protocol.C_2_S_LOAD_SMELT_INFO, tell);

  on(Protocol.C_2_S_DO_SMELT, () => {
    // The number left is checked first, so no gold is taken when the day's smeltings are used up.
    const isDone = times() > 0 && payGold(costOfOptions());
    if (isDone) {
      today.add(DONE);
      smelt();
    }
    const result = isDone ? SMELTING_ENUM.SUCCESS : SMELTING_ENUM.FAILED;
    send(Protocol.S_2_C_DO_SMELT, { result, times: times(), exp, level, item });
  });

  on(Protocol.C_2_S_SMELT_BUY_TIMES, () => {
    if (pay({ costType: Kind.GOLD, value: price() })) today.add(BOUGHT);
    // Shows the price of the next purchase: after paying 50, the answer says 60. If the payment
    // fails, both figures stay as they were.
    send(Protocol.S_2_C_SMELT_BUY_TIMES, { times: times(), price: price() });
  });

  on(Protocol.C_2_S_SMELT_SELECT_CRIT, () => {
    // The request carries no value and just flips the option, so sending it twice restores the old
    // state.
    selCrit = other(selCrit);
    send(Protocol.S_2_C_SMELT_SELECT_CRIT, { selCrit });
  });
  on(Protocol.C_2_S_SMELT_SELECT_GOLD, () => {
    selGold = other(selGold);
    send(Protocol.S_2_C_SMELT_SELECT_GOLD, { selGold });
  });

  on(Protocol.C_2_S_SELL_SMELT, ({ type }) => {
    // Covers an empty stock as well as a type that has no entry.
    if (!item[type]) {
      tell();
      return;
    }
    // Must come before the stock is cleared, since the price is for the whole amount at the
    // furnace's present level.
    const money = priceOfStock(type, item[type], level, {
      mint: mintOf(player),
      mallCenter: buildings.get(BuildEnum.MALL_CENTER) ?? 0,
      skill: skillShareOf(player, EFFECT_TYPE.SMELT),
      prosperity: prosperityOf(player),
    });
    item[type] = 0;
    gain({ costType: Kind.COIN, value: money });
    send(Protocol.S_2_C_SELL_SMELT, { type, money });
  });
});
