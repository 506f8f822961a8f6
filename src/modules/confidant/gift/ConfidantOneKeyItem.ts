/*
 * Shows the name of one choice and passes a tap on with the choice and its index. initData must
 * run before onLoad, which reads the name just once; a row that has no data ignores taps.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, ref } from '@/engine';

/** Choice in a drop-down list. */
export interface Choice {
  readonly name: string;
}

/** Row of a drop-down list. */
export class ConfidantOneKeyItem extends UIItem {
  private _listName = ref(Label, 'listName');

  private _data: Choice | null = null;
  private _index = -1;
  private _onChoice: (index: number, data: Choice) => void = () => {};

  initData(data: Choice, index: number, onChoice: (index: number, data: Choice) => void): void {
    this._data = data;
    this._index = index;
    this._onChoice = onChoice;
  }

  override onLoad(): void {
    super.onLoad();
    this._listName.text = this._data?.name ?? '';
    this.node.on('click', () => {
      if (this._data) {
        this._onChoice(this._index, this._data);
      }
    });
  }
}
