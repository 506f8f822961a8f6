import { UIItem } from '@/core/common/UIItem';
import { ease, Label, ProgressBar, ref, Sprite } from '@/engine';
import { picturePath } from '@/static_data/picturePath';
import { showAsyncImage } from '@/utils/asyncPictures';
import type { BattleSide } from '@/utils/BattleReport';
import { bestGenerals } from './bestGenerals';

/** Seconds for which the numbers count. */
const COUNTING = 0.6;

/** Losses of a side in a battle. */
export class SideLossView extends UIItem {
  private _head = ref(Sprite, 'head/icon');
  private _name = ref(Label, 'name');
  private _loss = ref(Label, 'loss');
  private _bar = ref(ProgressBar, 'bar');

  private _losses = 0;
  /** The share of the soldiers that is left. */
  private _left = 0;
  private _passed = COUNTING;

  /** Fills the view. The losses are shown by `count`. */
  override init(side: BattleSide): void {
    this._losses = side.getBattleLosses();
    this._left = side.soldiers > 0 ? 1 - this._losses / side.soldiers : 0;
    this._name.text = side.name;
    const [leader] = bestGenerals(side);
    showAsyncImage(this._head, picturePath(leader?.icon));
    this._show(0);
  }

  /** Animates the number of losses after some seconds. */
  count(delay: number): void {
    this._passed = -delay;
  }

  finish(): void {
    this._passed = COUNTING;
    this._show(1);
  }

  override update(seconds: number): void {
    if (this._passed < COUNTING) {
      this._passed += seconds;
      this._show(ease.quintOut(Math.max(0, Math.min(1, this._passed / COUNTING))));
    }
  }

  private _show(share: number): void {
    this._loss.text = Math.round(this._losses * share);
    this._bar.progress = 1 - (1 - this._left) * share;
  }
}
