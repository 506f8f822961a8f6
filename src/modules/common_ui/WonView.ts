import { UIView } from '@/core/common/UIView';
import { type Prize, WonStage } from '@/core/common/WonStage';
import { ref } from '@/engine';

/** Shows what the player has won, if its feature has no screen of its own for it. */
export class WonView extends UIView {
  private _stage = ref(WonStage, 'won');

  override init(...prizes: Prize[]): void {
    this._stage.present(prizes, () => this.disposeSelf());
  }
}
