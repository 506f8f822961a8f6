/*
 * Keeps one notice with its tab, so that the view can read it back when the tab is chosen.
 */
import { UIView } from '@/core/common/UIView';
import { Label, Node, ref } from '@/engine';
import type { Notice } from '@/login/channels/ChannelTypes';

/** The tab of one notice. */
export class NoticeTabItemView extends UIView {
  private _spChoose = ref(Node);
  private _spUnChoose = ref(Node);

  private _noticeData: Notice | null = null;

  get noticeData(): Notice | null {
    return this._noticeData;
  }

  override init(notice: Notice): void {
    this._noticeData = notice;
    const { intro, title = '' } = notice;
    // Every label below the tab gets the same text, for both its states. Without an intro the
    // title is used, stripped of markup: `<b>News</b>` becomes `News`.
    for (const label of this.node.getComponentsInChildren(Label)) {
      label.text = intro || title.replace(/<[^<>]*>/g, '');
    }
  }

  choose(isChosen: boolean): void {
    this._spChoose.active = isChosen;
    this._spUnChoose.active = !isChosen;
  }
}
