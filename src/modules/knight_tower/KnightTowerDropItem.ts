/*
 * Fills one reward cell from static data. init looks the goods up by costType and value, sets the
 * picture, ground and amount, and ends in _explain, which adds a tip if a tip prefab exists for
 * these goods.
 */
import { CommonTips } from '@/core/common/CommonTips';
import { groundOf } from '@/core/common/prizeQuality';
import { UIItem } from '@/core/common/UIItem';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { Label, Node, ref, Sprite } from '@/engine';
import { getCostInfo } from '@/static_data/costInfo';
import type { RewardRow } from '@/static_data/RewardRow';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

export type Drop = Pick<RewardRow, 'costType' | 'value' | 'num'>;

/** From here on the cell has no room for decimals. */
const LONG = 100_000;

/** Spoil of a boss. */
export class KnightTowerDropItem extends UIItem {
  private _ground = ref(KitSprite, 'ground');
  private _icon = ref(Sprite, 'item_icon');
  private _count = ref(Label, 'item_name_txt');
  private _countGround = ref(Node, 'num_bg');

  override init({ costType, value, num = 0 }: Drop): void {
    const goods = getCostInfo(costType, value);
    const isItem = costType === REWARD_GOODS_TYPE.EQUIPMENT;
    showAsyncImage(this._icon, goods.icon);
    this._ground.part = groundOf(goods);
    this._countGround.active = !isItem;
    // Without a num, or with 0, value is itself the amount: value 500 and num 0 show 500.
    const amount = num || value;
    // 99,999 still passes 1 to inShort, 100,000 passes 0. Equipment shows no number at all.
    this._count.text = isItem ? '' : inShort(amount, amount < LONG ? 1 : 0);
    this._explain(costType, value, num);
  }

  private _explain(costType: REWARD_GOODS_TYPE, value: number, num: number): void {
    const path = StaticDataUtil.getTipsPfb(costType, value);
    if (path) {
      // Each call of init would add another CommonTips, so a cell is filled once.
      const tips = this.node.addComponent(CommonTips);
      tips.pfbFun = () => path;
      tips.paramFun = () => [costType, value, num || value];
    }
  }
}
