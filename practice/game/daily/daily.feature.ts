/*
 * Answers the client's question about the daily activities with one message, worked out anew for
 * each request and without any state of its own. The time left to the next cup runs from 3600 down
 * and starts again on the hour: 600 seconds into a cup, 3000 are left. Explorations left are never
 * sent as a negative number.
 */
import { ChallengeTopTypeEnum } from '@/core/enum/ChallengeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_ShowDailyInfo } from '@/network/protocol/ProtocolDaily';
import { explorationsLeft } from '../ancient_city/explorations';
import { ELITE_ATTACKS, eliteAttacksLeft } from '../campaign/eliteAttacks';
import { feature } from '../feature';
import { now } from '../time';
import { strikesLeft } from '../world_boss/strikes';

/** Seconds between two challenge cups. */
const CUP = 3600;

/** State of the daily activities. */
export default feature((player, { on, send }) => {
  on(Protocol.C_2_S_SHOW_DAILY_INFO, () =>
    send(Protocol.S_2_C_SHOW_DAILY_INFO, {
      ...new Protocol_S2C_ShowDailyInfo(),
      challenge_type: ChallengeTopTypeEnum.NONE,
      challenge_remain_time: CUP - (now() % CUP),
      city_challenge_num: player.deeds.today('raid'),
      world_boss_state: 1,
      world_boss_hit_left_time: strikesLeft(player),
      left_quest_times: Math.max(0, explorationsLeft(player)),
      elite_attack_left_num: eliteAttacksLeft(player),
      elite_attack_total_num: ELITE_ATTACKS,
    }),
  );
});
