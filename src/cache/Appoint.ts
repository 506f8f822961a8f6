import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { AppointType } from '@/core/enum/TavernEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type {
  AppointExWeaponInfo,
  AppointItem,
  Protocol_C2S_APPOINT_ITEM,
} from '@/network/protocol/ProtocolAppoint';
import { TEN } from '@/rules/appoint';
import { StaticData } from '@/static_data/StaticData';
import { inform } from '@/utils/inform';
import { warn } from '@/utils/warn';
import { EventCenter } from './EventCenter';
import { Model } from './Model';

/** Milliseconds without an answer after which a draw counts as refused, if the link still works. */
const ANSWER_TIMEOUT = 20_000;

/** The draws of the army office: what is left of them, what is wished, and what has come. */
export class Appoint extends Model {
  /** Draws of the silver, gold and final pool, as the server counts them against the free ones. */
  buyNum = 0;
  buyNum2 = 0;
  buyNum3 = 0;
  /** The luck in the final pool, and in the gold one. */
  luckValue = 0;
  goldLuckValue = 0;
  /** Ten-draws from the gold pool: their price rises with them. */
  tenGoldTimes = 0;
  /** Number of today's draws from the final pool, which is limited. */
  appointTimes = 0;
  /** Whose weapon is wished of the final pool, 0 for nobody's. */
  generalID = 0;
  /** Index of the wished stone among the three of the silver and of the gold pool. */
  wishReward = 0;
  goldWishReward = 0;
  /** Prizes of the last draw. */
  items: AppointItem[] = [];
  /** The drawings that lords have won since the player came. */
  readonly weaponLogs: AppointExWeaponInfo[] = [];

  /** The draw whose answer is still to come. */
  private _request: Protocol_C2S_APPOINT_ITEM | null = null;
  private _sentAt = 0;
  /** The link has ended before the answer came. */
  private _isLost = false;

  constructor() {
    super('Appiont');
    this.hear(Protocol.S_2_C_APPOINT_ITEM, this.appiontItemAck);
    this.hear(Protocol.S_2_C_LOAD_APPOINT_INFO, this.appointInfoAck);
    this.hear(Protocol.S_2_C_APPOINT_EXWEAPON, this.appointExweaponNtf);
    this.hear(Protocol.S_2_C_APPOINT_EXWEAPON_GENERAL, this.appointExweaponGeneralNtf);
    this.on(EventEnum.RELOGIN_SUCCESS, this._onRelogin);
  }

  /** Whether a draw waits for its answer; no other can start meanwhile. */
  get isDrawing(): boolean {
    return this._request !== null && Date.now() - this._sentAt < ANSWER_TIMEOUT;
  }

  // Requests

  /** Sends a single draw, or ten draws if `auto` is 1. */
  appointItemReq(type: AppointType, auto: number): void {
    if (this.isDrawing) {
      return;
    }
    this._request = { cost_type: type, is_auto: auto };
    this._sentAt = Date.now();
    this._isLost = false;
    ask(Protocol.C_2_S_APPOINT_ITEM, this._request, Protocol.S_2_C_APPOINT_ITEM);
  }

  /** Wishes a stone by its number or, of the final pool, the weapon of a general. */
  appointRewardTypeReq(costType: AppointType, value: number): void {
    const { S_2_C_APPOINT_EXWEAPON_GENERAL } = Protocol;
    ask(
      Protocol.C_2_S_EXCLUSIVE_WEAPON_APPOINT,
      { costType, value },
      S_2_C_APPOINT_EXWEAPON_GENERAL,
    );
  }

  /** Free draws left today; below 0 after paid ones. */
  leftFreeNum(type: AppointType): number {
    const used = {
      [AppointType.BT_SILVER]: this.buyNum,
      [AppointType.BT_GOLD]: this.buyNum2,
      [AppointType.BT_FINAL]: this.buyNum3,
    }[type];
    return used === undefined ? 0 : StaticData.instance.appoint.getFreeNum(type) - used;
  }

  /** Whether the player can pay for ten draws, and may make them. If not, he is told why. */
  canTenAppoint(type: AppointType): boolean {
    const fault = this._faultOfTen(type);
    if (fault) {
      warn(fault);
    }
    return !fault;
  }

