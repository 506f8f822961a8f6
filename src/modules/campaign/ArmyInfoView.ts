/*
 * Fills a scrolling list with one ArmyInfoSoldierItem for each entry that the static data names
 * for the player's current campaign.
 */
import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { addCopy, Node, prefabRef, ref } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { ArmyInfoSoldierItem } from './ArmyInfoSoldierItem';

/** The kinds of soldiers whom the player meets in a chapter for the first time. */
export class ArmyInfoView extends UIItem {
  _soldierItemPrefab = prefabRef();

  private _content = ref(Node, 'scroll_view/view/content');

  override start(): void {
    const { curCampaignId } = Account.get().role.campaign;
    const shown = StaticData.instance.campaign.getCampaignSoldierOrSkillInfo(curCampaignId);
    for (const { valueId } of shown) {
      // The id is set right after the copy is added, since the item reads it in start; set later,
      // the item would look up 0.
      addCopy(this._content, this._soldierItemPrefab, ArmyInfoSoldierItem).exhibitionValue =
        valueId;
    }
  }
}
