import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';
import { endOf, secondsUntil } from '../time';

/** Seconds until the city is locked or unlocked. */
const DURATION = 600;

/** Lock of the main city, which keeps it from being moved by accident. */
export default feature((player, { on, send, atLogin }) => {
  /** End of a running change of the lock. */
  let end = 0;

  const sendLock = () =>
    send(Protocol.S_2_C_MAIN_CITY_LOCK, {
      lock_type: Number(player.isCityLocked),
      lock_time: secondsUntil(end),
    });

  atLogin(sendLock);
  on(Protocol.C_2_S_MAIN_CITY_LOCK, () => {
    end ||= endOf(DURATION);
    sendLock();
  });
  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    if (end === 0 || secondsUntil(end) > 0) return;
    player.isCityLocked = !player.isCityLocked;
    end = 0;
    sendLock();
  });
});
