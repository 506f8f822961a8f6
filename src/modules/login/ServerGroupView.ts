/*
 * Shows one group of servers as a tab with a title and a mark. A tap asks the parent view first,
 * and the marks of the tabs change only when it agrees, so that mark and list stay together.
 * Whether a tab is selected is read from its marker node, not from a field.
 */
import { UIView } from '@/core/common/UIView';
import { Label, Node, ref } from '@/engine';
import type { ServerEntry } from '@/login/channels/ChannelTypes';
import type { ServerGroup } from '@/login/serverGroups';
import { StaticData } from '@/static_data/StaticData';
import { StringUtil } from '@/utils/StringUtil';
import type { ServersView } from './ServersView';

const CHOSEN = 0x150a06;
const RESTING = 0x4a1f0f;

/** Tab of the server list. */
export class ServerGroupView extends UIView {
  private _title = ref(Label, 'title');
  private _selected = ref(Node, 'selected');
  private _arrow = ref(Node, 'arrow');

  private _parent!: ServersView;
  private _group!: ServerGroup;

  get servers(): ServerEntry[] {
    return this._group.list;
  }

  get isCommonUse(): boolean {
    return this._group.is_common_use;
  }

  get isSelected(): boolean {
    return this._selected.active;
  }

  set selected(isSelected: boolean) {
    this._selected.active = isSelected;
    this._arrow.active = isSelected;
    this._title.node.color = isSelected ? CHOSEN : RESTING;
  }

  override init(parent: ServersView, group: ServerGroup): void {
    this._parent = parent;
    this._group = group;
    this.selected = false;
    // Changes the group itself, not a copy: a start of 0 or none becomes 1 before it goes into the
    // title.
    group.start ||= 1;
    const { preLoaded } = StaticData.instance;
    const pattern = group.prefix || preLoaded.getLangByKey('server.choose.text6');
    this._title.text = group.is_common_use
      ? preLoaded.getLangByKey('server.login.text8')
      : StringUtil.format(pattern, group.start, group.end);
  }

  onTap(): void {
    // The parent refuses a tap that follows too soon on the last change; the marks then stay as
    // they are.
    if (!this._parent.onGroupChoose(this)) {
      return;
    }
    for (const tab of this.node.parent?.children ?? []) {
      const group = tab.getComponent(ServerGroupView);
      if (group) {
        group.selected = group === this;
      }
    }
  }
}
