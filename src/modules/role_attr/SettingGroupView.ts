/*
 * A tab that shows the name of its group and reports a tap to the window that made it. The window
 * calls init first, since info has no value before that. A tap marks this tab, clears its siblings
 * and only then tells the window.
 */
import { UIView } from '@/core/common/UIView';
import type { SettingGroupEnum } from '@/core/enum/Setting';
import { Label, Node, ref } from '@/engine';
import { getText } from '@/utils/getText';

export interface SettingGroup {
  type: SettingGroupEnum;
  /** The key of its name. */
  name: string;
}

/** The window in which the tabs stand. */
interface GroupWindow {
  onGroupChoose(tab: SettingGroupView): void;
}

const CHOSEN = 0xfeffaa;
const RESTING = 0xc9dfdb;

/** The tab of a group of settings. */
export class SettingGroupView extends UIView {
  private _selected = ref(Node, 'selected');
  private _name = ref(Label, 'name');

  private _window: GroupWindow | null = null;
  private _info!: SettingGroup;

  override init(window: GroupWindow, info: SettingGroup): void {
    this._window = window;
    this._info = info;
    this._name.text = getText(info.name);
  }

  override onLoad(): void {
    super.onLoad();
    this.node.on('touch-end', this.onTap, this);
  }

  get info(): SettingGroup {
    return this._info;
  }

  set selected(value: boolean) {
    this._selected.active = value;
    this._name.node.color = value ? CHOSEN : RESTING;
  }

  onTap(): void {
    // The search starts at the parent, so it finds this tab, too. Without a parent no mark
    // changes, but the window still hears of the tap.
    for (const tab of this.node.parent?.getComponentsInChildren(SettingGroupView) ?? []) {
      tab.selected = tab === this;
    }
    this._window?.onGroupChoose(this);
  }
}
