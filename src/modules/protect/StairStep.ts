import { VexaPath } from '@/config/VexaPath';
import { glowWhile } from '@/core/common/glowWhile';
import { pop } from '@/core/common/pop';
import { Button, Component, Node, ref } from '@/engine';

const LIGHT = `${VexaPath.EFFECT_UI}QT237`;

/** A step of the stairs: its lotus is gold once it is reached, and there may be a gift on it. */
export class StairStep extends Component {
  private _lit = ref(Node, 'lit');
  private _gift = ref(Node, 'gift');
  private _button = ref(Button, '.');

  show(isReached: boolean, hasGift: boolean): void {
    this._lit.active = isReached;
    this._gift.active = hasGift;
    this._button.enabled = hasGift;
    glowWhile(hasGift, this._lit, LIGHT, { scale: 0.6 });
  }

  /** Stays stone until somebody steps on it. */
  wait(): void {
    this._lit.active = false;
  }

  bloom(): void {
    this._lit.active = true;
    pop(this._lit, '');
  }

  /** Marks the gift as taken. */
  take(): void {
    if (this._gift.active) {
      pop(this._lit);
      this.show(true, false);
    }
  }
}
