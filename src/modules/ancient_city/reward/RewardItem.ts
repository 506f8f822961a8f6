import { AncientCity } from '@/cache/ancient_city/AncientCity';
import { CommonTips } from '@/core/common/CommonTips';
import { countTo } from '@/core/common/countTo';
import { groundOf } from '@/core/common/prizeQuality';
import { UIItem } from '@/core/common/UIItem';
import { Animator, Label, ref, Sprite } from '@/engine';
import type { AncientCityReward } from '@/network/protocol/ProtocolAncientCity';
import { getCostInfo } from '@/static_data/costInfo';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

/** Number of finds of one kind; the final reward multiplies those of the present exploration. */
export class RewardItem extends UIItem {
  private _num = ref(Label, 'num');
  private _quality = ref(KitSprite, 'quality');
  private _icon = ref(Sprite, 'icon');
  private _anim = ref(Animator, 'anim');

  private _data!: AncientCityReward;
  private _showNum = 0;
  /** Number that is already secured, for which later multiples do not count. */
  private _kept = 0;

  get data(): AncientCityReward {
    return this._data;
  }

  /** Found in the present exploration, before it is multiplied. */
  get showNum(): number {
    return this._showNum;
  }
  set showNum(value: number) {
    this._showNum = value;
    this.refresh();
  }

  /** The number that the player sees, or that it is running to. */
  get total(): number {
    return this._kept + this._gain;
  }

  private get _gain(): number {
    return this._showNum * (AncientCity.instance.rate || 1);
  }

  override init(reward: AncientCityReward): void {
    this._data = reward;
    const goods = getCostInfo(reward.cost_type, reward.id);
    this._quality.part = groundOf(goods);
    showAsyncImage(this._icon, goods.icon);
    this.showNum = reward.value;
  }

  override onLoad(): void {
    super.onLoad();
    const { node } = this._anim;
    node.active = false;
    node.on('animation-finished', () => {
      node.active = false;
    });
    const { cost_type, id } = this._data;
    const tip = StaticDataUtil.getTipsPfb(cost_type, id);
    if (tip) {
      const tips = this.node.addComponent(CommonTips);
      tips.pfbFun = () => tip;
      tips.paramFun = () => [cost_type, id, this.total];
    }
  }

  refresh(): void {
    countTo(this._num, this.total, (count) => inShort(count, 1));
  }

  play(): void {
    this._anim.node.active = true;
    this._anim.play();
  }

  /** Ends an exploration: the player keeps this number, and the next one starts at 0. */
  keep(count = this._gain): void {
    this._kept += count;
    this.showNum = 0;
  }
}
