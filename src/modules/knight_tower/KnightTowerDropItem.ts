import { CommonTips } from '@/core/common/CommonTips';
import { UIItem } from '@/core/common/UIItem';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { Label, Node, ref, Sprite } from '@/engine';
import { getCostInfo } from '@/static_data/costInfo';
import type { RewardRow } from '@/static_data/RewardRow';
import { StaticData } from '@/static_data/StaticData';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

export type Drop = Pick<RewardRow, 'costType' | 'value' | 'num'>;

/** The ground of what has no quality of its own. */
const USUAL_QUALITY = 4;

/** Spoil of a boss. */
export class KnightTowerDropItem extends UIItem {
  private _ground = ref(KitSprite, 'ground');
  private _icon = ref(Sprite, 'item_icon');
  private _count = ref(Label, 'item_name_txt');
  private _countGround = ref(Node, 'num_bg');

  override init({ costType, value, num = 0 }: Drop): void {
    const item =
      costType === REWARD_GOODS_TYPE.EQUIPMENT
        ? StaticData.instance.equipment.getItemById(value)
        : null;
    showAsyncImage(this._icon, getCostInfo(costType, value).icon);
    this._ground.part = `ui/kit/cells/${item?.qualityType ?? USUAL_QUALITY}`;
    this._countGround.active = item === null;
    this._count.text = item ? '' : inShort(num || value, 1);
    this._explain(costType, value, num);
  }

  private _explain(costType: REWARD_GOODS_TYPE, value: number, num: number): void {
    const path = StaticDataUtil.getTipsPfb(costType, value);
    if (path) {
      const tips = this.node.addComponent(CommonTips);
      tips.pfbFun = () => path;
      tips.paramFun = () => [costType, value, num || value];
    }
  }
}