  private _faultOfTen(type: AppointType): string {
    const { money, gold, resourcesInfo } = Account.get().role;
    const { SILVER_APPOINT_TEN_COST, FINAL_APPOINT_TEN_COST, FINAL_APPOINT_MAX_NUM } = CommonConfig;
    switch (type) {
      case AppointType.BT_SILVER:
        return money < SILVER_APPOINT_TEN_COST ? 'dialog.appoint.error1' : '';
      case AppointType.BT_GOLD: {
        const price = StaticData.instance.appoint.getGoldTenCost(this.tenGoldTimes);
        return gold < price ? 'dialog.appoint.error2' : '';
      }
      case AppointType.BT_FINAL:
        if ((resourcesInfo?.appointToken ?? 0) >= TEN) {
          return '';
        }
        if (gold < FINAL_APPOINT_TEN_COST) {
          return 'dialog.appoint.error2';
        }
        return this.appointTimes + TEN > FINAL_APPOINT_MAX_NUM ? 'skill.upgrade.text22' : '';
      default:
        return '';
    }
  }

  // Messages of the server

  /** Listeners of the news may draw again at once. */
  appiontItemAck(answer: Answers['S_2_C_APPOINT_ITEM']): void {
    const request = this._request;
    this._request = null;
    this.buyNum = answer.buy_num;
    this.buyNum2 = answer.buy_num2;
    this.buyNum3 = answer.buy_num3;
    this.luckValue = answer.luck_value;
    this.goldLuckValue = answer.goldenLuckValue;
    this.tenGoldTimes = answer.tenGoldenTimes;
    this.appointTimes = answer.appoint_times;
    this.items = answer.items;
    EventCenter.instance.emit(EventEnum.ON_APPIONT_ITEM, request);
  }

  appointInfoAck(info: Answers['S_2_C_LOAD_APPOINT_INFO']): void {
    this.buyNum = info.buy_num;
    this.buyNum2 = info.buy_num2;
    this.buyNum3 = info.buy_num3;
    this.luckValue = info.luck_value;
    this.generalID = info.general_id;
    this.goldLuckValue = info.goldenLuckValue;
    this.tenGoldTimes = info.tenGoldenTimes;
    this.appointTimes = info.appoint_times;
    this.wishReward = info.wishReward;
    this.goldWishReward = info.goldenWishReward;
    this._giveUpLost();
    EventCenter.instance.emit(EventEnum.ON_APPIONT_INFO);
  }

  appointExweaponNtf(answer: Answers['S_2_C_APPOINT_EXWEAPON']): void {
    this.weaponLogs.push(...answer.appointExWeapons);
    EventCenter.instance.emit(EventEnum.ON_APPIONT_EXWEAPON, answer);
  }

  appointExweaponGeneralNtf({ costType, value }: Answers['S_2_C_APPOINT_EXWEAPON_GENERAL']): void {
    if (costType === AppointType.BT_SILVER) {
      this.wishReward = value;
    } else if (costType === AppointType.BT_GOLD) {
      this.goldWishReward = value;
    } else if (costType === AppointType.BT_FINAL) {
      this.generalID = value;
    }
    EventCenter.instance.emit(EventEnum.ON_APPIONT_EXWEAPON_GENERAL_CHANGE);
  }

  // A draw whose answer was lost with the link

  /** The server may tell its result again, before the state that is asked for here. */
  private _onRelogin(): void {
    if (this._request) {
      this._isLost = true;
      Connection.get().send(Protocol.C_2_S_LOAD_APPOINT_INFO);
    }
  }

  /** Gold may have gone for it, so the player learns where to look. */
  private _giveUpLost(): void {
    if (this._request && this._isLost) {
      this._request = null;
      inform('appoint.lost');
    }
  }
}

/**
 * Id of a prize in the tables. For equipment the server sends the id of the new item in the bag.
 */
export function rewardIdOf({ cost_type, item_id }: AppointItem): number {
  const { equipList } = Account.get().role.equipment;
  const isPiece = cost_type === REWARD_GOODS_TYPE.EQUIPMENT;
  return (isPiece && equipList.get(item_id)?.id) || item_id;
}
