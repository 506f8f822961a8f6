/*
 * Collects texts in a scrolling list that slides in and out sideways. Entries can be added while
 * the list is hidden, and opening it scrolls to the newest one at the bottom.
 */
import { UIItem } from '@/core/common/UIItem';
import { addCopy, ease, Node, prefabRef, ref, ScrollView, stopTweens, tween } from '@/engine';
import { BorrowArrowLogItem } from './BorrowArrowLogItem';

const SECONDS = 0.25;
/** Distance beyond the window's edge while it is hidden. */
const HIDDEN = 460;

/** The log of all voyages, which slides in from the window's edge. */
export class BorrowArrowLog extends UIItem {
  _logItem = prefabRef();

  private _logContent = ref(Node, 'log_content');
  private _logScroll = ref(ScrollView, 'log_content/scroll');
  private _empty = ref(Node, 'log_content/empty');

  private _place = 0;

  override onLoad(): void {
    super.onLoad();
    // The resting place has to be noted before the first slide, since both directions are
    // calculated from it.
    this._place = this._logContent.x;
    this._logContent.active = false;
  }

  add(text: string): void {
    addCopy(this._logScroll.content, this._logItem, BorrowArrowLogItem).init(text);
    this._empty.active = false;
  }

  open(): void {
    this._logContent.active = true;
    this._logContent.x = this._place + HIDDEN;
    this._slide(this._place);
    this._logScroll.scrollToBottom();
  }

  onLogIn(): void {
    this._slide(this._place + HIDDEN, () => {
      this._logContent.active = false;
    });
  }

  private _slide(x: number, onEnd = () => {}): void {
    // Stopping the old slide also drops its end callback, which could otherwise hide a log that
    // has just been opened again.
    stopTweens(this._logContent);
    tween(this._logContent).to(SECONDS, { x }, ease.sineOut).call(onEnd).start();
  }
}
