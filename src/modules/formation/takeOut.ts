import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { UIManager } from '@/core/manager/UIManager';
import { Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';

/** Lets a general leave a formation. The one that fights keeps its last: without him no battle could begin. */
export function takeOut(formation_id: number, genaral_battle_id: number): void {
  const { defaultID, formationList } = Account.get().role.formation;
  if (formation_id === defaultID && formationList.get(formation_id)?.generals.size === 1) {
    UIManager.instance.showHyperText(getText('formation.keeps.last'));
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
