import type { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';

/** Amounts of a player's goods by kind: one total, or a count for each item of the kind. */
export class Goods {
  private readonly _kinds = new Map<Kind, Map<number, number>>();

  private readonly _hearers = new Map<Kind, () => void>();

  get(kind: Kind, id = 0): number {
    return this._kinds.get(kind)?.get(id) ?? 0;
  }

  add(kind: Kind, count: number, id = 0): void {
    const things = this._kinds.get(kind) ?? new Map<number, number>();
    this._kinds.set(kind, things.set(id, (things.get(id) ?? 0) + count));
    this._hearers.get(kind)?.();
  }

  /** Adds a listener for changes of a kind. */
  onChange(kind: Kind, hear: () => void): void {
    this._hearers.set(kind, hear);
  }

  /** Items of a kind with their counts; a total is stored under 0. */
  thingsOf(kind: Kind): [id: number, count: number][] {
    return [...(this._kinds.get(kind) ?? [])];
  }

  get kinds(): Kind[] {
    return [...this._kinds.keys()];
  }
}
