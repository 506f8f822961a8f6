/*
 * Lets the player switch the questions of his level one by one or all together. Loading picks the
 * rows and reads the role's answers into them, so it has to come before start, which hands them to
 * the list. Changes run both ways: the common toggle writes to the rows and toggles, and a single
 * toggle makes the common one be worked out again.
 */
import { Account } from '@/cache/account/Account';
import { SuperScrollView } from '@/core/common/SuperScrollView';
import { UIView } from '@/core/common/UIView';
import { Layout, ref, Toggle } from '@/engine';
import type { SettingData } from '@/static_data/SettingData';
import { StaticData } from '@/static_data/StaticData';

/** The questions before spending that the player no longer wants to be asked. */
export class SettingConsumeView extends UIView {
  private _list = ref(SuperScrollView, 'list');
  private _all = ref(Toggle, 'all');

  private _rows: SettingData[] = [];

  override onLoad(): void {
    super.onLoad();
    const { level, tipSetting } = Account.get().role;
    // A limit equal to the level is let in: at level 10, limit 10 shows and 11 does not.
    this._rows = [...StaticData.instance.defaultSetting.settingMap.values()].filter(
      ({ levelLimit }) => levelLimit <= level,
    );
    for (const row of this._rows) {
      row.isChecked = tipSetting.getResult(row.ident);
    }
    this._all.setSilently(this._rows.every((row) => row.isChecked));
  }

  override start(): void {
    super.start();
    this._list.releaseAllItem();
    // The toggles are looked up in the callback, once the list has its items.
    void this._list.setData(this._rows, true, () => {
      this._list.content?.getComponent(Layout)?.updateLayout();
      for (const { node } of this._toggles) {
        node.on('toggle', this._showAll, this);
      }
    });
  }

  /** Switches all of them at once. */
  onToggleChange({ isChecked }: Toggle): void {
    for (const row of this._rows) {
      row.isChecked = isChecked;
      Account.get().role.tipSetting.setResult(row.ident, isChecked);
    }
    for (const toggle of this._toggles) {
      toggle.setSilently(isChecked);
    }
  }

  private get _toggles(): Toggle[] {
    return this._list.node.getComponentsInChildren(Toggle);
  }

  private _showAll(): void {
    this._all.setSilently(this._toggles.every((toggle) => toggle.isChecked));
  }
}
