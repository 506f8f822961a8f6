import { EQUIPMENT_BIND_TYPE, LOCK_TYPE } from '@/core/enum/ItemEnum';
import type { BattleFlagEffect } from '@/network/protocol/ProtocolEquipment';
import { UNLOCK_SECONDS } from '@/rules/items';
import { endOf, secondsUntil } from '../time';

/** Attribute from refining: its index in the table, and its grade. */
export interface RefinedAttribute {
  id: number;
  type: number;
}

const nothing = (): RefinedAttribute => ({ id: 0, type: 0 });

/** Item in a player's bag or worn by a general. */
export class Item {
  level = 1;
  /** Id of the general who wears it; 0 for none. */
  generalId = 0;
  /** End of its life in milliseconds since 1970; 0 for a permanent item. */
  expiresAt = 0;
  isNew = false;
  /** Percentages of critical hits, counterattacks and reduced damage. */
  readonly rates = { crit: 0, beatBack: 0, decInjure: 0 };
  /** Stamps for attack, defence and soldiers. */
  readonly stamps: [number, number, number] = [0, 0, 0];
  readonly refined: [RefinedAttribute, RefinedAttribute] = [nothing(), nothing()];
  /** Attribute that refining offers as a replacement. */
  offered = nothing();
  /** Number of the locked attribute, 1 or 2; 0 for none. */
  lockedAttribute = 0;
  flagEffects: BattleFlagEffect[] = [];

  private _bind = EQUIPMENT_BIND_TYPE.NONE;
  private _opensAt = 0;

  constructor(
    readonly id: number,
    /** Row of the equipment table, which casting changes. */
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

  /** A `LOCK_TYPE`, or the seconds until the item is unlocked. */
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

  /** Starts unlocking; a second call cancels it. */
  unlock(): void {
    this._opensAt = this._opensAt ? 0 : endOf(UNLOCK_SECONDS[this._bind]);
  }
}
