import { Board } from '@/cache/account/Board';
import { HotUpdate } from '@/cache/hot_update/HotUpdate';
import type { CommonDialogView } from '@/core/common/CommonDialogView';
import { UIView } from '@/core/common/UIView';
import { writeText } from '@/core/common/writeText';
import { cloneNode, Node, ref } from '@/engine';

/** The notices that keep players out of the game. */
export class BoardView extends UIView {
  /** Copied for every notice. */
  private _notice = ref(Node, 'notice');
  private _list = ref(Node, 'body/view/content');

  override init(dialog: CommonDialogView): void {
    dialog.title = '公 告';
    dialog.confirmTitle = '重 试';
    for (const { title, content } of Board.instance.boards) {
      const notice = cloneNode(this._notice);
      notice.active = true;
      writeText(notice, 'title', title);
      writeText(notice, 'content', content);
      this._list.addChild(notice);
    }
  }
  /** Restarts the client, since the notices may be gone by now. */
  override onDestroy(): void {
    super.onDestroy();
    HotUpdate.restart();
  }
}
