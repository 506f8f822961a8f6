import { UIView } from '@/core/common/UIView';
import { Node, ref } from '@/engine';

/** Line from a fight to the next one; it is lit for the winner, in gold for the player himself. */
export class ChallengeArrowView extends UIView {
  /** Whether the player has gone it. */
  isOwn = false;

  private _up = ref(Node, 'up');
  private _own = ref(Node, 'own');

  set win(hasWon: boolean) {
    this._up.active = hasWon && !this.isOwn;
    this._own.active = hasWon && this.isOwn;
  }
}
