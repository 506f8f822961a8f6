import { Account } from '@/cache/account/Account';
import type { AssistantData } from '@/cache/assistant/AssistantData';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { costsOf, goodsOf, type Load, loadsOf } from '@/rules/seaTrade';
import type { SeaTradeGoodsRow } from '@/static_data/SeaTradeGoodsJson';
import { StaticData } from '@/static_data/StaticData';
import { getResourceNum } from '@/utils/holdings';
import { EventCenter } from './EventCenter';
import { Model } from './Model';

/** The player's voyages. */
export class SeaTrade extends Model {
  selfInfo: Answers['S_2_C_SEA_TRADE_LOAD_SELF_INFO'] | null = null;

  /** When the fleet is back, in milliseconds. */
  private _homeAt = 0;
  /** Whether the server has still to say what has become of a fleet that sailed by itself. */
  private _isAsked = false;

  constructor() {
    super('SeaTrade');
    this.hear(Protocol.S_2_C_SEA_TRADE_LOAD_SELF_INFO, (info) => {
      this.selfInfo = info;
      this._isAsked = false;
      this._homeAt = Date.now() + info.remainTime * 1000;
      EventCenter.instance.emit(EventEnum.FIND_UI_UPDATE);
    });
    this.hear(Protocol.S_2_C_SEA_TRADE_START, () => {
      if (this._isAsked) {
        this._ask();
      }
    });
    // A new day brings new voyages: whoever wants to sail asks for them.
    this.on(EventEnum.UPDATE_GAMETIME, () => {
      this.selfInfo = null;
    });
    this.on(EventEnum.RELOGIN_SUCCESS, () => {
      this._isAsked = false;
    });
  }

  private _ask(): void {
    Connection.get().send(Protocol.C_2_S_SEA_TRADE_LOAD_SELF_INFO, { portId: 0 });
  }

  /** The goods that the player's wharf can load. */
  get goods(): SeaTradeGoodsRow[] {
    const wharf = Account.get().role.mainCity.getBuildLevelById(BuildEnum.CARGO_WHARF);
    return StaticData.instance.seaTradeGoods.getGoodsByLvl(wharf);
  }

  canPay(loads: readonly Load[]): boolean {
    return [...costsOf(loads)].every(([kind, cost]) => getResourceNum(kind) >= cost);
  }

  /** Lets the fleet sail with the cargo that the assistant has been given, if it lies in the port and may. */
  autoSeaTrade({ s1 }: AssistantData): void {
    if (this._isAsked || Date.now() < this._homeAt) {
      return;
    }
    if (!this.selfInfo) {
      this._isAsked = true;
      this._ask();
      return;
    }
    if (this.selfInfo.remainVoyageNums === 0) {
      return;
    }
    const loads = loadsOf(this.goods, s1);
    if (loads.length === 0 || !this.canPay(loads)) {
      return;
    }
    this._isAsked = true;
    const request = { portId: 0, isDownWind: 0, goods: goodsOf(loads) };
    Connection.get().send(Protocol.C_2_S_SEA_TRADE_START, request);
  }
}
