/*
 * Keeps one clickable node for each campaign row that the static data knows, and reuses the nodes
 * for later arrays. An array set before `start` is only stored; after it, each new array is shown
 * at once. A click enters the chapter whose id and type stand in the node's name.
 */
import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { instantiate, Label, type Node, prefabRef } from '@/engine';
import type { CampaignRow } from '@/static_data/CampaignRow';
import { StaticData } from '@/static_data/StaticData';

/** Lets the player choose among the chapters that follow the one he is in. */
export class SubCampaignList extends UIItem {
  _itemPrefab = prefabRef();

  private _campaignAry: readonly CampaignRow[] = [];
  private readonly _itemAry: Node[] = [];
  private _isStarted = false;

  set campaignAry(rows: readonly CampaignRow[]) {
    this._campaignAry = rows;
    if (this._isStarted) {
      this._build();
    }
  }

  override start(): void {
    this._isStarted = true;
    this._build();
  }

  private _build(): void {
    const rows = this._campaignAry.filter(({ ident }) =>
      StaticData.instance.campaign.getById(ident),
    );
    for (const [index, { ident, type, name }] of rows.entries()) {
      this._itemAry[index] ??= this._makeItem();
      const item = this._itemAry[index];
      // The click handler reads this name at the moment of the click, so a reused node enters its
      // present chapter; ident 12 with type 3 gives `12_3`.
      item.name = `${ident}_${type}`;
      item.active = true;
      for (const label of item.getComponentsInChildren(Label)) {
        label.text = name;
      }
    }
    // Nodes left over from a longer array are hidden and kept for the next one.
    for (const item of this._itemAry.slice(rows.length)) {
      item.active = false;
    }
  }

  private _makeItem(): Node {
    const item = instantiate(this._itemPrefab);
    item.on('click', () => {
      const [id, type] = item.name.split('_').map(Number);
      Account.get().role.campaign.enterInstance(id, type);
    });
    this.node.addChild(item);
    return item;
  }
}
