import { EQUIPMENT_BIND_TYPE, LOCK_TYPE } from '@/core/enum/ItemEnum';
import type { BattleFlagEffect } from '@/network/protocol/ProtocolEquipment';
import { UNLOCK_SECONDS } from '@/rules/items';
import { endOf, secondsUntil } from '../time';

/** What refining gives an item: an effect by its place in the table, and its grade. */
export interface RefinedAttribute {
  id: number;
  type: number;
}

const nothing = (): RefinedAttribute => ({ id: 0, type: 0 });

/** An item in a player's bag, or worn by a general. */
export class Item {
  level = 1;
  /** Who wears it; 0 for nobody. */
  generalId = 0;
  /** When it is gone, in milliseconds since 1970; 0 for what stays. */
  expiresAt = 0;
  isNew = false;
  /** Percents of critical hits, of hitting back and of less injury. */
  readonly rates = { crit: 0, beatBack: 0, decInjure: 0 };
  /** For attack, defence and soldiers. */
  readonly stamps: [number, number, number] = [0, 0, 0];
  readonly refined: [RefinedAttribute, RefinedAttribute] = [nothing(), nothing()];
  /** What refining offers in place of one of them. */
  offered = nothing();
  /** The one that refining leaves alone, 1 or 2; 0 for none. */
  lockedAttribute = 0;
  flagEffects: BattleFlagEffect[] = [];

  private _bind = EQUIPMENT_BIND_TYPE.NONE;
  private _opensAt = 0;

  constructor(
    readonly id: number,
    /** A row of the equipment table; casting makes it another one. */
    public kind: number,
    public count = 1,
  ) {}

  get isTemporary(): boolean {
    return this.expiresAt > 0;
  }

  get secondsLeft(): number {
    return secondsUntil(this.expiresAt);
  }

  get bind(): EQUIPMENT_BIND_TYPE {
    return this.lockTime === LOCK_TYPE.UNLOCK ? EQUIPMENT_BIND_TYPE.NONE : this._bind;
  }

  /** A `LOCK_TYPE`, or the seconds until the lock opens. */
  get lockTime(): number {
    if (this._bind === EQUIPMENT_BIND_TYPE.NONE) return LOCK_TYPE.UNLOCK;
    return this._opensAt ? secondsUntil(this._opensAt) : LOCK_TYPE.LOCKED;
  }

  get isLocked(): boolean {
    return this.lockTime !== LOCK_TYPE.UNLOCK;
  }

  lock(bind: EQUIPMENT_BIND_TYPE): void {
    this._bind = bind;
    this._opensAt = 0;
  }

  /** Opens the lock after its time; asked once more, it stays locked. */
  unlock(): void {
    this._opensAt = this._opensAt ? 0 : endOf(UNLOCK_SECONDS[this._bind]);
  }
}
