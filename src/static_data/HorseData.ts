import { HORSE_CONDITION_TYPE } from '@/core/enum/ConfidantEnum';
import { attributesAt, EXTRA_TYPES, GENERAL_TYPES, RATE_TYPES, starsOf } from '@/rules/stable';
import { sum } from '@/utils/sum';
import { handedIn } from './handedIn';
import { toInt } from './toInt';

export interface HorseRow {
  ident: number;
  name: string;
  icon: string;
  /** The horse of the next level in the same bloodline, 0 for the last. */
  nextID: number;
  qualityType: number;
  level: number;
  star: number;
  starExp: number;
  blood: number;
  lock: number;
  unlockDesc: string;
  Attrs?: Partial<HorseAttrData>[];
  ExtendAttr?: { Effect: Partial<HorseEffectData>[] }[];
  UnlockCondition?: { Condition: Partial<HorseConditionData>[] }[];
}

/** The attributes of a horse without stars (`base…`), and what every star adds (`addRate…`). */
export class HorseAttrData {
  baseLeaderAtk = 0;
  addRateLeaderAtk = 0;
  baseLeaderDef = 0;
  addRateLeaderDef = 0;
  baseIntellectAtk = 0;
  addRateIntellectAtk = 0;
  baseIntellectDef = 0;
  addRateIntellectDef = 0;
  baseStrengthAtk = 0;
  addRateStrengthAtk = 0;
  baseStrengthDef = 0;
  addRateStrengthDef = 0;
}

/** Additional effect; percentages are stored as fractions. */
export class HorseEffectData {
  effectType = 0;
  value = 0;
}

/** Condition for unlocking a horse. */
export class HorseConditionData {
  contentId = 0;
  /** A `HORSE_CONDITION_TYPE`. */
  type = 0;
  value = 0;
}

/** Horse with its table values and the player's progress. */
export class HorseData {
  ident = 0;
  name = '';
  icon = '';
  nextId = 0;
  qualityType = 0;
  /** The step within the bloodline. */
  level = 0;
  /** The stars that the horse can reach, and the experience that each takes. */
  star = 0;
  starExp = 0;
  blood = 0;
  /** Whether it is shown while still locked; above 0 for yes. */
  lock = 0;
  unlockDesc = '';
  horseAttr = new HorseAttrData();
  extendAttr: HorseEffectData[] = [];
  /** Effect type to value; of two effects of one type the later counts. */
  attrMap = new Map<number, number>();
  unlockCondition: HorseConditionData[] = [];

  exp = 0;
  isTrain = false;
  isGot = false;

  parse(row: HorseRow): void {
    this.ident = toInt(row.ident);
    this.name = row.name;
    this.icon = row.icon;
    this.nextId = toInt(row.nextID);
    this.qualityType = toInt(row.qualityType);
    this.level = toInt(row.level);
    this.star = toInt(row.star);
    this.starExp = toInt(row.starExp);
    this.blood = toInt(row.blood);
    this.lock = toInt(row.lock);
    this.unlockDesc = row.unlockDesc?.replaceAll('\r', '\n') ?? '';
    this.horseAttr = { ...new HorseAttrData(), ...row.Attrs?.[0] };
    this.extendAttr = (row.ExtendAttr?.[0].Effect ?? []).map((effect) => ({
      ...new HorseEffectData(),
      ...effect,
    }));
    this.attrMap = new Map(this.extendAttr.map((effect) => [effect.effectType, effect.value]));
    this.unlockCondition = (row.UnlockCondition?.[0].Condition ?? []).map((condition) => ({
      ...new HorseConditionData(),
      ...condition,
    }));
  }

  get starLv(): number {
    return starsOf(this.exp, this);
  }

  get isMaxStar(): boolean {
    return this.starLv >= this.star;
  }

  /** The experience still needed for the last star; 0 or less once it is reached. */
  get expLeft(): number {
    return this.starExp * this.star - this.exp;
  }

  get hasNext(): boolean {
    return this.nextId > 0;
  }

  get horseEqAttr(): number {
    return sum(this.getAttrListByStar(this.starLv));
  }

  get horseExAttr(): number {
    return sum(this.getExAttrMap().values());
  }

  get horseGeneralRateAttr(): number {
    return sum(this.getGeneralRateAttrMap().values());
  }

  get horseGeneralAttr(): number {
    return sum(this.getGeneralAttrMap().values());
  }

  /** Leader attack and defence, then those of intellect and of strength. */
  getAttrListByStar(stars: number): number[] {
    return attributesAt(this.horseAttr, Math.min(stars, this.star));
  }

  /** Always all three general attributes. */
  getGeneralAttrMap(): Map<number, number> {
    return new Map(GENERAL_TYPES.map((type) => [type, this.attrMap.get(type) ?? 0]));
  }

  getExAttrMap(): Map<number, number> {
    return this._pickAttrs(EXTRA_TYPES);
  }

  getGeneralRateAttrMap(): Map<number, number> {
    return this._pickAttrs(RATE_TYPES);
  }

  isShowLock(): boolean {
    return !this.isGot && this.lock > 0;
  }

  /** Whether the player meets every condition. The server has the last word. */
  checkCanUnlock(): boolean {
    return this.unlockCondition.every(({ type, contentId, value }) => {
      switch (type) {
        case HORSE_CONDITION_TYPE.CASTLE_LEVEL:
          return contentId !== 0 || handedIn.player().level >= value;
        case HORSE_CONDITION_TYPE.HORSE_STAR:
          return hasReachedStars(contentId, value);
        default:
          return true;
      }
    });
  }

  private _pickAttrs(types: readonly number[]): Map<number, number> {
    const picked = new Map<number, number>();
    for (const type of types) {
      const value = this.attrMap.get(type);
      if (value !== undefined) {
        picked.set(type, value);
      }
    }
    return picked;
  }
}

/** A horse that the player has raised beyond a level had its stars; one without a row asks nothing. */
function hasReachedStars(horseId: number, stars: number): boolean {
  const { stable } = handedIn.player();
  const owned = stable.getHorseById(horseId);
  if (owned?.isGot) {
    return owned.starLv >= stars;
  }
  const wanted = stable.getHorseJsonById(horseId);
  if (!wanted) {
    return true;
  }
  const ofSameBlood = stable.getHorseByBloodId(wanted.blood);
  return !!ofSameBlood && ofSameBlood.level > wanted.level;
}
