/*
 * Shows what the next level of a battle flag costs and risks, and sends the request to raise it.
 * The owner calls show for a new flag or level, which stores the flag and its cloth price;
 * showCloth can then run alone when just the role's cloth has changed. The button's handler relies
 * on both stored values.
 */
import { Account } from '@/cache/account/Account';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { ask } from '@/core/common/ask';
import { UIItem } from '@/core/common/UIItem';
import { Label, ProgressBar, ref, withCommas } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { clothPrice, FLAG_TOP } from '@/rules/smithy';
import type { BattleFlagLevelRow } from '@/static_data/BattleFlagUpgradeJson';
import { StaticData } from '@/static_data/StaticData';
import { INK } from '@/theme';
import { outOf } from '@/utils/outOf';
import { warn } from '@/utils/warn';
import { mainValue } from './com/EquipmentDetail';

/** The next level of a battle flag: what it takes and gives, and how often it fails. */
export class FlagStep extends UIItem {
  private _success = ref(Label, 'success/value');
  private _successBar = ref(ProgressBar, 'success/bar');
  private _injure = ref(Label, 'injure/value');
  private _injureBar = ref(ProgressBar, 'injure/bar');
  private _next = ref(Label, 'next/value');
  private _cloth = ref(Label, 'cost/value');

  private _flag: EquipmentData | null = null;
  private _needCloth = 0;

  show(flag: EquipmentData): void {
    this._flag = flag;
    // Rows are looked up by the level to be reached, so a flag at level 4 reads row 5. Without
    // such a row the labels stay untouched.
    const row = StaticData.instance.battleFlagUpgrade.getItemById(flag.level + 1);
    if (!row) {
      return;
    }
    this._success.text = `${row.successRate}%`;
    // Rates are percentages, while the bar takes a fraction: 80 gives 0.8.
    this._successBar.progress = row.successRate / 100;
    this._injure.text = `${row.injureRate}%`;
    this._injureBar.progress = row.injureRate / 100;
    this._next.text = `${flag.effectName}+${withCommas(mainValue(flag, flag.level + 1))}`;
    this._needCloth = clothFor(flag, row);
    this.showCloth();
  }

  showCloth(): void {
    const { cloth } = Account.get().role;
    this._cloth.text = outOf(cloth, this._needCloth);
    this._cloth.node.color = cloth < this._needCloth ? INK.loss : INK.gain;
  }

  /**
   * Does nothing without a stored flag, without an own id or at the top level; too little cloth
   * gets a warning instead.
   */
  _btnUpdateFlagCallback(): void {
    const flag = this._flag;
    if (!flag || flag.dbId <= 0 || flag.level >= FLAG_TOP) {
      return;
    }
    if (Account.get().role.cloth < this._needCloth) {
      warn('dialog.intensify.text28');
      return;
    }
    ask(
      Protocol.C_2_S_BATTLE_FLAG_UPGRADE,
      { eqId: flag.dbId },
      Protocol.S_2_C_BATTLE_FLAG_UPGRADE,
    );
  }
}

function clothFor({ battleFlag }: EquipmentData, { costCloth }: BattleFlagLevelRow): number {
  // The flag's kind has a worth that enters the price; an unknown kind counts as 0.
  const worth = StaticData.instance.types.getTypesByKeyAndIdent('BattleFlag', battleFlag);
  return clothPrice(costCloth, worth?.value ?? 0);
}
