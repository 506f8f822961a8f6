import { Account } from '@/cache/account/Account';
import { lockUntil } from '@/core/common/lockUntil';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { type Button, Label, Node, type Sprite, setGrey } from '@/engine';
import { Connection } from '@/network/Connection';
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

  /** Draws a picture without its colours, or as it is again. */
  static setGray(target: Node | Sprite, grey = true): void {
    setGrey(target instanceof Node ? target : target.node, grey, false);
  }

  /** Asks whether to buy military orders for gold; the callback runs once they have been bought. */
  static showBuyOrder(onBought?: () => void): void {
    const { role } = Account.get();
    if (!role.isCanBuyOrder()) {
      warn('playerinfo.buyorder.error4');
      return;
    }
    const price = role.orderPrice;
    const option = new MessageBoxOption(
      getText('lk.attack.error2') + getText('playerinfo.order.text41') + writePrice(price),
    );
    option.consumeTip = ConsumeTipEnum.BUY_ARMY_TOKEN;
    option.cost = price;
    option.success = () => buyOrders(onBought);
    MessageBox.Show(option);
  }

  static getVipBuildTeamNum(vipLevel: number): number {
    return queuesAtVip(vipLevel);
  }

  /** The first VIP level with so many build queues, 0 when there is none. */
  static getBuildTeamNumNeedVip(queues: number): number {
    return vipForQueues(queues);
  }
}

/** The next price depends on the purchases made, so each one is counted. */
export function buyOrders(onBought?: () => void): void {
  const tag = 'CCUtil_onBuyOrder';
  const connection = Connection.get();
  connection.on(
    Protocol.S_2_C_BUY_MILITYORDER_RES,
    ({ result }) => {
      connection.off(Protocol.S_2_C_BUY_MILITYORDER_RES, tag);
      if (result !== ServerRetEnum.SUCCESS) {
        warn('playerinfo.buyorder.error3');
        return;
      }
      const { charInfo } = Account.get().role;
      if (charInfo) {
        charInfo.buy_military_times++;
      }
      onBought?.();
    },
    tag,
  );
  lockUntil(Protocol.S_2_C_BUY_MILITYORDER_RES);
  connection.send(Protocol.C_2_S_BUY_MILITARY_ORDERS);
}
