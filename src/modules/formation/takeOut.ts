import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { Protocol } from '@/network/protocol/Protocol';
import { inform } from '@/utils/inform';

/** Lets a general leave a formation. The one that fights keeps its last: without him no battle could begin. */
export function takeOut(formation_id: number, genaral_battle_id: number): void {
  const { defaultID, formationList } = Account.get().role.formation;
  if (formation_id === defaultID && formationList.get(formation_id)?.generals.size === 1) {
    inform('formation.keeps.last');
    return;
  }
  ask(
    Protocol.C_2_S_FORMATION_REMOVEGENARAL,
    {
      formation_id,
      genaral_battle_id,
      replace_genaral_id: 0,
    },
    Protocol.S_2_C_FORMATION_GENARAL_CHANGE_RES,
  );
}
