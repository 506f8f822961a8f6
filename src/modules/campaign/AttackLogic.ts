import { Account } from '@/cache/account/Account';
import { CDManager } from '@/cache/role/CDManager';
import { CommonConfig } from '@/core/config/CommonConfig';
import { AttackLogicEnum, CampaignTypeEnum } from '@/core/enum/CampaignEnum';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { DISCOUNT_TYPE } from '@/core/enum/TypeEnum';
import { showModule } from '@/modules/main_city/showModule';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { ordersForAttack } from '@/rules/campaignFights';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';

const { CD, MILITARY_ORDER, NOT_ENOUGH_SOLDIER, FORMATION, COPY_TYPE } = AttackLogicEnum;
const { NORMAL } = CampaignTypeEnum;

/**
 * What stands against an attack: each check lets it pass, explains why it cannot be, or asks the player, whose answer
 * goes on from there. There is one attack at a time; it happens when all checks are behind it.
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
    const isFree = checks.every(([step, check]) => step < from || check());
    if (isFree) {
      this._attack();
    }
    return isFree;
  }

  private _attack(): void {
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
    const gold = Math.trunc(price * role.getDiscountById(DISCOUNT_TYPE.MILITARY_CD));
    const question = ['lk.attack.error1', 'notice.delcdtime1'].map((key) => getText(key)).join('');
    ask(
      `${question}${gold}${getText('gold')}${getText('notice.delcdtime2')}`,
      ConsumeTipEnum.COMBAT_COLD_DOWN,
      () => this._killCD(gold),
    );
    return false;
  }

  checkMilitaryOrder(campaign_type: CampaignTypeEnum): boolean {
    const { role } = Account.get();
    if (role.militaryOrder >= ordersForAttack(campaign_type)) {
      return true;
    }
    if (!role.isCanBuyOrder()) {
      warn('playerinfo.buyorder.error4');
      return false;
    }
    const price = Formula.getBuyOrderCost(role.charInfo?.buy_military_times ?? 0);
    const gold = Math.floor(price * role.getDiscountById(0));
    const question = ['lk.attack.error2', 'playerinfo.order.text41'].map((key) => getText(key));
    ask(
      `${question.join('')}${gold}${getText('playerinfo.benefit3')}`,
      ConsumeTipEnum.BUY_ARMY_TOKEN,
      () => this._buyOrders(gold),
    );
    return false;
  }

  checkNotEnoughSoldier(): boolean {
    const { level, charInfo } = Account.get().role;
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

  // What the player has agreed to

  private _killCD(gold: number): void {
    if (!hasGold(gold)) {
      return;
    }
    const request = { cd_type: CDTimeEnum.MILITARY, index: 0 };
    Connection.get().send(Protocol.C_2_S_DELETE_CD_TIME, request);
    if (buysWithoutQuestion()) {
      this._attack();
    } else {
      this._goOn(MILITARY_ORDER);
    }
  }

  private _buyOrders(gold: number): void {
    if (!hasGold(gold)) {
      return;
    }
    const { S_2_C_BUY_MILITYORDER_RES } = Protocol;
    const tag = 'AttackLogic_onBuyOrder';
    Connection.get().on(
      S_2_C_BUY_MILITYORDER_RES,
      (answer) => {
        Connection.get().off(S_2_C_BUY_MILITYORDER_RES, tag);
        this._onBuyOrder(answer);
      },
      tag,
    );
    Connection.get().send(Protocol.C_2_S_BUY_MILITARY_ORDERS);
  }

  private _onBuyOrder({ result }: Answers['S_2_C_BUY_MILITYORDER_RES']): void {
    if (result !== ServerRetEnum.SUCCESS) {
      warn('playerinfo.buyorder.error3');
      return;
    }
    const { charInfo } = Account.get().role;
    if (charInfo) {
      charInfo.buy_military_times++;
    }
    if (buysWithoutQuestion()) {
      this._goOn(NOT_ENOUGH_SOLDIER);
    }
  }
}

const buysWithoutQuestion = (): boolean =>
  Account.get().role.tipSetting.getResult(ConsumeTipEnum.BUY_ARMY_TOKEN);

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
  const answers = { consumeTip, success, fail, ...labels };
  MessageBox.Show(Object.assign(new MessageBoxOption(content), answers));
}
