import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { instantiate, Node, prefabRef, ref } from '@/engine';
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
      const node = instantiate(this._skillItemPrefab);
      this._content.addChild(node);
      const item = node.getComponent(SkillInfoSkillItem);
      if (item) {
        item.exhibitionValue = valueId;
      }
    }
  }
}
