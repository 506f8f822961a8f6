import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import type { Player } from '../../practice/game/Player';

const KINDS = [Kind.COIN, Kind.FOOD, Kind.GOLD, Kind.MILITARY, Kind.ORDERS] as const;
/** Number of days whose costs count. */
const DAYS = 10;

/** Daily costs of a lord, which show goods that he cannot use. */
export class Costs {
  private readonly _days: Map<Kind, number>[] = [new Map()];

  constructor(private readonly _goods: Player['goods']) {}

  /** Notes the costs of an action. */
  watch(deed: () => void): void {
    const before = KINDS.map((kind) => this._goods.get(kind));
    deed();
    const [today] = this._days;
    for (const [i, kind] of KINDS.entries()) {
      const cost = Math.max(0, before[i] - this._goods.get(kind));
      today.set(kind, (today.get(kind) ?? 0) + cost);
    }
  }

  turnDay(): void {
    this._days.unshift(new Map());
    this._days.splice(DAYS);
  }

  /** Days for which each kind of goods would last at the costs of the last days. */
  get daysLeft(): ReadonlyMap<Kind, number> {
    const costOf = (kind: Kind) =>
      this._days.reduce((sum, day) => sum + (day.get(kind) ?? 0), 0) / this._days.length;
    return new Map(KINDS.map((kind) => [kind, this._goods.get(kind) / Math.max(1, costOf(kind))]));
  }
}
