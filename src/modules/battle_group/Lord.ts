import { bestGenerals } from '@/modules/battle/bestGenerals';
import type { GeneralRow } from '@/static_data/GeneralJson';
import type { BattleSide } from '@/utils/BattleReport';

/** A member of a team: what he leads into the battle, what he has left of it, and what he is doing. */
export class Lord {
  state: 'waits' | 'fights' | 'beaten' = 'waits';
  /** Present number of soldiers; unknown for a lord who never fights. */
  men = 0;
  /** The enemy's men who have fallen in all his battles. */
  beaten = 0;

  private _first: BattleSide | null = null;
  private _last: BattleSide | null = null;
  private _isBeaten = false;

  constructor(
    readonly name: string,
    /** Whether he is the player himself. */
    readonly isOwn: boolean,
  ) {}

  /** Takes in one of his battles, the earliest first. */
  tell(side: BattleSide, foe: BattleSide, isBeaten: boolean): void {
    this._first ??= side;
    this._last = side;
    this.beaten += foe.getBattleLosses();
    this._isBeaten = isBeaten;
  }

  /** General who represents him in his team. */
  get general(): GeneralRow | undefined {
    return this._first ? bestGenerals(this._first)[0] : undefined;
  }

  /** The share of his full strength that he has left. */
  get share(): number {
    const most = this._first?.units.reduce((sum, { maxSoldierNum }) => sum + maxSoldierNum, 0) ?? 0;
    return most > 0 ? this.men / most : 1;
  }

  /** Restores his state before the battle. */
  begin(): void {
    this.state = 'waits';
    this.men = this._first?.soldiers ?? 0;
  }

  /** Sets his state after the battle. */
  end(): void {
    if (this._isBeaten) {
      this.fall();
    } else {
      this.state = 'waits';
      this.men = this._last?.soldiersLeft ?? 0;
    }
  }

  fall(): void {
    this.state = 'beaten';
    this.men = 0;
  }
}
