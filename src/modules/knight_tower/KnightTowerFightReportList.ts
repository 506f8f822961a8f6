/*
 * Appends a line for each reported strike and opens its battle when the line is tapped. A line
 * knows only its index, which finds the report id and server id in two parallel arrays. Nothing is
 * ever taken out of them, so the indexes stay valid.
 */
import { Account } from '@/cache/account/Account';
import { PeerList } from '@/cache/connection/PeerList';
import { UIItem } from '@/core/common/UIItem';
import { instantiate, Layout, prefabRef, RichText, ref, ScrollView } from '@/engine';

/** List of strikes with the boss's losses, the newest at the bottom. A tap plays the strike. */
export class KnihgtTowerFightReportList extends UIItem {
  _itemPrefab = prefabRef();
  /** Height of the panel with content. */
  panelHeight = 0;

  private _scroll = ref(ScrollView, '');
  private _lines = ref(Layout, 'view/content');

  private readonly _reportIdAry: string[] = [];
  private readonly _serverIds: string[] = [];
  private _index = 0;

  /** The text may hold markup. */
  setReportItem(text: string, report_id: string, server_id: string): void {
    this._unfold();
    // The first line gets 0; the tap handler keeps this number, not the counter, which moves on.
    const index = this._index++;
    this._reportIdAry.push(report_id);
    this._serverIds.push(server_id);
    const line = instantiate(this._itemPrefab);
    line.on('touch-end', () => this._play(index));
    const label = line.getComponentInChildren(RichText);
    if (label) {
      label.text = text;
    }
    this._lines.node.addChild(line);
    // The content needs its new height before the list can scroll to its end.
    this._lines.updateLayout();
    this._scroll.scrollToBottom();
  }

  private _unfold(): void {
    const { node } = this;
    if (!node.active && node.parent) {
      node.active = true;
      // panelHeight starts at 0 and has to be set before the first line arrives.
      node.parent.height = this.panelHeight;
    }
  }

  private _play(index: number): void {
    const address = PeerList.get().getPeerServerUrl(this._serverIds[index]);
    Account.get().role.battle.showBattle(this._reportIdAry[index], address);
  }
}
