/*
 * Plays the list of finished chores into the scroll view one by one. init or loadExecutableInfo
 * sets the list, _showNext picks the entry at _next, and _add creates its row and calls _showNext
 * again until the list is used up. _isBusy allows one pending entry, so a call from outside in the
 * meantime starts no second chain.
 */
import type { AssistantFinishData } from '@/cache/assistant/AssistantFinishData';
import { EventCenter } from '@/cache/EventCenter';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { addCopy, Layout, Node, prefabRef, ref, ScrollView } from '@/engine';
import { AssistantAutoFinishItem } from './AssistantAutoFinishItem';

/** Seconds from one entry to the next, and those that the scroll takes to bring it into view. */
const GAP = 0.2;

/** Log of the assistant's work, which grows while she is at it. */
export class AssistantAutoFinishUI extends UIView {
  _entryPrefab = prefabRef();

  private _scroll = ref(ScrollView, 'scrollItems');
  private _empty = ref(Node, 'empty');

  private _list: readonly AssistantFinishData[] | null = null;
  private _next = 0;
  private _isBusy = false;

  override init(list: readonly AssistantFinishData[] | null): void {
    this._next = 0;
    this._list = list;
  }

  override start(): void {
    super.start();
    this._showNext();
  }

  loadExecutableInfo(list: readonly AssistantFinishData[]): void {
    // _next is kept, so a longer list continues after the rows already shown.
    this._list = list;
    this._showNext();
  }

  onOk(): void {
    EventCenter.instance.emit(EventEnum.ASSISTANT_LOAD_LIMIT);
    this.disposeSelf();
  }

  private _showNext(): void {
    this._empty.active = !this._list?.length;
    const entry = this._list?.[this._next];
    if (this._isBusy || !entry) {
      return;
    }
    this._isBusy = true;
    if (this._next === 0) {
      this._add(entry);
    } else {
      this.scheduleOnce(() => this._add(entry), GAP);
    }
  }

  private _add(entry: AssistantFinishData): void {
    const { content } = this._scroll;
    addCopy(content, this._entryPrefab, AssistantAutoFinishItem).initData(entry);
    // The layout is updated first, so that the scroll reaches down to the new row.
    content?.getComponent(Layout)?.updateLayout();
    this._scroll.scrollToBottom(GAP);
    // Index and flag must change before _showNext, which would otherwise return at once and end
    // the chain.
    this._next++;
    this._isBusy = false;
    this._showNext();
  }
}
