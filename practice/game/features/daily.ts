/*
 * Answers the request for daily info with the message's default values, a fixed five quest times,
 * and the player's elite attacks, both those left and the total.
 */
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_ShowDailyInfo } from '@/network/protocol/ProtocolDaily';
import { ELITE_ATTACKS, eliteAttacksLeft } from '../eliteAttacks';
import { feature } from '../feature';

/** What there is to do every day. */
export default feature((player, { on, send }) => {
  on(Protocol.C_2_S_SHOW_DAILY_INFO, () =>
    send(Protocol.S_2_C_SHOW_DAILY_INFO, {
      ...new Protocol_S2C_ShowDailyInfo(),
      left_quest_times: 5,
      elite_attack_left_num: eliteAttacksLeft(player),
      elite_attack_total_num: ELITE_ATTACKS,
    }),
  );
});
