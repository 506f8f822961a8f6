/*
 * Sorts the servers of one tab by falling id and gives them to the scroll view, each with the
 * parent view that its row will report to.
 */
import { SuperScrollView } from '@/core/common/SuperScrollView';
import { UIView } from '@/core/common/UIView';
import { Layout, ref } from '@/engine';
import type { ServerEntry } from '@/login/channels/ChannelTypes';
import { toInt32 } from '@/login/serverGroups';
import type { ServerRow } from './ServerItemView';
import type { ServersView } from './ServersView';

/** The servers of a tab, the newest first. */
export class ServerListView extends UIView {
  private _list = ref(SuperScrollView, '.');

  override init(servers: ServerEntry[], parent: ServersView): void {
    // Sorts the array in place, so the group's own list keeps this order.
    servers.sort((one, other) => toInt32(other.id) - toInt32(one.id));
    const rows = servers.map((server): ServerRow => ({ parent, server }));
    this._list.setData(rows, true, () => {
      this._list.content?.getComponent(Layout)?.updateLayout();
    });
  }
}
