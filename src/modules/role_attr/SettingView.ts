import { UIView } from '@/core/common/UIView';
import { SettingGroupEnum } from '@/core/enum/Setting';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { instantiate, Label, Node, type PrefabElement, prefabRef, ref } from '@/engine';
import { getText } from '@/utils/getText';
import { type SettingGroup, SettingGroupView } from './SettingGroupView';

/** Groups of settings with their text ids, in the order of the tabs. */
const GROUPS: readonly SettingGroup[] = [
  { type: SettingGroupEnum.ACCOUNT, name: 'setting.group.account' },
  { type: SettingGroupEnum.AUDIO, name: 'setting.group.audio' },
  { type: SettingGroupEnum.CONSUME, name: 'setting.group.consume' },
  { type: SettingGroupEnum.OTHER, name: 'setting.group.other' },
];

/** The settings: their groups on the left, the panel of the chosen one on the right. */
export class SettingView extends UIView {
  _groupTab = prefabRef();
  /** The panels of the groups, by `SettingGroupEnum`. */
  _panelPrefabs: readonly PrefabElement[] = [];

  private _left = ref(Node, 'container/left');
  private _right = ref(Node, 'container/right');
  private _version = ref(Label, 'container/version');

  private readonly _panels = new Map<SettingGroupEnum, Node>();

  override start(): void {
    super.start();
    this._version.text = getText('setting.version', SDKMgr.instance.getGameVersionName());
    const tabs = GROUPS.map((group) => this._addTab(group));
    tabs[0]?.onTap();
  }

  /** Shows the panel of a group, which is made when it is first chosen. */
  onGroupChoose({ info }: SettingGroupView): void {
    if (!this._panels.has(info.type)) {
      const panel = instantiate(this._panelPrefabs[info.type]);
      this._right.addChild(panel);
      this._panels.set(info.type, panel);
    }
    for (const [type, panel] of this._panels) {
      panel.active = type === info.type;
    }
  }

  private _addTab(group: SettingGroup): SettingGroupView | null {
    const node = instantiate(this._groupTab);
    const tab = node.getComponent(SettingGroupView);
    tab?.init(this, group);
    this._left.addChild(node);
    return tab;
  }
}
