/*
 * Adds one skill item to the scroll list for each entry that the static data gives for the
 * player's current chapter. The chapter is read once, in `start`, so a later change of chapter
 * does not alter the list.
 */
import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { addCopy, Node, prefabRef, ref } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { SkillInfoSkillItem } from './SkillInfoSkillItem';

/** The skills that the player meets in a chapter for the first time. */
export class SkillInfoView extends UIItem {
  _skillItemPrefab = prefabRef();

  private _content = ref(Node, 'scroll_view/view/content');

  override start(): void {
    const { curCampaignId } = Account.get().role.campaign;
    const shown = StaticData.instance.campaign.getCampaignSoldierOrSkillInfo(curCampaignId, false);
    for (const { valueId } of shown) {
      addCopy(this._content, this._skillItemPrefab, SkillInfoSkillItem).exhibitionValue = valueId;
    }
  }
}
