/*
 * Sends the troop home after a question, unless it is already there. Both the question and the
 * auto-fight check receive the same callback, which picks the request.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';

/** Calls the player's troop back, from a march or from another city. */
export function retreat(): void {
  const { newWorld } = Account.get().role;
  // A marching troop passes even while `curCityId` still names its home.
  if (!newWorld.isMarching && newWorld.curCityId === newWorld.myCityId) {
    inform('newWorld.retreat.home');
  } else if (!newWorld.checkAutoFight(callBack)) {
    // Skipped when `checkAutoFight` returns true, as it has been given the callback too.
    MessageBox.Show(getText('newWorld.retreat.ask'), '', callBack);
  }
}

function callBack(): void {
  // Read afresh, since the march may have ended while the question was open.
  const { isMarching } = Account.get().role.newWorld;
  const { C_2_S_NEWWORLD_CANCEL_MOVE, C_2_S_NEWWORLD_RETIRE_FROM_CITY } = Protocol;
  const request = isMarching ? C_2_S_NEWWORLD_CANCEL_MOVE : C_2_S_NEWWORLD_RETIRE_FROM_CITY;
  ask(request, {}, Protocol.S_2_C_NEWWORLD_PLAYER_MOVE_STATUS, {
    onAnswer: ({ from_city_id, move_end_time }) => {
      // A troop that has turned back comes from nowhere.
      if (from_city_id || move_end_time) {
        warn('newWorld.retreat.refused');
      } else {
        inform('newWorld.retreat.done');
      }
    },
  });
}
