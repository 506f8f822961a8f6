import { Account } from '@/cache/account/Account';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';

/** Chooses how hard the fight against the chosen boss shall be. The server need not answer, unless it knows better. */
export function chooseLevel(boss_level: number): void {
  const { knightTower } = Account.get().role;
  if (knightTower.teamNumInfo?.chaos_level !== boss_level) {
    Connection.get().send(Protocol.C_2_S_KNIGHT_TOWER_SET_CUR_BOSS_ID, { boss_level });
    knightTower.takeLevel(boss_level);
  }
}
