/*
 * Supplies the hard chapters to `AchievementPage`, with a remembered choice of their own. If the
 * player has no hard chapter yet, it shows the hint and returns false, which stops the page from
 * setting itself up.
 */
import { Account } from '@/cache/account/Account';
import { VexaConfig } from '@/config/VexaConfig';
import { CampaignTypeEnum } from '@/core/enum/CampaignEnum';
import { cloneNode, Node, ref } from '@/engine';
import { AchievementPage } from './AchievementPage';

const MOST_CHALLENGES = 12;
const COLUMNS = 4;

/** Achievements of the hard chapters, which have many enemies. */
export class AchievementHardView extends AchievementPage {
  protected override readonly _type = CampaignTypeEnum.HARD;

  private _hint = ref(Node, 'hint');

  protected override get _picked(): number {
    return VexaConfig.ACHIEVEMENT_SELECT_HARD_ID;
  }
  protected override set _picked(id: number) {
    VexaConfig.ACHIEVEMENT_SELECT_HARD_ID = id;
  }

  protected override _makeItems(): boolean {
    const isOpen = Account.get().role.campaign.getCampaignListByType(this._type).length > 0;
    this._hint.active = !isOpen;
    if (isOpen) {
      this._makeCells();
    }
    return isOpen;
  }

  private _makeCells(): void {
    const [first] = this._challenges.children;
    // Starts at 1 because the layout already holds the first cell, from which the others are
    // cloned.
    for (let index = 1; index < MOST_CHALLENGES; index++) {
      const cell = cloneNode(first);
      cell.name = `general_item_${index}`;
      // Rows of four: index 5 is column 1 of row 1, so x is -186 + 124 = -62 and y is -6 - 198 =
      // -204.
      cell.setPosition(-186 + 124 * (index % COLUMNS), -6 - 198 * Math.floor(index / COLUMNS));
      this._challenges.addChild(cell);
    }
  }
}
