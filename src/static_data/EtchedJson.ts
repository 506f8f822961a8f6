import { BaseStaticDataJson, type KeyedRows, rowOf } from './BaseStaticDataJson';
import { toInt } from './toInt';

/** Stamp for a slot. */
export interface StampRow {
  ident: number;
  level: number;
  /** An `ETCH_QUALITY`: only etched stamps (2) can be upgraded. */
  quality: number;
  icon: string;
  value: number;
}

export interface EtchedRow {
  /** The stamp slot of an item, 1 to 3. */
  ident: number;
  /** The cost type that stands for stamps of the slot. */
  type: number;
  Level: KeyedRows<StampRow>;
}

const UPGRADABLE = 2;

/** The stamps of the etched house, by the slot of the item that they fit. */
export class EtchedJson extends BaseStaticDataJson<EtchedRow> {
  static readonly FILE_NAME = 'Etched';
  protected readonly topKey = 'Etched';

  private _upgradeMap?: Map<number, Map<number, StampRow>>;

  /** The first stamp of that level; an empty record when there is no such slot. */
  getEtched(slot: number, level: number): Partial<StampRow> | undefined {
    return this._findStamp(slot, (stamp) => stamp.level === level);
  }

  /** Stamp of a slot by its id, like `getEtched`. */
  getEtchedType(slot: number, stampId: number): Partial<StampRow> | undefined {
    return this._findStamp(slot, (stamp) => stamp.ident === stampId);
  }

  getEtchedByType(costType: number, stampId: number | string): StampRow | null {
    const row = Object.values(this.json).find((row) => row.type === costType);
    return row ? rowOf(row.Level, stampId) : null;
  }

  getUpgradeEtched(slot: number, level: number): StampRow | undefined {
    this._upgradeMap ??= this._buildUpgradeMap();
    return this._upgradeMap.get(slot)?.get(level);
  }

  private _findStamp(slot: number, matches: (stamp: StampRow) => boolean) {
    const row = Object.values(this.json).find((row) => row.ident === slot);
    return row ? Object.values(row.Level).find(matches) : {};
  }

  private _buildUpgradeMap(): Map<number, Map<number, StampRow>> {
    const slots = Object.entries(this.json).map(([slot, row]) => {
      const etched = Object.values(row.Level).filter((stamp) => stamp.quality === UPGRADABLE);
      return [toInt(slot), new Map(etched.map((stamp) => [stamp.level, stamp]))] as const;
    });
    return new Map(slots);
  }
}
