import { UIItem } from '@/core/common/UIItem';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Label, ref, Sprite } from '@/engine';
import { qualityOf } from '@/modules/warehouse/goods';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { ItemFrame, KitSprite } from '@/theme';
import { StaticDataUtil } from '@/utils/StaticDataUtil';
import { StringUtil } from '@/utils/StringUtil';

const RESOURCE = 2;
const GOLD = 4;
/** Longer numbers are written in ten thousands. */
const LONGEST = 6;

/** A reward, or what an exchange costs. A tap explains it. */
export class RewardIcon extends UIItem {
  private _quality = ref(KitSprite, 'quality');
  private _img = ref(Sprite, 'icon');
  private _num = ref(Label, 'num');

  override onLoad(): void {
    super.onLoad();
    this._num.shrink = true;
    this._num.maxWidth = this.node.width - 10;
  }

  show(reward: CostInfoData): void {
    const { type, icon, num } = reward;
    const quality = qualityOf(reward) ?? (type === Kind.GOLD ? GOLD : RESOURCE);
    this._quality.part = `ui/kit/cells/${quality}`;
    StaticDataUtil.showAsyncImage(this._img, icon);
    this._num.text = String(num).length > LONGEST ? StringUtil.toLocalNumeric(num) : num;
    StaticDataUtil.registTipsByCostInfo(reward, this.node);
  }
}

export const rewardIcon = (
  <ItemFrame name="reward" size={72}>
    <RewardIcon />
  </ItemFrame>
);
