import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import type { HorseInfo } from '@/network/protocol/ProtocolStable';
import { attributesAt, EXTRA_TYPES, RATE_TYPES, starsOf } from '@/rules/stable';
import type { HorseRow } from '@/static_data/HorseData';
import { sum } from '@/utils/sum';
import { secondsSince } from '../time';

const HOUR = 3600;

/** Horse in a lord's stable. */
export class Horse {
  private _exp: number;
  /**
   * Time up to which its training has been paid, in milliseconds since 1970; 0 while it is not
   * trained.
   */
  private _trainedUntil = 0;

  constructor(
    readonly row: HorseRow,
    stars = 0,
  ) {
    this._exp = stars * row.starExp;
  }

  get stars(): number {
    return starsOf(this._exp, this.row);
  }

  get isFull(): boolean {
    return this.stars === this.row.star;
  }

  /** Progress in its blood line. */
  get score(): number {
    return 10 * this.row.level + this.stars;
  }

  /** Amount of hay that it can still use. */
  get hunger(): number {
    return Math.ceil(this.row.star * this.row.starExp - this._exp);
  }

  get isTrained(): boolean {
    return this._trainedUntil > 0;
  }
  set isTrained(value: boolean) {
    this._trainedUntil = value ? Date.now() : 0;
  }

  get state(): HorseInfo {
    const isTrain = this.isTrained ? 1 : 0;
    return { ident: this.row.ident, exp: Math.floor(this._exp), isTrain };
  }

  /** Adds the experience of the training since the last call. */
  train(hourExp: number): void {
    if (this.isTrained) {
      const hours = secondsSince(this._trainedUntil) / HOUR;
      this._trainedUntil = Date.now();
      this.gain(hours * hourExp);
    }
  }

  /** Adds experience. A horse with all stars leaves its place. */
  gain(exp: number): void {
    this._exp = Math.min(this._exp + exp, this.row.star * this.row.starExp);
    if (this.isFull) this.isTrained = false;
  }
}

/** Bonuses of the horses for every general's fight power. */
export function sharesOf(horses: readonly Horse[]) {
  const effects = horses.flatMap(({ row }) => row.ExtendAttr?.[0].Effect ?? []);
  const totalOf = (...types: EFFECT_TYPE[]) =>
    sum(effects.map(({ effectType = 0, value = 0 }) => (types.includes(effectType) ? value : 0)));
  return {
    horseLeaderAttr: totalOf(EFFECT_TYPE.LEADER),
    horseAttackAttr: totalOf(EFFECT_TYPE.ATTACK),
    horseMentalityAttr: totalOf(EFFECT_TYPE.MENTAL),
    horseEqAttr: sum(horses.flatMap(({ row, stars }) => attributesAt(row.Attrs?.[0] ?? {}, stars))),
    horseExAttr: totalOf(...EXTRA_TYPES),
    horseRateAttr: totalOf(...RATE_TYPES),
  };
}
