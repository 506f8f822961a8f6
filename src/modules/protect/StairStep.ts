import { VexaPath } from '@/config/VexaPath';
import { addEffect } from '@/core/common/addEffect';
import { pop } from '@/core/common/pop';
import type { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { Button, Component, Node, ref } from '@/engine';

const LIGHT = `${VexaPath.EFFECT_UI}QT237`;

/** A step of the stairs: its lotus is gold once it is reached, and there may be a gift on it. */
export class StairStep extends Component {
  private _lit = ref(Node, 'lit');
  private _gift = ref(Node, 'gift');
  private _button = ref(Button, '.');

  private _light: SingleEffectNode | null = null;

  show(isReached: boolean, hasGift: boolean): void {
    this._lit.active = isReached;
    this._gift.active = hasGift;
    this._button.enabled = hasGift;
    if (hasGift) {
      this._light ??= addEffect(this._lit, LIGHT, { y: 0, scale: 0.6 });
      this._light.play();
    } else if (this._light) {
      this._light.active = false;
    }
  }

  /** Its gift has been taken. */
  take(): void {
    if (this._gift.active) {
      pop(this._lit);
      this.show(true, false);
    }
  }
}
