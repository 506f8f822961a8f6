/*
 * Asks whether to buy one item for merit and sends the purchase. `init` keeps the row id and the
 * price of the offer and writes the labels; the confirm button compares the price with the
 * player's current merit before it asks the server. The reward or the refusal is reported when the
 * answer comes, by which time the dialog has been closed.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { Label, Node, ref, withCommas } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { NoticeUtil } from '@/utils/NoticeUtil';
import { warn } from '@/utils/warn';

/** Offer for merit. */
export interface MeritOffer {
  /** Row in the table of equipment. */
  ident: number;
  /**
   * May come as text, so it is turned into a number before it is compared.
   */
  cost: number | string;
  name: string;
}

/** Buys an item for merit. */
export class GeneralMeritConvertPopView extends UIView {
  private _lbCost = ref(Label, 'panel/lbCost');
  private _lbLeft = ref(Label, 'panel/lbLeft');
  private _btnSure = ref(Node, 'panel/btnSure');
  private _btnCancel = ref(Node, 'panel/btnCancel');

  private _convertId = 0;
  private _costVal = 0;

  override init({ covert_json }: { covert_json: MeritOffer }): void {
    this._updateLabels(covert_json);
  }

  override start(): void {
    super.start();
    this.on(EventEnum.ON_CITY_DEFENSE_CREDIT_UPDATE, this._showMerit);
    this._btnSure.on('click', this._convertClickEvent, this);
    this._btnCancel.on('click', this.disposeSelf, this);
  }

  private _convertClickEvent(): void {
    // Merit that equals the price is enough. When it falls short, the dialog stays open.
    if (this._costVal > Account.get().role.merit) {
      warn('cities.battle.text87');
      return;
    }
    const { C_2_S_BUY_EQUIPMENT, S_2_C_BUY_EQUIPMENT } = Protocol;
    ask(C_2_S_BUY_EQUIPMENT, { equipmentTypeId: this._convertId }, S_2_C_BUY_EQUIPMENT, {
      onAnswer: ({ ret }) => {
        if (ret === ServerRetEnum.SUCCESS) {
          NoticeUtil.showReward(REWARD_GOODS_TYPE.EQUIPMENT, this._convertId, 1);
        } else {
          warn('itemWay.refused');
        }
      },
    });
    // Does not wait for the answer; the callback needs only `_convertId`, which stays as it was.
    this.disposeSelf();
  }

  private _updateLabels({ ident, cost, name }: MeritOffer): void {
    this._convertId = ident;
    // Drops any fraction: "120.5" is compared as 120, while the label shows the cost as it was
    // given.
    this._costVal = Math.trunc(Number(cost));
    this._lbCost.text = getText('etched.zhuzao.text22', cost, name);
    this._showMerit(Account.get().role.merit);
  }

  private _showMerit(merit: number): void {
    this._lbLeft.text = `${getText('etched.zhuzao.text23')}:${withCommas(merit)}`;
  }
}
