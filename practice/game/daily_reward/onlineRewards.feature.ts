/*
 * Hands out a chain of rewards, each after a longer wait than the one before. The client is told
 * the current step and its remaining seconds; a claim that comes too early is answered with the
 * same message, and a successful one moves on to the next step.
 */
import { REWARD_DIALOG_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { OnlineRewardJson } from '@/static_data/OnlineRewardJson';
import { feature } from '../feature';
import { table } from '../table';
import { endOf, secondsUntil } from '../time';
import { whenGrown } from '../whenGrown';

const { ONLINE } = REWARD_DIALOG_TYPE;
/** Seconds until the first reward; each further one takes this much longer. */
const PAUSE = 600;

const FROM_LEVEL = 3;

const rewards = table(OnlineRewardJson);

/** Rewards for the time that the player is online. */
export default feature((player, service) => {
  const { on, send, gain } = service;
  let ident = 1;
  let end = 0;

  const sendNext = () => {
    if (!rewards.getOnlineInfoById(ident)) return;
    // Zero means that no wait is running. A repeated request keeps the end that is set, so it does
    // not restart the wait; the third reward takes 3 * 600 = 1800 seconds.
    end ||= endOf(PAUSE * ident);
    const leaveTime = secondsUntil(end);
    send(Protocol.S_2_C_ONLINE_REWARD_INDEX, { rewardType: ONLINE, ident, leaveTime });
  };

  whenGrown(player, service, FROM_LEVEL, sendNext);
  on(Protocol.C_2_S_ONLINE_REWARD_INDEX, sendNext);
  on(Protocol.C_2_S_ONLINE_REWARD, ({ rewardType }) => {
    const reward = rewards.getOnlineRewardsById(ident);
    if (rewardType !== ONLINE || !reward) return;
    if (secondsUntil(end) > 0) {
      sendNext();
      return;
    }
    gain(...reward);
    send(Protocol.S_2_C_ONLINE_REWARD_OK, { rewardType, ident });
    ident++;
    end = 0;
  });
});
