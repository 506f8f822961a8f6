import { MultipleEffect } from '@/core/common/MultipleEffect';
import { UIItem } from '@/core/common/UIItem';
import { ActionEnum } from '@/core/enum/ActionEnum';
import { BattleSideEnum } from '@/core/enum/BattleEnum';
import { stopTweens, tween, WrapMode } from '@/engine';
import { playback } from './playback';

/** The clothes of the left side, where a soldier has them; the right side wears the usual ones. */
const LEFT_LOOK = 'left';
/** Seconds for which a dead soldier stays visible. */
const LIES = 0.35;
const FADES = 0.3;
const FADING = 'fading';

/** Soldier on a battlefield, drawn by the `MultipleEffect` on his node. */
export class Soldier extends UIItem {
  private _filePath = '';
  /** Effect that draws him; null before `start`. */
  private _multipleEffect: MultipleEffect | null = null;
  private _isFalling = false;

  override start(): void {
    this._multipleEffect = this.getComponent(MultipleEffect);
    if (this._multipleEffect) {
      this._multipleEffect.speed = playback.SOLDIER_SPEED;
      this._multipleEffect.defaultAction = ActionEnum.IDLE;
      this.load(this._filePath);
    }
  }

  override onDestroy(): void {
    this._multipleEffect = null;
  }

  /** Dresses him; before he has started, the clothes wait for him. */
  setFilePath(path: string): void {
    this._filePath = path;
    this.load(path);
  }

  /** Dresses him anew, unless he wears these clothes already. */
  resetFilePath(path: string): void {
    if (path === '' || path !== this._filePath) {
      this.setFilePath(path);
    }
  }

  load(path: string): void {
    if (path) {
      this._multipleEffect?.load(path, () => this.play(ActionEnum.IDLE));
    }
  }

  /** The continuation runs at the end of an action; standing and walking have none. */
  play(action: ActionEnum, continuation: (() => void) | null = null): void {
    if (action !== ActionEnum.NONE && this._multipleEffect) {
      this._multipleEffect.speed = playback.SOLDIER_SPEED;
      this._multipleEffect.act(action, continuation);
    }
  }

  /** The pictures look to the left, as the right side does. */
  setSide(side: BattleSideEnum): void {
    const isLeft = side === BattleSideEnum.LEFT;
    this.node.scaleX = isLeft ? -1 : 1;
    const effect = this.getComponent(MultipleEffect);
    if (effect) {
      effect.look = isLeft ? LEFT_LOOK : '';
    }
  }

  /** Falls to the ground, lies there for a moment, and is gone. */
  fall(): void {
    if (!this.node.active || this._isFalling) {
      return;
    }
    if (!this._multipleEffect) {
      this.node.active = false;
      return;
    }
    this._isFalling = true;
    this.play(ActionEnum.DEAD, () => this._fade());
  }

  /** Stands in his rank, also when he has just fallen. */
  stand(): void {
    if (this._isFalling || !this.node.active) {
      this._isFalling = false;
      stopTweens(this.node, FADING);
      this.node.opacity = 255;
      this.node.active = true;
      this.play(ActionEnum.IDLE);
    }
  }

  private _fade(): void {
    this._multipleEffect?.play(ActionEnum.DIE1_IDLE, WrapMode.Loop);
    tween(this.node)
      .tag(FADING)
      .delay(LIES / playback.SOLDIER_SPEED)
      .to(FADES / playback.SOLDIER_SPEED, { opacity: 0 })
      .call(() => {
        this._isFalling = false;
        this.node.active = false;
      })
      .start();
  }
}
