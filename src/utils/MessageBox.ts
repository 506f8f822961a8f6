/*
 * Builds an option from the arguments, wraps its `success` in a check of the gold, and then either
 * runs it at once or hands the option to the message box view. Ending a countdown takes the same
 * way after its own checks: it works out the time left and the price, and its `success` sends the
 * request. Callers get nothing back; the outcome reaches them through the callbacks.
 */
import { Account } from '@/cache/account/Account';
import { GameData } from '@/cache/account/GameData';
import { CDManager } from '@/cache/role/CDManager';
import { ask } from '@/core/common/ask';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import type { DISCOUNT_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { UITouchHelper } from '@/core/manager/UITouchHelper';
import { Protocol } from '@/network/protocol/Protocol';
import { reducedPriceOfTime } from '@/rules/countdowns';
import { Formula } from './Formula';
import { getText } from './getText';
import { MessageBoxOption } from './MessageBoxOption';
import { warn } from './warn';

export { MessageBoxOption };

const SPEED_UP_TITLE = '4144';

/** Asks the player before something is done, mostly before gold is spent. */
export class MessageBox {
  /** Asks a question, given with all its options or by its text. One that is switched off counts as confirmed. */
  static Show(
    content: string | MessageBoxOption,
    title = '',
    complete_callback: (() => void) | null = null,
    cancel_callback: (() => void) | null = null,
    confirm_label = '',
    tips = '',
    consume_tip = ConsumeTipEnum.WITHOUT,
    noCancel = false,
  ): void {
    let option: MessageBoxOption;
    // With a ready option the other arguments are ignored.
    if (content instanceof MessageBoxOption) {
      option = content;
    } else {
      option = new MessageBoxOption(content);
      option.title = title;
      option.success = complete_callback;
      option.fail = cancel_callback;
      option.confirmLabel = confirm_label;
      option.tips = tips;
      option.consumeTip = consume_tip;
      option.noCancel = noCancel;
    }
    // Wrapped before the choice below, so that a switched-off question checks the gold too. This
    // replaces `success` in the caller's own object, so showing the same option again would wrap
    // it a second time.
    option.success = guardCost(option);
    if (isSwitchedOff(option.consumeTip)) {
      option.success();
    } else {
      UIManager.instance.open(ViewModule.MESSAGE_BOX_VIEW, option);
    }
  }

  /** Asks whether to end a countdown for gold; the index is that of a build queue. */
  static showKillCDTime(cd_type: CDTimeEnum, discount_type: DISCOUNT_TYPE, index = 0): void {
    const { role } = Account.get();
    const isBuild = cd_type === CDTimeEnum.BUILD;
    // Only build queues are told apart by the index when the time is read; the request carries it
    // in either case.
    const seconds = isBuild
      ? role.mainCity.getBuildTeamTime(index)
      : CDManager.instance.getCDTime(cd_type);
    if (seconds <= 0) {
      warn('error.train.error7');
      return;
    }
    const discount = role.getDiscountById(discount_type);
    const price = reducedPriceOfTime(Formula.getKillCDGold(cd_type, seconds), discount);
    // Checked ahead of the notice setting, so that the way without a question is covered as well.
    if (role.gold < price) {
      warn('build.panel.error1');
      return;
    }
    const request = () => MessageBox._onKillCDTime(cd_type, index);
    // When the notice for this kind is off, the request goes out at once and no dialog opens.
    if (!GameData.instance.getShowNoctice(cd_type)) {
      request();
      return;
    }
    const question =
      getText('notice.delcdtime1') +
      price +
      `${getText('dialog.challenge.text29')}\n${getText('notice.delcdtime2')}`;
    // Only the question about building can be switched off in the dialog; WITHOUT makes
    // `isSwitchedOff` false for the others.
    const tip = isBuild ? ConsumeTipEnum.BUILD_COLD_DOWN : ConsumeTipEnum.WITHOUT;
    MessageBox.Show(question, SPEED_UP_TITLE, request, null, '', '', tip);
  }

  static _onKillCDTime(cd_type: CDTimeEnum, index = 0): void {
    ask(Protocol.C_2_S_DELETE_CD_TIME, { cd_type, index }, Protocol.S_2_C_DELETE_CD_TIME);
  }
}

/** Whether the player can pay is asked when the answer comes: the gold may have changed since the question. */
function guardCost({ cost, success }: MessageBoxOption): () => void {
  // Kept from the moment of asking and put back before `success` runs, because answering the
  // dialog is a touch of its own. Cost and callback are also taken now, so later changes to the
  // option have no effect on them.
  const { touched: asker } = UITouchHelper.instance;
  return () => {
    UITouchHelper.instance.touched = asker;
    // A cost of 0 skips the check. With a cost of 50, 49 gold brings the toast and 50 runs the
    // callback.
    if (cost > 0 && Account.get().role.gold < cost) {
      warn('dialog.ancientCity.text67');
    } else {
      success?.();
    }
  };
}

/**
 * For WITHOUT the comparison already fails, and the player's settings are not read.
 */
function isSwitchedOff(tip: ConsumeTipEnum): boolean {
  return tip > ConsumeTipEnum.WITHOUT && Account.get().role.tipSetting.getResult(tip);
}
