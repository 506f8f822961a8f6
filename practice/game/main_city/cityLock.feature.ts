import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';
import { endOf, secondsUntil } from '../time';

/** Seconds until the city is locked or unlocked. */
const DURATION = 600;

/** Lock of the main city, which protects it from accidental changes. */
export default feature((_player, { on, send, atLogin }) => {
  let isLocked = false;
  /** End of a running change of the lock. */
  let end = 0;

  const sendLock = () =>
    send(Protocol.S_2_C_MAIN_CITY_LOCK, {
      lock_type: isLocked ? 1 : 0,
      lock_time: secondsUntil(end),
    });

  atLogin(sendLock);
  on(Protocol.C_2_S_MAIN_CITY_LOCK, () => {
    end ||= endOf(DURATION);
    sendLock();
  });
  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    if (end === 0 || secondsUntil(end) > 0) return;
    isLocked = !isLocked;
    end = 0;
    sendLock();
  });
});
