import { UIItem } from '@/core/common/UIItem';
import { Label, ref } from '@/engine';

/** Starting time of a battle, in a list of them. */
export class CorpBattleTimeItem extends UIItem {
  private _label = ref(Label, 'label');

  private _onTap: () => void = () => {};

  override init(time: string, onTap: () => void): void {
    this._label.text = time;
    this._onTap = onTap;
  }

  onTap(): void {
    this._onTap();
  }
}
