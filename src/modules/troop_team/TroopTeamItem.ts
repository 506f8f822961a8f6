import { UIItem } from '@/core/common/UIItem';
import { Label, ref } from '@/engine';

/** A choice that a tap moves on, from the last one back to the first. */
export class TroopTeamItem extends UIItem {
  private _stateLabel = ref(Label, 'state_label');

  private _keys: readonly number[] = [];
  private _texts: readonly string[] = [];
  private _index = 0;

  setData(keys: readonly number[], texts: readonly string[]): void {
    this._keys = keys;
    this._texts = texts;
    this._choose(0);
  }

  /** 0 where there is nothing to choose. */
  getCurKey(): number {
    return this._keys[this._index] ?? 0;
  }

  _onNext(): void {
    this._choose((this._index + 1) % Math.max(1, this._keys.length));
  }

  private _choose(index: number): void {
    this._index = index;
    this._stateLabel.text = this._texts[index] ?? '';
  }
}
