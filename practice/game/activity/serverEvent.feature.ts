/*
 * Offers the exchanges of the server's present event and counts how often the player has used each
 * one. The counts belong to the event held in `event`; as soon as `eventNow` returns another row,
 * `tell` clears them and sends the new state.
 */
import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';
import { endOf, secondsUntil } from '../time';
import { eventLeft, eventNow } from './serverEvent';

/** Event of the server with its limited exchanges. */
export default feature((_player, { on, send, atLogin, pay, gain }) => {
  const made = new Map<number, number>();
  let event = eventNow();

  const tell = () => {
    // Has to come before `event` is replaced, or the change would go unnoticed and old counts
    // would limit the new event.
    if (event !== eventNow()) made.clear();
    event = eventNow();
    send(Protocol.S_2_C_LOAD_PLAYER_ACTIVITY_INFO, {
      activityType: event.ident,
      remainTime: secondsUntil(endOf(eventLeft())),
      times: Array.from(made, ([ident, count]) => ({ ident, count })),
    });
  };

  atLogin(tell);
  on(Protocol.C_2_S_LOAD_PLAYER_ACTIVITY_INFO, tell);
  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    if (event !== eventNow()) tell();
  });
  on(Protocol.C_2_S_DRAW_ACTIVITY_REWARD, ({ ident }) => {
    // An exchange chosen from an event that has ended is not carried out; the player gets the new
    // event instead.
    if (event !== eventNow()) {
      tell();
      return;
    }
    const row = Object.values(event.Rank ?? {}).find((one) => one.ident === ident);
    const count = made.get(ident) ?? 0;
    // `pay` comes last, so an unknown or sold-out exchange costs nothing.
    const canPay = row && count < row.total && pay({ costType: row.costType, value: row.rank });
    if (canPay) {
      made.set(ident, count + 1);
      gain(...row.Reward);
    }
    send(Protocol.S_2_C_DRAW_ACTIVITY_REWARD, { ident: canPay ? ident : -1 });
  });
});
