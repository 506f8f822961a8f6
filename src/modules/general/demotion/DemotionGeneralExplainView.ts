/*
 * Fills the list with rule texts, copying one prefab per row and spreading the copies over several
 * frames.
 */
import { UIView } from '@/core/common/UIView';
import { instantiate, Node, prefabRef, RichText, ref } from '@/engine';
import { getText } from '@/utils/getText';

const MAX_ROW = 4;

/** The rules of demotion. */
export class DemotionGeneralExplainView extends UIView {
  _preExplainRow = prefabRef();

  private _rows = ref(Node, 'container/rows/view/content');

  override start(): void {
    super.start();
    // With MAX_ROW at 4, rows 0 to 3 read the texts demotion.token.text8_0 to
    // demotion.token.text8_3.
    for (let row = 0; row < MAX_ROW; row++) {
      // Long texts are drawn one a frame.
      this.inFrame(row, () => this._addRow(row));
    }
  }

  private _addRow(row: number): void {
    const node = instantiate(this._preExplainRow);
    const text = node.getComponent(RichText);
    if (text) {
      text.text = getText(`demotion.token.text8_${row}`);
    }
    this._rows.addChild(node);
  }
}
