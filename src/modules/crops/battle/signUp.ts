import { CDManager } from '@/cache/role/CDManager';
import { ask } from '@/core/common/ask';
import { OPERATION_RET_TYPE, OPERATION_TYPE } from '@/core/enum/BattleEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { MAX_SIGN_IN_COUNT } from '@/rules/corpsBattle';
import { inform } from '@/utils/inform';
import { warn } from '@/utils/warn';

/** Place and time, which identify a battle of the player's corps. */
export interface Appointment {
  corp_id: number;
  world_area_id: number;
  hour: number;
  minute: number;
}

/** Number of the first result text for each request. */
const FIRST_TEXT = { [OPERATION_TYPE.JOIN]: 15, [OPERATION_TYPE.QUIT]: 25 };

/** Signs the player up for a battle; `count` others have done so already. */
export function join(place: Appointment, count: number): void {
  if (CDManager.instance.getCDTime(CDTimeEnum.AUTO_JOIN_MUTI_BATTLE_CD_TIME) > 0) {
    warn('dialog.crop.apply.text35');
  } else if (count >= MAX_SIGN_IN_COUNT) {
    warn('dialog.crop.apply.text23');
  } else {
    request(place, OPERATION_TYPE.JOIN);
  }
}

export const quit = (place: Appointment): void => request(place, OPERATION_TYPE.QUIT);

/**
 * Takes somebody else off the list, as a leader may. Some servers answer with his place on it; a
 * refusal comes as if he had asked himself.
 */
export function remove(place: Appointment, acc_id: number): void {
  ask(Protocol.C_2_S_REMOVE_MEMBER_FROM_MUTI_BATTLE, { ...place, acc_id }, [
    Protocol.S_2_C_DEL_MEMBER_MUTI_BATTLE,
    Protocol.S_2_C_MUTIL_BATTLE_REMOVE_PLAYER_REP,
    Protocol.S_2_C_HANDLE_JOIN_OR_QUIT_RES,
  ]);
}

function request(place: Appointment, op_type: OPERATION_TYPE): void {
  ask(
    Protocol.C_2_S_REQUEST_JOIN_OR_QUIT_MUTI_BATTLE,
    { ...place, op_type },
    Protocol.S_2_C_HANDLE_JOIN_OR_QUIT_RES,
  );
}

/** Shows the result of signing up or withdrawing, and returns whether it has succeeded. */
export function tellResult({ op_type, ret }: Answers['S_2_C_HANDLE_JOIN_OR_QUIT_RES']): boolean {
  const first = FIRST_TEXT[op_type === OPERATION_TYPE.QUIT ? op_type : OPERATION_TYPE.JOIN];
  const isDone = ret === OPERATION_RET_TYPE.ok;
  (isDone ? inform : warn)(`dialog.crop.apply.text${first + ret}`);
  return isDone;
}
