import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { Protocol } from '@/network/protocol/Protocol';

/** Chooses how hard the fight against the chosen boss shall be. */
export function chooseLevel(boss_level: number): void {
  if (Account.get().role.knightTower.teamNumInfo?.chaos_level !== boss_level) {
    ask(
      Protocol.C_2_S_KNIGHT_TOWER_SET_CUR_BOSS_ID,
      { boss_level },
      Protocol.S_2_C_KNIGHT_TOWER_CUR_BOSS_ID,
    );
  }
}
