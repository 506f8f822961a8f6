/*
 * Ranks a team's lords by the foes they have beaten, and fills the node's child rows with the
 * leaders, who drop in one after another.
 */
import { onScreen } from '@/core/common/onScreen';
import { UIItem } from '@/core/common/UIItem';
import { BattleGroupTroopTypeEnum } from '@/core/enum/BattleEnum';
import { ease, Label, type Node, tween } from '@/engine';
import type { Lord } from './Lord';

/** On the bank of their team, where nobody waits. */
const PLACES = {
  [BattleGroupTroopTypeEnum.ATTACK]: onScreen(196, 186),
  [BattleGroupTroopTypeEnum.DEFENSE]: onScreen(1084, 444),
};
const APART = 0.2;
const FALL = 0.16;

/** The three members to whom a team owes its victory: those who have beaten most of the enemy. */
export class BattleGroupBest extends UIItem {
  override init(lords: readonly Lord[], team: BattleGroupTroopTypeEnum): void {
    // The filter makes a new array, so sorting leaves the caller's order alone. Lords with equal
    // numbers keep their order.
    const best = lords
      .filter(({ beaten }) => beaten > 0)
      .sort((one, other) => other.beaten - one.beaten);
    this.node.active = true;
    this.node.position = PLACES[team];
    // The rows limit how many are shown; a row without a lord is hidden.
    for (const [index, row] of this.node.children.entries()) {
      this._showRow(row, index, best[index]);
    }
  }

  private _showRow(row: Node, index: number, lord: Lord | undefined): void {
    const [name, men] = ['name', 'men'].map((part) => row.find(part)?.getComponent(Label));
    row.active = lord !== undefined;
    if (lord && name && men) {
      name.text = lord.name;
      men.text = lord.beaten;
      row.opacity = 0;
      row.scale = 1.6;
      // The rows start 0.2, 0.4 and 0.6 seconds after the call, shrinking from 1.6 to full size.
      tween(row)
        .delay(APART * (index + 1))
        .to(FALL, { scale: 1, opacity: 255 }, ease.sineIn)
        .start();
    }
  }
}
