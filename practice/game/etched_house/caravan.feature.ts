import { CommonConfig } from '@/core/config/CommonConfig';
import { DISCOUNT_TYPE, ETCH_QUALITY, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import {
  BUSINESSMEN,
  countOfPresent,
  GAINS,
  MOST_BOUGHT,
  mostBoughtOf,
  priceOfJourney,
  priceOfRefresh,
} from '@/rules/etchedHouse';
import { draw, roll } from '../dice';
import { feature } from '../feature';
import { STAMP_KINDS, stampsOf } from './stamps';

/** Names of the daily counters; the bits of `MEN` are the businessmen. */
const [MEN, REFRESHES, JOURNEYS, BOUGHT] = ['men', 'refresh', 'dispatch', 'buy'].map(
  (key) => `caravan.${key}`,
) as [string, string, string, string];
/** Levels of the lord for each further level of the stamps found. */
const LEVELS_OF_LORD = 100;

/** Caravan that brings stamps, more of them with more businessmen. */
export default feature((player, { on, send, pay, gain }) => {
  const { today } = player;

  /** Chooses the businessmen of the day, at least one. */
  const drawMen = () => today.add(MEN, 1 + roll(2 ** BUSINESSMEN - 1) - today.get(MEN));

  const tell = () => {
    if (today.get(MEN) === 0) drawMen();
    send(Protocol.S_2_C_ETCHED_HOUSE_CARAVAN_INFO, {
      caravanInfo: today.get(MEN),
      refreshNum: today.get(REFRESHES),
      dispatchNum: today.get(JOURNEYS),
      buyNum: today.get(BOUGHT),
    });
  };

  /**
   * Sends a caravan. The state comes first, since the client requests the next journey at the news
   * of the stamps.
   */
  const travel = () => {
    tell();
    const [type = Kind.ATTACK] = draw(STAMP_KINDS, 1);
    const level = 1 + roll(1 + Math.floor(player.level / LEVELS_OF_LORD));
    const num = GAINS[countOfPresent(today.get(MEN))] ?? 1;
    const stamp = stampsOf(type).find(
      (one) => one.level === level && one.quality === ETCH_QUALITY.ETCH,
    );
    if (stamp) gain({ costType: type, value: stamp.ident, num });
    send(Protocol.S_2_C_ETCHED_HOUSE_CARAVAN_DISPATCH, { etchedInfo: { type, level, num } });
  };

  on(Protocol.C_2_S_ETCHED_HOUSE_CARAVAN_DISPATCH_INFO, tell);

  on(Protocol.C_2_S_ETCHED_HOUSE_CARAVAN_REFRESH, () => {
    const isFull = countOfPresent(today.get(MEN)) === BUSINESSMEN;
    const discount = player.discountOn(DISCOUNT_TYPE.TRAVEL_REFRESH);
    const price = Math.floor(priceOfRefresh(today.get(REFRESHES)) * discount);
    if (!isFull && pay({ costType: Kind.GOLD, value: price })) {
      today.add(REFRESHES);
      drawMen();
    }
    tell();
  });

  on(Protocol.C_2_S_ETCHED_HOUSE_CARAVAN_DISPATCH, () => {
    if (today.get(JOURNEYS) >= CommonConfig.DISPATCH_MAX_COUNT) {
      tell();
      return;
    }
    today.add(JOURNEYS);
    player.deeds.add('caravan');
    travel();
  });

  on(Protocol.C_2_S_ETCHED_HOUSE_CARAVAN_DISPATCH_BUY, () => {
    const bought = today.get(BOUGHT);
    const isOffered = bought < Math.min(MOST_BOUGHT, mostBoughtOf(player.info.vip_level));
    const discount = player.discountOn(DISCOUNT_TYPE.TRAVEL_DISPATCH);
    const price = Math.floor(priceOfJourney(bought) * discount);
    if (!isOffered || !pay({ costType: Kind.GOLD, value: price })) {
      tell();
      return;
    }
    today.add(BOUGHT);
    travel();
  });
});
