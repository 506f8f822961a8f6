/*
 * Reads the cooldown in every frame, but touches the label and the cover only when the number has
 * changed.
 */
import { CDManager } from '@/cache/role/CDManager';
import { CountryWarCdEnum } from '@/core/enum/NewWorldEnum';
import { Component, Label, Node, ref } from '@/engine';

/** Countdown on a button until the player's troop can attack again. */
export class AttackRest extends Component {
  private _cover = ref(Node, 'cover');
  private _seconds = ref(Label, 'cover/seconds');

  /**
   * Starting at 0, the cover keeps its initial state until a cooldown runs.
   */
  private _left = 0;

  override update(): void {
    // A negative rest counts as 0, which hides the cover.
    const left = Math.max(0, CDManager.instance.getCDTime(CountryWarCdEnum.ATTACK_CD));
    if (left !== this._left) {
      this._left = left;
      this._seconds.text = left;
      this._cover.active = left > 0;
    }
  }
}
