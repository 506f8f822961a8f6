import { CommonConfig } from '@/core/config/CommonConfig';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { clock } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { GoodsInfo } from '@/network/protocol/ProtocolSeaTrade';
import { StaticData } from '@/static_data/StaticData';
import { Account } from './Account';
import type { AssistantData, Choice } from './AssistantData';
import { Model } from './Model';

const { SEA_TRADE_GOOD_ADD_STEP: STEP, SEA_TRADE_GOOD_MAX_NUM: MOST } = CommonConfig;
/** What a fleet carries whose lord has chosen nothing: for each of its slots the goods, and how many steps of them. */
const USUAL_CARGO = [0, 1, 0, 1, 0, 1, 0, 1];

/** The player's voyages. */
export class SeaTrade extends Model {
  selfInfo: Answers['S_2_C_SEA_TRADE_LOAD_SELF_INFO'] | null = null;

  /** When the fleet is back, on the engine's clock. */
  private _homeAt = 0;

  constructor() {
    super('SeaTrade');
    this.hear(Protocol.S_2_C_SEA_TRADE_LOAD_SELF_INFO, (info) => {
      this.selfInfo = info;
      this._homeAt = clock.now + info.remainTime * 1000;
    });
  }

  /** Lets the fleet sail with the cargo that the assistant has been given, if it lies in the port and may. */
  autoSeaTrade({ s1 }: AssistantData): void {
    const goods = cargoOf(s1);
    if (!this.selfInfo?.remainVoyageNums || clock.now < this._homeAt || goods.length === 0) {
      return;
    }
    const connection = Connection.get();
    connection.send(Protocol.C_2_S_SEA_TRADE_START, { portId: 0, isDownWind: 0, goods });
    connection.send(Protocol.C_2_S_SEA_TRADE_LOAD_SELF_INFO, { portId: 0 });
  }
}

/** Goods are chosen by their place among those that the wharf can load, or by their id. */
function cargoOf(choice: Choice): GoodsInfo[] {
  const cargo = Array.isArray(choice) && choice.length >= USUAL_CARGO.length ? choice : USUAL_CARGO;
  const wharf = Account.get().role.mainCity.getBuildLevelById(BuildEnum.CARGO_WHARF);
  const rows = StaticData.instance.seaTradeGoods.getGoodsByLvl(wharf);
  return [0, 2, 4, 6].flatMap((slot) => {
    const row = rows.find(({ ident }, place) => cargo[slot] === place || cargo[slot] === ident);
    const goodNums = Math.min(cargo[slot + 1] * STEP, MOST);
    return row && goodNums > 0 ? { goodId: row.ident, goodNums } : [];
  });
}
