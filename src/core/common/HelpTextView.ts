import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Node, optionalRef, ScrollView } from '@/engine';
import { showInView } from './showInView';
import { View } from './View';

/** Margin round the visible area in which rows are drawn. */
const MARGIN = { right: 150, top: 120, bottom: 30 };

/**
 * A window with a long text, such as rules. In the prefab of another window, whose own screen is opened in its place,
 * it does no more than set the texts.
 */
export class HelpTextView extends View {
  private _svNode = optionalRef(ScrollView, 'panel/svg_content');
  private _btnPreview = optionalRef(Node, 'panel/btn_preview');
  private _btnClose = optionalRef(Node, 'panel/btn_close');

  override init(): void {
    this._btnPreview?.on('click', this._onPreview, this);
    this._btnClose?.on('click', this.disposeSelf, this);
    this._svNode?.node.on('scrolling', this._onScrollingDrawCallOpt, this);
    // The texts get their heights only on the screen.
    this.scheduleOnce(() => this._onScrollingDrawCallOpt());
  }

  private _onPreview(): void {
    UIManager.instance.open(ViewModule.NEW_WORLD_HELP_PREVIEW_VIEW);
  }

  private _onScrollingDrawCallOpt(): void {
    if (this._svNode) {
      showInView(this._svNode, MARGIN);
    }
  }
}
