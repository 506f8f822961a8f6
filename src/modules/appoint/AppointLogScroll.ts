/*
 * Keeps a scrolling list of log lines that grows at the bottom and is held to a maximum length.
 */
import { UIItem } from '@/core/common/UIItem';
import { ColorConfig } from '@/core/config/ColorConfig';
import { addCopy, Node, prefabRef, ref, ScrollView } from '@/engine';
import { AppointLogItem } from './AppointLogItem';

/** The lines of a log, oldest first. The newest is in view, and the oldest make room for it. */
export class AppointLogScroll extends UIItem {
  _logItemPb = prefabRef();

  private _scroll = ref(ScrollView, 'lines');
  private _empty = ref(Node);

  /**
   * Counts the lines ever added and is not lowered on removal. From the 201st line on, each new
   * line therefore takes away exactly one old one.
   */
  private _nowLogNum = 0;
  private readonly _maxLogNum = 200;

  get scroll(): ScrollView {
    return this._scroll;
  }

  addLog(content: string, color: number = ColorConfig.WHITE, title = ''): void {
    const lines = this._scroll.content;
    if (this._nowLogNum >= this._maxLogNum) {
      lines?.children[0]?.destroy();
    }
    this._nowLogNum++;
    this._empty.active = false;
    addCopy(lines, this._logItemPb, AppointLogItem).refresh(content, color, title);
    this.soon(this._showNewest);
  }

  private _showNewest(): void {
    this._scroll.scrollToBottom();
  }
}
