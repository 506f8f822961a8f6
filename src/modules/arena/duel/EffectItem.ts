import { MultipleEffect } from '@/core/common/MultipleEffect';
import { UIItem } from '@/core/common/UIItem';
import type { ActionEnum } from '@/core/enum/ActionEnum';
import { ref } from '@/engine';

/** Node that plays the actions of an effect. */
export abstract class EffectItem extends UIItem {
  protected _effect = ref(MultipleEffect, '');

  /** A factor on the pace. */
  set speed(speed: number) {
    this._effect.speed = speed;
  }

  /** Action of the idle node. */
  set defaultAction(action: ActionEnum) {
    this._effect.defaultAction = action;
  }

  stop(action: ActionEnum, callback: (() => void) | null = null): void {
    this._effect.stop(action, callback);
  }
}
