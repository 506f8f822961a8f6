import { UIItem } from '@/core/common/UIItem';
import { loadFor } from '@/core/manager/loadFor';
import { Prefab, tween } from '@/engine';
import { Demon } from './Demon';

/** Stands for a demon whom the table lacks. */
const USUAL = 1;

const prefabOf = (ident: number) => `prefabs/modules/world_boss/demon_${ident}`;

/** Holds the demon of the day, with all his wounds. */
export class DemonFigure extends UIItem {
  /** Shows his face in the middle. */
  _isPortrait = false;

  demon: Demon | null = null;

  private _ident = 0;
  private _wounds = 0;
  private _drop: (() => void) | null = null;

  /** Replaces the shown demon. */
  show(ident = USUAL): void {
    if (ident === this._ident) {
      return;
    }
    this._ident = ident;
    this._drop?.();
    this._drop = loadFor(this, prefabOf(ident), Prefab, (prefab) => {
      this.node.destroyChildren();
      const node = prefab.instantiate();
      this.node.addChild(node);
      this.demon = node.getComponent(Demon);
      this.demon?.bear(this._wounds);
      if (this._isPortrait && this.demon) {
        node.y = -this.demon._face;
      }
      node.opacity = 0;
      tween(node).to(0.4, { opacity: 255 }).start();
    });
  }

  /** Shows earlier wounds without an animation. */
  bear(wounds: number): void {
    this._wounds = wounds;
    this.demon?.bear(wounds);
  }

  /** Adds wounds one after another, up to a number. */
  suffer(wounds: number): void {
    this._wounds = wounds;
    this.demon?.suffer(wounds);
  }
}
