import { Account } from '@/cache/account/Account';
import type { View } from '@/core/common/View';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { NewWorldUtils } from '@/utils/NewWorldUtils';

/** Plays the duel of an arena fight, or its battle if nobody has fought a duel; `opener` is what shows the fight. */
export function replayDuel(reportId: string, opener: View, battleReportId: string): void {
  if (!NewWorldUtils.hasReport(reportId)) {
    replayBattle(battleReportId);
    return;
  }
  const { reportAddress } = Account.get().role.arena;
  UIManager.instance.open(
    ViewModule.ARENA_CHALLENGE_UI,
    reportId,
    opener,
    battleReportId,
    reportAddress,
  );
}

/** Plays the battle that followed it. */
export function replayBattle(reportId: string): void {
  const { arena, battle } = Account.get().role;
  battle.showBattle(reportId, arena.reportAddress);
}
