import { Node, ref, tween } from '@/engine';
import { GeneralFigure } from '@/modules/general/com/GeneralFigure';

const SHADOW = { color: 0x1c2a30, opacity: 120 };
const LIT = { color: 0xffffff, opacity: 255 };

/** A place in the portrait of the team: somebody, or the shadow of whoever may come. */
export class TeamFigure extends GeneralFigure {
  private _painted = ref(Node, 'figure');
  private _isOpen: boolean | null = null;

  /** @param head of the one who stands there */
  showMember(head: string, isOpen: boolean): void {
    this.show(head);
    if (isOpen === this._isOpen) {
      return;
    }
    this._isOpen = isOpen;
    const { color, opacity } = isOpen ? SHADOW : LIT;
    this._painted.color = color;
    // A new member steps out of the shadow.
    tween(this.node).to(0.25, { opacity }).start();
  }
}
