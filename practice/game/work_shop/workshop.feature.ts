import { BuildEnum } from '@/core/enum/BuildEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { EFFECT_TYPE, REWARD_GOODS_TYPE as Kind, WORKSHOP_SEL_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { priceOfFineWork, risen, YIELDS } from '@/rules/workshop';
import { ProductCfgJson } from '@/static_data/ProductCfgJson';
import { drawByWeight } from '../dice';
import { feature } from '../feature';
import { skillShareOf } from '../main_city/cityFigures';
import { table } from '../table';
import { shareOfCorps } from '../technology/technologies';

const { CRIT_NONE, CRIT_ONE, CRIT_THREE } = WORKSHOP_SEL_TYPE;
const { SUCCESS, FAILED } = ServerRetEnum;
const { WORKSHOP_TRADE_PERCENT } = EFFECT_TYPE;

/** Number of free productions a day, and the price of each further one. */
const FREE = 10;
const FORCED_COST = 10;
const TOP_COST = 100;
/** Silver for a piece, for each level of the building and each quality. */
const WORTH = 40;
const FINER = 0.1;
/** Number of draws for better work, of which the best counts. */
const TRIES: Partial<Record<number, number>> = { [CRIT_THREE]: 2, [CRIT_ONE]: 3 };
const VETERAN = { quality: 12, counts: 46 };
/** Name of the daily counter. */
const MADE = 'workshop';
const FORCED = 'workshop by force';

const products = table(ProductCfgJson);
const chances = YIELDS.map(({ pieces, chance }) => ({ pieces, weight: chance }));

/** Workshop that produces silk, whose quality grows over time, and sells it. */
export default feature((player, { on, send, pay, gain }) => {
  const { today, buildings, deeds, isVeteran } = player;
  /** Each country has its own kind of silk. */
  const item_type = player.info.country_id;
  const product = products.getItemById(item_type);
  let selCrit: WORKSHOP_SEL_TYPE = CRIT_NONE;
  let { quality, counts } = isVeteran ? VETERAN : { quality: 1, counts: 0 };
  let experience = 0;

  const left = () => Math.max(0, FREE - today.get(MADE));
  /** Price of another production once the free ones are used up, with what finer work costs. */
  const forcedCost = () =>
    Math.min(TOP_COST, FORCED_COST * (1 + today.get(FORCED))) + priceOfFineWork(selCrit);
  const price = () =>
    Math.round(
      WORTH *
        (buildings.get(BuildEnum.WORK_SHOP) ?? 1) *
        (1 + FINER * (quality - 1)) *
        (1 +
          skillShareOf(player, WORKSHOP_TRADE_PERCENT) +
          shareOfCorps(player, WORKSHOP_TRADE_PERCENT)),
    );
  const tell = () =>
    send(Protocol.S_2_C_LOAD_WORKSHOP, {
      produceNums: left(),
      forceProduceCost: forcedCost(),
      selCrit,
      items: [{ item_type, quality, counts, price: price(), current_exp: experience }],
    });
  const weave = (): number => {
    const tries = Array.from({ length: TRIES[selCrit] ?? 1 }, () => drawByWeight(chances)[0]);
    const item_counts = Math.max(...tries.map(({ pieces }) => pieces));
    counts += item_counts;
    experience += item_counts;
    ({ quality, experience } = risen({ quality, experience }, product?.baseExperience ?? 0));
    deeds.add('workshop');
    return item_counts;
  };
  /** Better work costs gold in every production. */
  const payGold = (value: number) => value === 0 || pay({ costType: Kind.GOLD, value });

  on(Protocol.C_2_S_LOAD_WORKSHOP, tell);

  on(Protocol.C_2_S_WORKSHOP_SELECT_CRIT, ({ type }) => {
    if (type in WORKSHOP_SEL_TYPE) selCrit = type;
    send(Protocol.S_2_C_WORKSHOP_SELECT_CRIT, { selCrit });
    tell();
  });

  on(Protocol.C_2_S_PRODUCT, () => {
    if (left() === 0 || !payGold(priceOfFineWork(selCrit))) {
      tell();
      return;
    }
    today.add(MADE);
    const item_counts = weave();
    send(Protocol.S_2_C_PRODUCT, { item_type, item_counts, price: price(), cool_time: 0 });
  });

  on(Protocol.C_2_S_FORCE_PRODUCT, () => {
    if (left() > 0 || !payGold(forcedCost())) {
      tell();
      return;
    }
    today.add(FORCED);
    const item_counts = weave();
    const next_force_cost = forcedCost();
    const answer = { item_type, item_counts, price: price(), next_force_cost };
    send(Protocol.S_2_C_FORCE_PRODUCT, answer);
  });

  on(Protocol.C_2_S_SALE, () => {
    const isSold = counts > 0;
    if (isSold) gain({ costType: Kind.COIN, value: counts * price() });
    counts = 0;
    send(Protocol.S_2_C_SALE, { item_type, ret: isSold ? SUCCESS : FAILED });
  });
});
