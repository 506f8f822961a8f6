import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { type Button, Label } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { queuesAtVip, vipForQueues } from '@/rules/buildings';
import { getText } from './getText';
import { MessageBox, MessageBoxOption } from './MessageBox';
import { warn } from './warn';
import { writePrice } from './writePrice';

/** Small helpers for the parts of a screen. */
export class CCUtil {
  /** Sets the caption of a button. */
  static btnName(button: Button, text: string): void {
    const label = button.node.getComponentInChildren(Label);
    if (label) {
      label.text = text;
    }
  }

  /**
   * Asks whether to buy military orders for gold, as a rule since there are too few; the callback, of
   * which `promise` tells, runs once they are bought.
   */
  static showBuyOrder(
    onBought?: () => void,
    promise = '',
    wish = getText('lk.attack.error2'),
  ): void {
    const { role } = Account.get();
    if (!role.isCanBuyOrder()) {
      warn('playerinfo.buyorder.error4');
      return;
    }
    const price = role.orderPrice;
    const question = wish + getText('playerinfo.order.text41') + writePrice(price);
    const option = new MessageBoxOption(question + promise);
    option.consumeTip = ConsumeTipEnum.BUY_ARMY_TOKEN;
    option.cost = price;
    option.success = () => {
      // The assistant may have bought some meanwhile, and the next ones are dearer.
      if (role.orderPrice > price) {
        CCUtil.showBuyOrder(onBought, promise, wish);
      } else {
        buyOrders(onBought);
      }
    };
    MessageBox.Show(option);
  }

  static getVipBuildTeamNum(vipLevel: number): number {
    return queuesAtVip(vipLevel);
  }

  /** First VIP level with that number of build queues; 0 if there is none. */
  static getBuildTeamNumNeedVip(queues: number): number {
    return vipForQueues(queues);
  }
}

/** Callback of the latest purchase; a new purchase before the answer replaces it. */
let purpose: (() => void) | undefined;

export function buyOrders(onBought?: () => void): void {
  purpose = onBought;
  ask(Protocol.C_2_S_BUY_MILITARY_ORDERS, {}, Protocol.S_2_C_BUY_MILITYORDER_RES, {
    onAnswer: ({ result }) => {
      if (result !== ServerRetEnum.SUCCESS) {
        warn('playerinfo.buyorder.error3');
        return;
      }
      if (purpose === onBought) {
        onBought?.();
      }
    },
  });
}
