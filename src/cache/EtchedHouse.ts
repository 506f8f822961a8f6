import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { EventEnum } from '@/core/enum/EventEnum';
import { ETCH_QUALITY } from '@/core/enum/TypeEnum';
import { VexaCostEnum } from '@/core/enum/VexaCostEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { StampRow } from '@/static_data/EtchedJson';
import { StaticData } from '@/static_data/StaticData';
import { EventCenter } from './EventCenter';
import { Model } from './Model';

/** Number of equal stamps. */
export interface StampRecord {
  /** The cost kind of the slot that they fit, 29 to 31. */
  readonly type: number;
  /** The id of their row, by which requests name them. */
  readonly level: number;
  num: number;
  readonly stamp_json: StampRow;
  /** The own id of the item that bears the stamp; 0 for those in the bag. */
  readonly equip_id: number;
}

const IN_BAG = 0;

/**
 * The stamps in the player's bag and on his equipment, and his caravan. Answers about stamps on items count whatever
 * the player looks at by then.
 */
export class EtchedHouse extends Model {
  /** Stamps in the bag, the best first. */
  bagStamps: StampRecord[] = [];
  caravanInfo: Answers['S_2_C_ETCHED_HOUSE_CARAVAN_INFO'] = {
    caravanInfo: 0,
    refreshNum: 0,
    dispatchNum: 0,
    buyNum: 0,
  };

  constructor() {
    super('EtchedHouse');
    this.hear(Protocol.S_2_C_ETCHED_HOUSE_MIX, this._onStamps);
    this.hear(Protocol.S_2_C_ETCHED_HOUSE_LOAD_ALL_EQUIP_ETCHED, this._onWornStamps);
    this.hear(Protocol.S_2_C_ETCHED_HOUSE_BRAND, this._onBrand);
    this.hear(Protocol.S_2_C_ETCHED_HOUSE_UNBRAND, this._onUnbrand);
    this.hear(Protocol.S_2_C_ETCHED_HOUSE_STAMP_UPGRADE, this._onUpgrade);
    this.hear(Protocol.S_2_C_ETCHED_HOUSE_STAMP_DEGRADE, this._onBagChange);
    this.hear(Protocol.S_2_C_ETCHED_HOUSE_AUTO_UPGRADE, this._onBagChange);
    this.hear(Protocol.S_2_C_ETCHED_HOUSE_STAMP_COMBINE, this._onBagChange);
  }

  /** Stamps that can be engraved, in the bag and on equipment. */
  get upgradeStamps(): StampRecord[] {
    const { equipList } = Account.get().role.equipment;
    const worn = [...equipList.values()].flatMap(({ dbId, stampsData }) =>
      stampsData.flatMap((id, slot) => recordsOf(VexaCostEnum.ETCHED_29 + slot, id, 1, dbId)),
    );
    const inBag = this.bagStamps.map((stamp) => ({ ...stamp }));
    return [...inBag, ...worn].filter(canUpgrade);
  }

  /** Asks for what lies in the bag. */
  load(): void {
    this.watch(Protocol.C_2_S_ETCHED_HOUSE_INFO);
  }

  /** Takes a stamp apart. The server has no answer of its own to that. */
  decompose({ type, stamp_json }: StampRecord): void {
    const request = { etchedType: type, level: stamp_json.ident };
    ask(Protocol.C_2_S_ETCHED_HOUSE_DECOMPOSE, request, Protocol.S_2_C_ETCHED_HOUSE_MIX);
    this.load();
  }

  private _onStamps({ etchedInfo }: Answers['S_2_C_ETCHED_HOUSE_MIX']): void {
    this.bagStamps = etchedInfo
      .flatMap(({ type, level, num }) => recordsOf(type, level, num, IN_BAG))
      .sort(byWorth);
    EventCenter.instance.emit(EventEnum.COMPANY_LOAD_ALL_BAG_STATMPS);
  }

  // Stamps on items

  /** Reads the stamps on items, written as "id:type,stamp|type,stamp" and joined by ";". */
  private _onWornStamps({ data }: Answers['S_2_C_ETCHED_HOUSE_LOAD_ALL_EQUIP_ETCHED']): void {
    for (const text of data.split(';')) {
      const [id, stamps = ''] = text.split(':');
      for (const stamp of stamps.split('|')) {
        const [type, level] = stamp.split(',').map(Number);
        this._changeStamp(Number(id), type, level);
      }
    }
  }

  private _onBrand({ epId, etchedType, level }: Answers['S_2_C_ETCHED_HOUSE_BRAND']): void {
    this._changeStamp(epId, etchedType, level);
    this.load();
  }

  private _onUnbrand({ epId, etchedType }: Answers['S_2_C_ETCHED_HOUSE_UNBRAND']): void {
    this._changeStamp(epId, etchedType, 0);
    this.load();
  }

  private _onUpgrade(answer: Answers['S_2_C_ETCHED_HOUSE_STAMP_UPGRADE']): void {
    const { epId, etched_type, new_id } = answer;
    this._changeStamp(epId, etched_type, new_id);
    this.load();
  }

  private _changeStamp(itemId: number, type: number, stamp: number): void {
    const stamps = Account.get().role.equipment.equipList.get(itemId)?.stampsData;
    const slot = type - VexaCostEnum.ETCHED_29;
    if (stamps && slot in stamps) {
      stamps[slot] = stamp;
    }
  }

  private _onBagChange(_answer: object): void {
    this.load();
  }
}

/** No record when there is no such stamp, or none of it. */
function recordsOf(type: number, level: number, num: number, equip_id: number): StampRecord[] {
  const stamp_json = StaticData.instance.etched.getEtchedByType(type, level);
  return stamp_json && num > 0 ? [{ type, level, num, stamp_json, equip_id }] : [];
}

function canUpgrade({ type, stamp_json: { level, quality } }: StampRecord): boolean {
  const { etched, etchedUpgradeCost } = StaticData.instance;
  const kind = type - VexaCostEnum.ETCHED_29 + 1;
  const next = etched.getUpgradeEtched(kind, level);
  return quality === ETCH_QUALITY.ETCH && Boolean(next && etchedUpgradeCost.getEtchedCost(level));
}

function byWorth(
  { type: oneType, stamp_json: one }: StampRecord,
  { type: otherType, stamp_json: other }: StampRecord,
): number {
  return other.level - one.level || other.quality - one.quality || oneType - otherType;
}
