/*
 * Runs a fixed series of checks on rest, orders, soldiers and formation, and calls the attack
 * callback once they let it through. A check that returns false stops the series; if it has asked
 * the player, the answer re-enters the series at a later step. Between question and answer, the
 * chapter type and the callback wait in the fields of the single instance. The caller learns from
 * the result only whether the attack came at once, not whether it will come later.
 */
import { Account } from '@/cache/account/Account';
import { CDManager } from '@/cache/role/CDManager';
import { showModule } from '@/core/common/showModule';
import { CommonConfig } from '@/core/config/CommonConfig';
import { AttackLogicEnum, CampaignTypeEnum } from '@/core/enum/CampaignEnum';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { DISCOUNT_TYPE } from '@/core/enum/TypeEnum';
import { ordersForAttack } from '@/rules/campaignFights';
import { reducedPriceOfTime } from '@/rules/countdowns';
import { CCUtil } from '@/utils/CCUtil';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';

const { CD, MILITARY_ORDER, NOT_ENOUGH_SOLDIER, FORMATION, COPY_TYPE } = AttackLogicEnum;
const { NORMAL } = CampaignTypeEnum;

/**
 * Checks before an attack: each allows it, explains why it is impossible, or asks the player, whose
 * answer continues the checks. There is one attack at a time; it starts after all checks.
 */
export class AttackLogic {
  private static _instance: AttackLogic | null = null;

  static get instance(): AttackLogic {
    AttackLogic._instance ??= new AttackLogic();
    return AttackLogic._instance;
  }

  private _campaignType = NORMAL;
  private _attackCallback: (() => void) | null = null;

  /** Checks from a step on. True when the attack has happened at once. */
  attacklogic(
    type: AttackLogicEnum,
    campaign_type = NORMAL,
    attack_callback: (() => void) | null = null,
  ): boolean {
    // Answers that arrive later read these two fields, so the latest call decides what they
    // continue.
    this._campaignType = campaign_type;
    this._attackCallback = attack_callback;
    return this._goOn(type);
  }

  private _goOn(from: AttackLogicEnum): boolean {
    const checks: readonly [AttackLogicEnum, () => boolean][] = [
      [CD, () => this.checkCD()],
      [MILITARY_ORDER, () => this.checkMilitaryOrder(this._campaignType)],
      [NOT_ENOUGH_SOLDIER, () => this.checkNotEnoughSoldier()],
      [FORMATION, () => this.checkFormation()],
    ];
    // Stops at the first check that fails, so no two questions come from one pass. Steps below the
    // given one are skipped: from NOT_ENOUGH_SOLDIER, rest and orders are not looked at again.
    // This needs enum values that rise in the order of the list.
    const isFree = checks.every(([step, check]) => step < from || check());
    if (isFree) {
      this._attack();
    }
    return isFree;
  }

  private _attack(): void {
    // The fields are emptied before the call, so a callback that starts another attack does not
    // lose its new values, and a second answer finds nothing left to start.
    const attack = this._attackCallback;
    this._attackCallback = null;
    this._campaignType = NORMAL;
    attack?.();
  }

  // The checks

  checkCD(): boolean {
    const seconds = CDManager.instance.getCDTime(CDTimeEnum.MILITARY);
    if (seconds <= 0) {
      return true;
    }
    const { role } = Account.get();
    const price = Formula.getKillCDGold(CDTimeEnum.MILITARY, seconds);
    // The sum in the question is also the one checked on confirmation; it is not worked out again
    // from the time left by then.
    const gold = reducedPriceOfTime(price, role.getDiscountById(DISCOUNT_TYPE.MILITARY_CD));
    const question = ['lk.attack.error1', 'notice.delcdtime1'].map((key) => getText(key)).join('');
    ask(
      `${question}${gold}${getText('gold')}\n${getText('notice.delcdtime2')}`,
      ConsumeTipEnum.COMBAT_COLD_DOWN,
      () => this._killCD(gold),
    );
    return false;
  }

  checkMilitaryOrder(campaign_type: CampaignTypeEnum): boolean {
    if (Account.get().role.militaryOrder >= ordersForAttack(campaign_type)) {
      return true;
    }
    // Runs after a purchase. With the question switched off the attack continues past the order
    // check; otherwise buying ends the matter and the player starts the attack anew.
    const goOn = () => {
      if (buysWithoutQuestion()) {
        this._goOn(NOT_ENOUGH_SOLDIER);
      }
    };
    CCUtil.showBuyOrder(goOn, getText('playerinfo.benefit3'));
    return false;
  }

  checkNotEnoughSoldier(): boolean {
    const { level, charInfo } = Account.get().role;
    // Below the limit level soldiers do not matter. Missing character data counts as 0 soldiers
    // and leads to the question.
    if (level < CommonConfig.SOLDIER_LIMIT_LEVEL || (charInfo?.soldier_num ?? 0) >= 1) {
      return true;
    }
    ask(
      getText('lk.attack.error4'),
      ConsumeTipEnum.NOT_ENOUGH_SOLDIER,
      () => this._goOn(FORMATION),
      () => showModule(MOUDLE_TYPE.MOUDLE_DRAFT),
      { confirmLabel: getText('troop.start'), cancelLabel: getText('draft1') },
    );
    return false;
  }

  checkFormation(): boolean {
    const { formation } = Account.get().role;
    const used = formation.getDefaultFormation();
    // An empty formation cannot be confirmed away: the player gets a warning and no question. A
    // missing default formation passes on to the check of the equipment.
    if (used && used.generals.size === 0) {
      warn('battle.failed.text1');
      return false;
    }
    if (formation.isFormationHaveItem()) {
      return true;
    }
    ask(
      getText('attacklogic.text1'),
      ConsumeTipEnum.CAMPAIGN_EQUIP,
      () => this._goOn(COPY_TYPE),
      () => showModule(MOUDLE_TYPE.MOUDLE_GENERAL_EQUIPMENT),
    );
    return false;
  }

  // Confirmed purchases

  private _killCD(gold: number): void {
    if (!hasGold(gold)) {
      return;
    }
    MessageBox._onKillCDTime(CDTimeEnum.MILITARY);
    if (buysWithoutQuestion()) {
      this._attack();
    } else {
      // Goes on without waiting for the server to confirm the end of the rest.
      this._goOn(MILITARY_ORDER);
    }
  }
}

const buysWithoutQuestion = (): boolean =>
  Account.get().role.tipSetting.getResult(ConsumeTipEnum.BUY_ARMY_TOKEN);

/**
 * Gold equal to the price is enough. When it falls short, the warning is shown here, so callers
 * only have to stop.
 */
function hasGold(gold: number): boolean {
  const isEnough = Account.get().role.gold >= gold;
  if (!isEnough) {
    warn('playerinfo.buyorder.error2');
  }
  return isEnough;
}

function ask(
  content: string,
  consumeTip: ConsumeTipEnum,
  success: () => void,
  fail: (() => void) | null = null,
  labels: Partial<Pick<MessageBoxOption, 'confirmLabel' | 'cancelLabel'>> = {},
): void {
  // Labels that are not given stay out of the object, so the option keeps its own. Without a fail
  // action, declining leaves the checks where they stopped.
  const answers = { consumeTip, success, fail, ...labels };
  MessageBox.Show(Object.assign(new MessageBoxOption(content), answers));
}
