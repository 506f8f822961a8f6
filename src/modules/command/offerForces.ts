/*
 * Runs three checks before it opens the choice of elite forces, and each one that fails ends with
 * its own message. The player's level comes first, then the level of both of the general's
 * soldiers, then whether a force of their types is ready. Without a ready force the message box is
 * handed `openMansion`.
 */
import { Account } from '@/cache/account/Account';
import { CommonConfig } from '@/core/config/CommonConfig';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { SOLDIER_LEVEL } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import type { GeneralData } from '@/static_data/GeneralData';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';

/** Lets the player choose an elite force for a general: one that fights in an arm of his own soldiers. */
export function offerForces(general: GeneralData): void {
  const { role } = Account.get();
  if (role.level < CommonConfig.COMMAND_OPEN_LVL) {
    inform('command.tip1');
    return;
  }
  const soldiers = [general.soldier_id_1, general.soldier_id_2].map((id) =>
    StaticData.instance.soldier.getSoldierById(id),
  );
  // A soldier without a row counts as one below the top level, so both rows exist from here on.
  if (soldiers.some((row) => !row || row.level < SOLDIER_LEVEL.LVL_MAX)) {
    warn('command.tip.1');
    return;
  }
  const forces = soldiers
    .flatMap((row) => role.command.getEliteForceSoldierByType(row?.type ?? 0))
    .filter(({ isReady }) => isReady);
  if (forces.length === 0) {
    MessageBox.Show(getText('command.tip32', general.name), '', openMansion);
    return;
  }
  // If both soldiers have the same type, its forces are listed twice. Keying them by `soliderId`
  // leaves one entry for each.
  const bySoldier = new Map(forces.map((force) => [force.soliderId, force]));
  UIManager.instance.open(ViewModule.COMMAND_SOLIDER_SELECT_VIEW, bySoldier, general.id);
}

/** Opens the place where elite forces are won and trained. */
export function openMansion(): void {
  UIManager.instance.showMoudle(MOUDLE_TYPE.MOUDLE_ELITE_FORCE);
}
