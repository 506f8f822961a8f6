/*
 * Lets the player punish an offender for gold and a reward of his choice, a limited number of
 * times a day. The quality of the present offender is kept between requests and, with the player's
 * tower floor, decides who he is. It can be improved for silver before the punishment, and is
 * rolled anew after it.
 */
import { PatrolPersonQuality } from '@/core/enum/PatrolEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { PatrolJson } from '@/static_data/PatrolJson';
import { roll } from '../dice';
import { feature } from '../feature';
import { table } from '../table';

const { HIGH } = PatrolPersonQuality;
const patrol = table(PatrolJson);
const [PATROLS, REFRESHES] = ['patrols', 'patrol refreshes'];

/** Patrol, which catches offenders; each punishment has its reward. */
export default feature((player, { on, send, pay, gain }) => {
  const { today } = player;
  const refreshes = () => today.get(REFRESHES);
  const patrols = () => today.get(PATROLS);
  let quality = 0;

  on(Protocol.C_2_S_PATROL_INFO, () =>
    send(Protocol.S_2_C_PATROL_INFO, {
      quality,
      refreshCount: refreshes(),
      atkCount: patrols(),
    }),
  );

  on(Protocol.C_2_S_PATROL_REFRESH, () => {
    const mayRefresh = refreshes() < patrol.maxRefreshCount() && quality < HIGH;
    if (mayRefresh && pay({ costType: Kind.COIN, value: patrol.refreshMoney() })) {
      today.add(REFRESHES);
      // A paid refresh cannot make the offender worse: a lower roll keeps the present quality, but
      // still costs silver and counts.
      quality = Math.max(quality, roll(HIGH + 1));
    }
    send(Protocol.S_2_C_PATROL_REFRESH, { quality, refresCount: refreshes() });
  });

  on(Protocol.C_2_S_PATROL_OK, ({ index }) => {
    const offender = patrol.getPersonByIndex(quality, player.towerFloor);
    const reward = offender?.Reward[index];
    // A wrong index or a used-up day ends here without an answer, before anything is given or
    // counted.
    if (!offender || !reward || patrols() >= patrol.maxAtkCount()) return;
    gain({ costType: Kind.GOLD, value: offender.rewardGold }, reward);
    today.add(PATROLS);
    player.deeds.add('patrol');
    quality = roll(HIGH + 1);
    send(Protocol.S_2_C_PATROL_ACK, { quality, atkCount: patrols(), index });
  });
});
