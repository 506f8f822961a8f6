import { Account } from '@/cache/account/Account';
import { Model } from '@/cache/Model';
import { CONFIDANT_RELATE_TYPE } from '@/core/enum/ConfidantEnum';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { forceOf, rateOfWife } from '@/rules/confidants';
import { ConfidantData } from '@/static_data/ConfidantData';
import { StaticData } from '@/static_data/StaticData';
import type { DearRankRow } from '@/static_data/TypeSections';
import { Formula } from '@/utils/Formula';

const { NPC, CONFIDANT, WIFE } = CONFIDANT_RELATE_TYPE;

/** Highest rank of friends while the player has a wife. */
const DEAREST_FRIEND = 3;

/** All ladies whom the player knows, and their bonuses for his fight power. */
export abstract class ConfidantCircle extends Model {
  protected _wifeId = -1;
  protected readonly _npcInfoMap = new Map<number, ConfidantData>();
  protected readonly _confidantsMap = new Map<number, ConfidantData>();

  private readonly _confidantsTypeMap = new Map<number, ConfidantData[]>();
  private _dearJsonArr: DearRankRow[] = [];
  private _forceValue = 0;
  private _forceRate = 0;

  // Lists

  /** Records of all known ladies, by id. */
  get npcInfoMap(): ReadonlyMap<number, ConfidantData> {
    return this._npcInfoMap;
  }

  /** Known ladies who are neither confidants nor the wife, the highest rank first. */
  get npcInfoArr(): ConfidantData[] {
    return [...this._npcInfoMap.values()]
      .filter(({ id }) => !this.getIsWife(id) && !this.getIsConfidant(id))
      .sort((one, other) => other.iconType - one.iconType || one.id - other.id);
  }

  /** Confidants by id, in the server's order. They share their records with `npcInfoMap`. */
  get confidantsMap(): ReadonlyMap<number, ConfidantData> {
    return this._confidantsMap;
  }

  get confidantsArr(): ConfidantData[] {
    return [...this._confidantsMap.values()];
  }

  /**
   * Confidants by the kind of their bonus, in the order of `getConfidantsSort`, which fills this
   * map.
   */
  get confidantsTypeMap(): ReadonlyMap<number, ConfidantData[]> {
    return this._confidantsTypeMap;
  }

  /** Confidants by rank, then by friendship level. */
  getConfidantsSort(): ConfidantData[] {
    const sorted = this.confidantsArr.sort(
      (one, other) => other.iconType - one.iconType || other.dearLv - one.dearLv,
    );
    this._confidantsTypeMap.clear();
    for (const confidant of sorted) {
      const kind = this._confidantsTypeMap.get(confidant.attrType) ?? [];
      kind.push(confidant);
      this._confidantsTypeMap.set(confidant.attrType, kind);
    }
    return sorted;
  }

  /** Id of the wife; 0 or less for none. */
  get wifeId(): number {
    return this._wifeId;
  }

  getIsWife(id: number): boolean {
    return this._wifeId > 0 && id === this._wifeId;
  }

  getIsConfidant(id: number): boolean {
    return this._confidantsMap.has(id);
  }

  getWifeData(): ConfidantData | undefined {
    return this._wifeId > 0 ? this._npcInfoMap.get(this._wifeId) : undefined;
  }

  /** Whether a confidant comes from the bronze pavilion. */
  get hasTongQueConfidant(): boolean {
    const ids = StaticData.instance.womenJson.getTongQueIds();
    return ids.some((id) => this.getIsWife(id) || this.getIsConfidant(id));
  }

  /** Record of a lady of the bronze pavilion, also before the first meeting. */
  getTongQueData(id: number): ConfidantData {
    return this._npcInfoMap.get(id) ?? this.newConfidantData(id) ?? new ConfidantData();
  }

  /** New record of a person in the tables; null for an unknown id. */
  newConfidantData(id: number): ConfidantData | null {
    const row = StaticData.instance.womenJson.getItemById(id);
    return row && new ConfidantData(row);
  }

  /** Seconds until a locked lady is unlocked; 0 if unlocked, below 0 for a lock without end. */
  getExpireTime(id: number): number {
    return this._npcInfoMap.get(id)?.expireTime ?? 0;
  }

  setExpireTime(id: number, seconds: number): void {
    const record = this._npcInfoMap.get(id);
    if (record) {
      record.expireTime = seconds;
    }
  }

  /** Sets the relation to the player on a record. */
  protected _relate(record: ConfidantData): void {
    if (this.getIsWife(record.id)) {
      record.relateType = WIFE;
    } else {
      record.relateType = this.getIsConfidant(record.id) ? CONFIDANT : NPC;
    }
  }

  // Friendship

  /** Ranks from stranger to wife, ascending. */
  get dearJsonArr(): readonly DearRankRow[] {
    if (this._dearJsonArr.length === 0) {
      const ranks = Object.values(StaticData.instance.types.getTypesByKey('ConfidantType'));
      this._dearJsonArr = ranks.sort((one, other) => one.rank - other.rank);
    }
    return this._dearJsonArr;
  }

  /** Index of a lady's rank, or of the next one. */
  getRankVal(record: ConfidantData, isNext = false): number {
    const last = this.dearJsonArr.length - 1;
    const reached = this.dearJsonArr.findLastIndex(({ rank }) => rank <= record.dearLv);
    const index = Math.max(reached, 0);
    if (isNext) {
      return Math.min(index + 1, last);
    }
    const isTaken = this._wifeId > 0 && !this.getIsWife(record.id);
    return index === last && isTaken ? DEAREST_FRIEND : index;
  }

  getDearTypeName(record: ConfidantData, isNext = false): string {
    return this.dearJsonArr[this.getRankVal(record, isNext)]?.name ?? '';
  }

  // Bonuses

  /** Calculates the bonus of all confidants, and announces a change. */
  getForceValue(): void {
    let sum = 0;
    for (const record of this._npcInfoMap.values()) {
      const isOfBattle = record.attrType < EFFECT_TYPE.MILITARY_STRENGTH;
      if (isOfBattle && record.relateType === CONFIDANT) {
        sum += forceOf(record);
      }
    }
    const hasChanged = this._forceValue > 0 && this._forceValue !== sum;
    this._forceValue = sum;
    this._report({ confidantVal: sum }, hasChanged);
  }

  /** Calculates the bonus of the wife. */
  getWifeForceRate(): void {
    const wife = this.getWifeData();
    if (!wife) {
      return;
    }
    const effect = StaticData.instance.wifeEffectJson.getEffectVal(wife.dearLv, wife.iconType);
    const rate = rateOfWife(effect, Account.get().role.level);
    const hasChanged = this._forceRate > 0 && this._forceRate !== rate;
    this._forceRate = rate;
    this._report({ wifeRate: rate }, hasChanged);
  }

  protected _report(
    share: { confidantVal: number } | { wifeRate: number },
    hasChanged: boolean,
  ): void {
    const { role } = Account.get();
    if (role.general.fightForceAttrs) {
      Object.assign(role.general.fightForceAttrs, share);
    }
    if (hasChanged) {
      role.requestChangeFightForce(Formula.computeTotalPower());
    }
  }
}
