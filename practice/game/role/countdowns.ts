/*
 * Reports countdowns to the client and reckons what it costs in gold to end one. Both work on
 * seconds left, not on end times: the stored time passes through `secondsUntil`, and the price
 * starts from seconds that the caller has worked out.
 */
import { COUNTDOWNS } from '@/cache/role/countdowns';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { DISCOUNT_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S_2_C_CHAR_TIMELIST_INFO } from '@/network/protocol/ProtocolChar';
import { priceOfTime, reducedPriceOfTime } from '@/rules/countdowns';
import type { RewardRow } from '@/static_data/RewardRow';
import type { PracticeLink } from '../../link/PracticeLink';
import type { Player } from '../Player';
import { typeValue } from '../table';
import { secondsUntil } from '../time';

/** Sends the remaining seconds of all countdowns. */
export function tellCountdowns({ countdowns }: Player, send: PracticeLink['send']): void {
  const times = new Protocol_S_2_C_CHAR_TIMELIST_INFO();
  // `COUNTDOWNS` pairs each field of the message with the key of its countdown.
  for (const [field, key] of Object.entries(COUNTDOWNS)) {
    Object.assign(times, { [field]: secondsUntil(countdowns.get(key)) });
  }
  send(Protocol.S_2_C_CHAR_TIMELIST_INFO, times);
}

/**
 * Kinds missing here are charged the full price.
 */
const DISCOUNTS: Partial<Record<CDTimeEnum, DISCOUNT_TYPE>> = {
  [CDTimeEnum.BUILD]: DISCOUNT_TYPE.BUILD_CD,
  [CDTimeEnum.MILITARY]: DISCOUNT_TYPE.MILITARY_CD,
  [CDTimeEnum.LOOKING_SOMEONE]: DISCOUNT_TYPE.CONFIDANT_FIND_CD,
};

/** Price of ending a countdown. */
export function priceOfCountdown(player: Player, type: CDTimeEnum, seconds: number): RewardRow {
  const price = priceOfTime(seconds, typeValue('CDGold', type));
  const discount = DISCOUNTS[type];
  // Compared with undefined, so that a discount type of 0 would still count.
  const factor = discount === undefined ? 1 : player.discountOn(discount);
  // A price of 0 skips the reduction and stays 0.
  return { costType: Kind.GOLD, value: price && reducedPriceOfTime(price, factor) };
}
