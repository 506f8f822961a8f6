/*
 * Fills the window with the text of the rules and stretches it to the real screen size when it
 * loads; closing hides it under the view id that the panel opens.
 */
import { UIView } from '@/core/common/UIView';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, ref } from '@/engine';
import { getText } from '@/utils/getText';

/** Rules of the fights against the rebels. */
export class SuppressRebelDescUI extends UIView {
  private _descLb = ref(Label);

  override onLoad(): void {
    super.onLoad();
    this.node.setSize(UIManager.instance.realWidth, UIManager.instance.realHeight);
    this._descLb.text = getText('dialog.newEveryStep.text8');
  }

  onClose(): void {
    UIManager.instance.hide(ViewModule.SUPPRESS_REBEL_DESC_VIEW);
  }
}
