import { CommonFirstUIItem } from '@/core/common/CommonFirstUIItem';
import { UIView } from '@/core/common/UIView';
import { instantiate, Node, prefabRef, ref } from '@/engine';

/** A window that shows battle flags, in the common frame with a close button of its own. */
export abstract class DropView extends UIView {
  _commonFirstUI = prefabRef();

  private _bg = ref(Node, 'bg');
  private _frame: CommonFirstUIItem | null = null;

  override onLoad(): void {
    super.onLoad();
    const node = instantiate(this._commonFirstUI);
    this._bg.addChild(node);
    this._frame = node.getComponent(CommonFirstUIItem);
    this._frame?.setSize(this._bg.width, this._bg.height);
    this._frame?.hideClose();
  }

  protected set title(text: string) {
    if (this._frame) {
      this._frame.title = text;
    }
  }

  onClose(): void {
    this.disposeSelf();
  }
}
