import { ask } from '@/core/common/ask';
import { pop } from '@/core/common/pop';
import { View } from '@/core/common/View';
import { Button, Label, ref, Sprite } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { BuiltInExchangeRow } from '@/static_data/BuiltInJson';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getCostInfo } from '@/static_data/costInfo';
import type { RewardRow } from '@/static_data/RewardRow';
import { StaticData } from '@/static_data/StaticData';
import { OfferState } from '@/theme/OfferState';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { inShort } from '@/utils/inShort';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

/** Exchange of the server's event. */
export class ActivityRewardItem extends View {
  /** The exchange, how often the player has made it, and what it brings. */
  data: BuiltInExchangeRow | null = null;
  curNum = 0;
  curCostInfo: CostInfoData | null = null;

  private _offer = ref(OfferState, '.');
  private _costLb = ref(Label, 'costLb');
  private _numLb = ref(Label, 'numLb');
  private _exchangeBtn = ref(Button, 'exchange_btn');
  private _icon = ref(Sprite, 'goods/icon');
  private _value = ref(Label, 'goods/icon/value');

  private _callback: ((item: ActivityRewardItem) => void) | null = null;

  loadData(
    curNum: number,
    data: BuiltInExchangeRow,
    callback: (item: ActivityRewardItem) => void,
  ): void {
    const { costType, rank, Reward } = data;
    this._callback = callback;
    this.data = data;
    const cost = StaticData.instance.types.getCostTypeById(costType)?.name ?? '';
    this._costLb.text = `${getText('dialog.intensify.text25')}${cost}*${inShort(rank)}`;
    this.loadItemNum(curNum);
    this._showReward(Reward[0]);
  }

  loadItemNum(curNum: number): void {
    const { total } = this.data ?? { total: 0 };
    const left = total - curNum;
    this.curNum = curNum;
    this._numLb.text = `${left}/${total}`;
    this._exchangeBtn.interactable = left !== 0;
    this._offer.state = left === 0 ? 'got' : 'waiting';
  }

  /** The exchange has been made. */
  celebrate(): void {
    pop(this._icon.node);
  }

  onExchange(): void {
    if (!this.data || this.data.total <= this.curNum) {
      inform('dialog.ancientCity.text87');
      return;
    }
    ask(
      Protocol.C_2_S_DRAW_ACTIVITY_REWARD,
      { ident: this.data.ident },
      Protocol.S_2_C_DRAW_ACTIVITY_REWARD,
    );
    this._callback?.(this);
  }

  private _showReward({ costType, value, num = 1 }: RewardRow): void {
    this.curCostInfo = getCostInfo(costType, value, num);
    showAsyncImage(this._icon, this.curCostInfo.icon);
    StaticDataUtil.registTipsByCostInfo(this.curCostInfo, this._icon.node);
    this._value.text = inShort(this.curCostInfo.num);
  }
}
