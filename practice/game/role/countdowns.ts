import { COUNTDOWNS } from '@/cache/role/countdowns';
import type { CDTimeEnum } from '@/core/enum/GameEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S_2_C_CHAR_TIMELIST_INFO } from '@/network/protocol/ProtocolChar';
import { priceOfTime } from '@/rules/countdowns';
import type { RewardRow } from '@/static_data/RewardRow';
import type { PracticeLink } from '../../link/PracticeLink';
import type { Player } from '../Player';
import { typeValue } from '../table';
import { secondsUntil } from '../time';

/** Sends the remaining seconds of all countdowns. */
export function tellCountdowns({ countdowns }: Player, send: PracticeLink['send']): void {
  const times = new Protocol_S_2_C_CHAR_TIMELIST_INFO();
  for (const [field, key] of Object.entries(COUNTDOWNS)) {
    Object.assign(times, { [field]: secondsUntil(countdowns.get(key)) });
  }
  send(Protocol.S_2_C_CHAR_TIMELIST_INFO, times);
}

/** Price of ending a countdown. */
export const priceOfCountdown = (type: CDTimeEnum, seconds: number): RewardRow => ({
  costType: Kind.GOLD,
  value: priceOfTime(seconds, typeValue('CDGold', type)),
});
