import type { ChildData } from '@/cache/child/ChildData';
import { Component, Node, ref } from '@/engine';
import { KidFigure } from '../KidFigure';
import { pupilLook } from './pupilLook';

/** Figure of the child on its post, who balances an object for each kind of drill. */
export class PurplePupil extends Component {
  private _kid = ref(KidFigure, 'kid');
  private _burden = ref(Node, 'books');

  show(child: ChildData, isOut: boolean): void {
    this._burden.active = !isOut;
    if (isOut) {
      this._kid.show(pupilLook(child), 'wish', 'laugh');
    } else {
      this._kid.show(pupilLook(child), 'balance', 'smile');
    }
  }
}
