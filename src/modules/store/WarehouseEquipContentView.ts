import { UIView } from '@/core/common/UIView';
import { RichText, ref } from '@/engine';

/** Uses of the selected item, in several lines. */
export class WarehouseEquipContentView extends UIView {
  private _rtContent = ref(RichText, 'desc');

  set content(content: string) {
    this._rtContent.text = content;
    this.node.height = this._rtContent.node.height + PADDING;
  }
}

const PADDING = 16;
