/*
 * Shows the name of one entry and reports a tap on it to the drop-down.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, ref } from '@/engine';
import type { AssistantListData } from './AssistantListData';

/** An entry in an open drop-down. */
export class AssistantListItem extends UIItem {
  private _name = ref(Label, 'listName');

  private _index = -1;
  private _callback: ((index: number) => void) | null = null;

  initData(entry: AssistantListData, index: number, callback: (index: number) => void): void {
    this._name.text = entry.name;
    this._index = index;
    this._callback = callback;
  }

  onChoose(): void {
    // The position is passed on, so entries with equal names stay distinct. Before initData a tap
    // does nothing.
    this._callback?.(this._index);
  }
}
