/*
 * Offers the login reward at several multiples and sends the player's choice to the server. Each
 * limit becomes an item with a button for its details and one for drawing. A draw passes the VIP
 * check and, if it costs anything, a question; the window closes itself when the answer to the
 * draw arrives.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { addCopy, Node, prefabRef, ref } from '@/engine';
import { whenRefused } from '@/modules/activity/com/whenRefused';
import { Protocol } from '@/network/protocol/Protocol';
import type { RewardData } from '@/static_data/RewardData';
import type { VipLimitData } from '@/static_data/VipLimitData';
import { getText } from '@/utils/getText';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { LoginRateItem } from './LoginRateItem';

/** The reward for logging in today: once for nothing, or several times over for gold. */
export class LoginRewardUI extends UIView {
  _rateItemPfb = prefabRef();

  private _list = ref(Node, 'list/view/content');

  private _rewards: readonly RewardData[] = [];

  override start(): void {
    super.start();
    this.hear(Protocol.S_2_C_ACTIVITY_DAILY_REWARD_DRAW, this.disposeSelf);
    // The answer may have been lost with the link; the city shows whether the reward is still
    // available.
    this.on(EventEnum.RELOGIN_SUCCESS, this.disposeSelf);
    const { limits, rewards } = Account.get().role.activity.getLoginRewardDatas();
    // Kept for the detail window, which is opened later with the same rewards and the rate of the
    // tapped item.
    this._rewards = rewards;
    for (const limit of limits) {
      const item = addCopy(this._list, this._rateItemPfb, LoginRateItem);
      item.show(limit, rewards);
      item.node.find('detail')?.on('click', () => this._openDetail(limit));
      item.node.find('btnDraw')?.on('click', () => this._choose(limit));
    }
  }

  private _openDetail({ rate }: VipLimitData): void {
    UIManager.instance.open(ViewModule.LOGIN_REWARD_DETAIL_VIEW, this._rewards, rate);
  }

  private _choose({ rate, vipCost, vipLv }: VipLimitData): void {
    // The VIP level is checked before the price, so a player below it sees neither a question nor
    // a request.
    if (Account.get().role.vipLevel < vipLv) {
      warn('login.reward.vip', vipLv);
      return;
    }
    // Both ways to the reward share this request, which carries the rate but not the price.
    const draw = () => {
      ask(
        Protocol.C_2_S_ACTIVITY_DAILY_REWARD_DRAW,
        { rate },
        Protocol.S_2_C_ACTIVITY_DAILY_REWARD_DRAW,
        whenRefused(ACTIVITY_TYPE.LOGIN),
      );
    };
    // A free draw goes out at once; one with a price waits until the message box reports success.
    if (vipCost === 0) {
      draw();
      return;
    }
    const question = new MessageBoxOption(getText('login.reward.question', vipCost, rate));
    question.cost = vipCost;
    question.success = draw;
    MessageBox.Show(question);
  }
}
