/*
 * Pays a player for the minutes between two visits. Each login adds a long enough absence to a
 * stored sum and offers that sum to the client; a later request turns it into goods and sets it
 * back to zero. Keep-alive messages move the reference moment forward, so time spent in the game
 * does not count as absence.
 */
import { REWARD_DIALOG_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { OnlineRewardJson } from '@/static_data/OnlineRewardJson';
import { feature } from '../feature';
import { table } from '../table';
import { secondsSince } from '../time';

const { OFFLINE: rewardType } = REWARD_DIALOG_TYPE;
const rewards = table(OnlineRewardJson);
/** Shortest absence in minutes that earns goods, and the longest that counts. */
const [SHORTEST, LONGEST] = [30, 1440];
/** Levels from which further kinds of goods are earned. */
const STEPS = [0, 60, 150];

/** Goods for the time of the player's absence. */
export default feature((player, { on, send, atLogin, gain }) => {
  // For a veteran the count starts at the epoch, so his first login exceeds LONGEST and is cut to
  // 1440 minutes.
  let seen = player.isVeteran ? 0 : Date.now();
  let leaveTime = 0;
  let ident = 1;

  atLogin(() => {
    const away = Math.floor(secondsSince(seen) / 60);
    seen = Date.now();
    if (away >= SHORTEST) leaveTime = Math.min(LONGEST, leaveTime + away);
    if (leaveTime === 0) return;
    // Level 75 matches index 1 of STEPS, which gives ident 2.
    ident = STEPS.findLastIndex((level) => player.level >= level) + 1;
    send(Protocol.S_2_C_ONLINE_REWARD_INDEX, { rewardType, ident, leaveTime });
  });
  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    seen = Date.now();
  });
  on(Protocol.C_2_S_ONLINE_REWARD, (request) => {
    if (request.rewardType !== rewardType || leaveTime === 0) return;
    // A table value of 10 after 60 minutes at level 20 gives 10 * 60 * 20 / 200 = 60.
    const grown = (value: number) => Math.floor((value * leaveTime * player.level) / 200);
    const gathered = rewards.getOfflineRewardsById(ident) ?? [];
    gain(...gathered.map(({ costType, value }) => ({ costType, value: grown(value) })));
    leaveTime = 0;
    send(Protocol.S_2_C_ONLINE_REWARD_OK, { rewardType, ident });
  });
});
