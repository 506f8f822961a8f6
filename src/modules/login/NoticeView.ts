/*
 * Fetches the channel's notices, makes a tab for each and shows the text of the chosen one. The
 * tabs carry their own notice, so choosing one needs no index into the list.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { instantiate, Node, prefabRef, RichText, ref, ScrollView } from '@/engine';
import type { Notice } from '@/login/channels/ChannelTypes';
import { NoticeTabItemView } from './NoticeTabItemView';

/** The notices that the channel publishes for its players, one behind each tab. */
export class NoticeView extends UIView {
  _prefabNoticeTabItem = prefabRef();

  private _empty = ref(Node, 'container/empty');
  private _svTabContent = ref(Node, 'container/svTab/view/content');
  private _svNotice = ref(ScrollView);
  private _lblTitle = ref(RichText);
  private _lblContent = ref(RichText);

  private _noticeDatas: readonly Notice[] = [];

  override async start(): Promise<void> {
    super.start();
    const { getChannel, platform } = Account.get().server;
    // A failed request counts as no notices and leads to the empty sign.
    const notices = await getChannel.getNotice(platform).catch(() => null);
    // The view may have been closed during the request, and its nodes must not be touched then.
    if (this.isValid) {
      this._noticeDatas = notices ?? [];
      this._empty.active = this._noticeDatas.length === 0;
      this._svNotice.node.active = !this._empty.active;
      this._showTabs();
    }
  }

  private _showTabs(): void {
    const tabs = this._noticeDatas.map((notice) => {
      const tab = instantiate(this._prefabNoticeTabItem);
      // The notice is set before the first choice below, which reads it back from the tab.
      tab.getComponent(NoticeTabItemView)?.init(notice);
      this._svTabContent.addChild(tab);
      tab.on('touch-end', () => this._onChoose(tab));
      return tab;
    });
    // The first notice opens by itself; an empty list has no tab to choose.
    if (tabs.length > 0) {
      this._onChoose(tabs[0]);
    }
  }

  private _onChoose(chosen: Node): void {
    // All tabs are gone through, so the one chosen before is reset as well.
    for (const tab of this._svTabContent.children) {
      tab.getComponent(NoticeTabItemView)?.choose(tab === chosen);
    }
    const notice = chosen.getComponent(NoticeTabItemView)?.noticeData;
    if (notice) {
      this._lblTitle.text = notice.title ?? '';
      this._lblContent.text = notice.content ?? '';
      // A new text would otherwise start wherever the last one had been scrolled to.
      this._svNotice.scrollToTop();
    }
  }
}
