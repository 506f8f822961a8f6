/*
 * Asks the server to remove one general from a formation, and shows a message if the removal fails
 * for the last general of the default formation.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { FORMATE_RES } from '@/core/enum/FormationEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { inform } from '@/utils/inform';

/** Lets a general leave a formation. The server may keep the last one of those who fight. */
export function takeOut(formation_id: number, genaral_battle_id: number): void {
  const { defaultID, formationList } = Account.get().role.formation;
  // Judged before the request goes out, because the cached list may have changed by the time the
  // answer comes. Two generals in the default formation give false.
  const isLast = formation_id === defaultID && formationList.get(formation_id)?.generals.size === 1;
  ask(
    Protocol.C_2_S_FORMATION_REMOVEGENARAL,
    {
      formation_id,
      genaral_battle_id,
      replace_genaral_id: 0,
    },
    Protocol.S_2_C_FORMATION_GENARAL_CHANGE_RES,
    {
      onAnswer: ({ change_res }) => {
        if (isLast && change_res === FORMATE_RES.DOWN_FAIL) {
          inform('formation.keeps.last');
        }
      },
    },
  );
}
