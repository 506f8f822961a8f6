import { ActionEnum } from '@/core/enum/ActionEnum';
import { Animator } from '@/engine';
import { MultipleEffect } from './MultipleEffect';
import { UIItem } from './UIItem';

/** An animated figure that its owner dresses, paces and lets act. */
export class BaseUnit extends UIItem {
  protected _multipleEffect!: MultipleEffect;

  override onAttach(): void {
    this.node.addComponent(Animator);
    this._multipleEffect = this.node.addComponent(MultipleEffect);
  }

  /** @param sample frames per second */
  setSample(sample: number): void {
    this._multipleEffect.sample = sample;
  }

  /** @param speed a factor on the pace */
  setSpeed(speed: number): void {
    this._multipleEffect.speed = speed;
  }

  /** Sets the action of an idle unit. */
  setDefaultAction(action: ActionEnum): void {
    this._multipleEffect.defaultAction = action;
  }

  load(path: string): void {
    this._multipleEffect.load(path, () => this.play(ActionEnum.IDLE));
  }

  /** The continuation runs at the end of an action; standing and walking have none. */
  play(action: ActionEnum, continuation: (() => void) | null = null): void {
    this._multipleEffect.act(action, continuation);
  }

  setFilp(flipX = false, flipY = false): void {
    this.node.scaleX = flipX ? -1 : 1;
    this.node.scaleY = flipY ? -1 : 1;
  }
}
