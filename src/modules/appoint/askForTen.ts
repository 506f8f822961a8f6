/*
 * Turns a request for ten draws into either a direct call of `draw` or a question about the price.
 * `askForTen` picks the price and the wording by pool, `askForSilver` and `askForGold` add the
 * closing words, and both end in `ask`, which hands `draw` to the message box as its success
 * callback.
 */
import { Account } from '@/cache/account/Account';
import { CommonConfig } from '@/core/config/CommonConfig';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { AppointType } from '@/core/enum/TavernEnum';
import { TEN } from '@/rules/appoint';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { StringUtil } from '@/utils/StringUtil';

/** Prices stand out in the questions. */
const PRICE = 0xffcc66;

/**
 * Counts as zero as long as the role has no `resourcesInfo`.
 */
export const appointTokens = (): number => Account.get().role.resourcesInfo?.appointToken ?? 0;

/** Draws ten once the player has agreed to the price. Tokens are paid without a question. */
export function askForTen(pool: AppointType, draw: () => void): void {
  const { appoint } = Account.get().role;
  const tip = ConsumeTipEnum.GOLD_APPOINT_TEN_TIPS;
  if (!appoint.canTenAppoint(pool)) {
    return;
  }
  if (pool === AppointType.BT_SILVER) {
    const { SILVER_APPOINT_TEN_COST: price } = CommonConfig;
    askForSilver('dialog.appoint.silver10cost_confirm', price, tip, draw);
  } else if (pool === AppointType.BT_GOLD) {
    // Unlike the two prices from `CommonConfig`, this one is looked up by `tenGoldTimes`, so it
    // has to be read anew for each question.
    const price = StaticData.instance.appoint.getGoldTenCost(appoint.tenGoldTimes);
    askForGold('dialog.appoint.gold10cost_confirm', price, tip, draw);
  } else if (appointTokens() >= TEN) {
    draw();
  } else {
    const { FINAL_APPOINT_TEN_COST: price } = CommonConfig;
    askForGold('dialog.appoint.final10cost_confirm', price, tip, draw);
  }
}

export function askForSilver(
  lead: string,
  price: number,
  tip: ConsumeTipEnum,
  draw: () => void,
): void {
  const end = `${getText('silver.str')}。${getText('wifeandson.needcoins2')}`;
  ask(lead, price, end, tip, draw);
}

export function askForGold(
  lead: string,
  price: number,
  tip: ConsumeTipEnum,
  draw: () => void,
): void {
  // The price goes in twice, as words in the question and as the option's `cost`; silver leaves
  // that cost at 0.
  ask(lead, price, getText('dialog.patrol.autopatrol.text4'), tip, draw, price);
}

function ask(
  lead: string,
  price: number,
  end: string,
  tip: ConsumeTipEnum,
  draw: () => void,
  gold = 0,
): void {
  const option = new MessageBoxOption(getText(lead) + StringUtil.rich(price, PRICE) + end);
  option.consumeTip = tip;
  option.cost = gold;
  option.success = draw;
  MessageBox.Show(option);
}
