import { addFrame, type CommonFirstUIItem } from '@/core/common/CommonFirstUIItem';
import { UIView } from '@/core/common/UIView';
import { Node, prefabRef, ref } from '@/engine';

/** A window that shows battle flags, in the common frame with a close button of its own. */
export abstract class DropView extends UIView {
  _commonFirstUI = prefabRef();

  private _bg = ref(Node, 'bg');
  private _frame!: CommonFirstUIItem;

  override onLoad(): void {
    super.onLoad();
    this._frame = addFrame(this._bg, this._commonFirstUI);
    this._frame.hideClose();
  }

  protected set title(text: string) {
    this._frame.title = text;
  }

  onClose(): void {
    this.disposeSelf();
  }
}
