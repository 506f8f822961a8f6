/*
 * Tells the countdowns at login and ends one on request: the price follows from the seconds left,
 * and the countdown is deleted only once that is paid. The answer repeats the request's kind and
 * index with the result.
 */
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';
import { secondsUntil } from '../time';
import { priceOfCountdown, tellCountdowns } from './countdowns';

/** Countdowns, which can be ended for gold, except for those of the building queues. */
export default feature((player, { on, send, atLogin, pay }) => {
  const { countdowns } = player;

  atLogin(() => tellCountdowns(player, send));

  on(Protocol.C_2_S_DELETE_CD_TIME, ({ cd_type, index }) => {
    // A request for a building queue ends here without payment or answer.
    if (cd_type === CDTimeEnum.BUILD) return;
    const isPaid = pay(priceOfCountdown(player, cd_type, secondsUntil(countdowns.get(cd_type))));
    if (isPaid) countdowns.delete(cd_type);
    const result = isPaid ? ServerRetEnum.SUCCESS : ServerRetEnum.FAILED;
    send(Protocol.S_2_C_DELETE_CD_TIME, { result, cd_type, index });
  });
});
