import { UIItem } from '@/core/common/UIItem';
import { Label, ref } from '@/engine';
import type { LevelFunctionRow } from '@/static_data/LevelFunctionObj';

/** Width by which the description exceeds the line. */
const OVERLAP = 7;

/** Function that opens at a level, with its description. */
export class OpenLevelTxtItem extends UIItem {
  private _name = ref(Label, 'item_name');
  private _desc = ref(Label, 'item_desc');

  set itemObj({ name, desc }: LevelFunctionRow) {
    this._name.text = `${name}:`;
    this._desc.text = desc;
  }

  /** Makes the line as high as its description has become. */
  updateHeight(): void {
    const { node } = this._desc;
    this.node.height = -node.y + node.height - OVERLAP;
  }
}
