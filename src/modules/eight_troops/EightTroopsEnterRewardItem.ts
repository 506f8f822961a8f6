/*
 * Shows one reward as ground, icon and shortened count, and adds a tip if StaticDataUtil gives a
 * path for its kind and id.
 */
import { CommonTips } from '@/core/common/CommonTips';
import { groundOf } from '@/core/common/prizeQuality';
import { UIItem } from '@/core/common/UIItem';
import { Label, ref, Sprite } from '@/engine';
import type { FrontReward } from '@/rules/eightTroops';
import { getCostInfo } from '@/static_data/costInfo';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

/** A reward of a difficulty, as its entrance shows it. */
export class EightTroopsEnterRewardItem extends UIItem {
  private _ground = ref(KitSprite, 'bg');
  _icon = ref(Sprite, 'icon');
  _count = ref(Label, 'count');

  override init(reward: FrontReward): void {
    const [kind, id, count] = reward;
    const goods = getCostInfo(kind, id);
    this._ground.part = groundOf(goods);
    showAsyncImage(this._icon, goods.icon);
    this._count.text = inShort(this._countOf(reward));
    const path = StaticDataUtil.getTipsPfb(kind, id);
    if (path) {
      const tips = this.node.addComponent(CommonTips);
      tips.pfbFun = () => path;
      // The tip gets the count as it came in the reward, not what _countOf makes of it.
      tips.paramFun = () => [kind, id, count];
    }
  }

  /**
   * Stands apart so that a subclass can show another number; here it is the reward's own.
   */
  protected _countOf([, , count]: FrontReward): number {
    return count;
  }
}
