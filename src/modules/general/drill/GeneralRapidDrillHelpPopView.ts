/*
 * Shows a help window whose cancel button closes it; there is nothing else to tap here.
 */
import { UIView } from '@/core/common/UIView';
import { Node, ref } from '@/engine';

/** Explains the drill field. */
export class GeneralRapidDrillHelpPopView extends UIView {
  private _btnCancel = ref(Node, 'container/btnCancel');

  override start(): void {
    super.start();
    this._btnCancel.on('touch-end', this.disposeSelf, this);
  }
}
