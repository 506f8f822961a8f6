import { UIView } from '@/core/common/UIView';
import { instantiate, Layout, Node, prefabRef, ref } from '@/engine';
import type { ServerEntry } from '@/login/channels/ChannelTypes';
import { toInt32 } from '@/login/serverGroups';
import { OptimizeDc } from '@/utils/OptimizeDc';
import { ServerItemView } from './ServerItemView';
import type { ServersView } from './ServersView';

/** The servers on which the account has played: the last one on top, the others by the level of the role there. */
export class ServerCommonUseView extends UIView {
  _preServerItem = prefabRef();

  private _lastServer = ref(ServerItemView, 'last_server');
  private _othersTitle = ref(Node, 'title2');
  private _layoutList = ref(Layout, 'scroll_view/view/content/list');
  private _nodeLayers = ref(Node, 'scroll_view/view/content/layer');

  override init(servers: readonly ServerEntry[], lastServer = '0', parent: ServersView): void {
    const byLevel = [...servers].sort(
      (one, other) => toInt32(other.role_level) - toInt32(one.role_level),
    );
    // Who has played elsewhere, or on a server that is gone, most likely goes on with his highest role.
    const last = byLevel.find(({ id }) => String(id) === lastServer) ?? byLevel[0];
    this._lastServer.init(parent, last);
    const others = byLevel.filter((server) => server !== last);
    this._othersTitle.active = others.length > 0;
    if (others.length > 0) {
      this._showServers(others, parent);
    }
  }

  private _showServers(servers: readonly ServerEntry[], parent: ServersView): void {
    const { node } = this._layoutList;
    node.destroyChildren();
    const rows = servers.map((server) => {
      const row = instantiate(this._preServerItem);
      node.addChild(row);
      row.getComponent(ServerItemView)?.init(parent, server);
      return row;
    });
    new OptimizeDc(this._layoutList, this._nodeLayers, ['level', 'name'], rows).scrollViewStart();
  }
}
