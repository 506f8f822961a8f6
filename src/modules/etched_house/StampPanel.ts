import { Account } from '@/cache/account/Account';
import type { StampRecord } from '@/cache/EtchedHouse';
import { pop } from '@/core/common/pop';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import type { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { instantiate, Node, prefabRef, ref, ScrollView } from '@/engine';
import { CompanyStampItem } from './CompanyStampItem';
import { StepByStep } from './StepByStep';

const SCROLL_SECONDS = 0.2;

/** A tab of the etched house with a list of stamps, of which one is chosen. */
export abstract class StampPanel extends UIView {
  _itemPrefab = prefabRef();
  _listNode = ref(Node);

  /** Address of the events between the panel and its items. */
  protected abstract readonly moduleType: HEAD_MODULE_TYPE;

  private _list = ref(ScrollView, 'stamps/list');
  private _builds = ref(StepByStep, 'stamps/list/view/content');
  private _hint = ref(Node, 'stamps/hint');

  protected _chosen: CompanyStampItem | null = null;
  /** Whether a new list selects what was selected before, and not the player. */
  protected _isFilling = false;
  /** The chosen place in the list, from 1: what comes to lie there is chosen when the stamp has gone. */
  private _chosenIndex = 1;
  private readonly _items: CompanyStampItem[] = [];
  private readonly _itemPool: CompanyStampItem[] = [];
  /** Last known number of each kind of stamp, for comparison. */
  private _counts = new Map<string, number>();

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.COMPANY_LOAD_ALL_BAG_STATMPS, this._showStamps);
    this.on(
      EventEnum.COMPANY_WAREHOUSE_STAMP_SELECT_END,
      ({ select_node }) => this._choose(select_node),
      this.moduleType,
    );
  }

  override onEnable(): void {
    super.onEnable();
    Account.get().role.etchedhouse.load();
  }

  override onDisable(): void {
    super.onDisable();
    this._builds.stop();
    this._counts.clear();
  }

  override onDestroy(): void {
    super.onDestroy();
    for (const { node } of this._itemPool.splice(0)) {
      node.destroy();
    }
  }

  protected abstract _stamps(): StampRecord[];

  /** For subclasses: another stamp has been chosen. */
  protected _showChosen(_record: StampRecord): void {}

  /** For subclasses: there is no stamp left. */
  protected _showNone(): void {}

  /** For subclasses: the item is new. */
  protected _prepare(_item: CompanyStampItem): void {}

  /** The item that shows such stamps. */
  protected _itemOf(record: StampRecord): CompanyStampItem | undefined {
    const key = keyOf(record);
    return this._items.find(({ stamp_data }) => stamp_data && keyOf(stamp_data) === key);
  }

  /** Takes an item out of the list, to be used again. */
  protected _recycle(item: CompanyStampItem): void {
    item.clearData();
    item.node.removeFromParent();
    this._items.splice(this._items.indexOf(item), 1);
    this._itemPool.push(item);
    if (item === this._chosen) {
      this._chosen = null;
    }
  }

  /** For subclasses: stamps that were there before have become known. */
  protected _showKnown(): void {
    this._counts.clear();
    this._showStamps();
  }

  private _showStamps(): void {
    if (!this.node.activeInScene) {
      return;
    }
    this._builds.stop();
    const former = this._chosen?.stamp_data;
    const stamps = this._stamps();
    const place = stamps.findIndex((stamp) => former && keyOf(stamp) === keyOf(former));
    for (const item of [...this._items]) {
      this._recycle(item);
    }
    this._chosen = null;
    const isRefill = this._itemPool.length > 0;
    if (isRefill) {
      this._chosenIndex = place < 0 ? Math.min(this._chosenIndex, stamps.length) : place + 1;
    }
    this._hint.active = stamps.length === 0;
    if (stamps.length === 0) {
      this._showNone();
    }
    const steps = stamps.map((stamp, index) => () => this._addItem(stamp, index + 1));
    this._isFilling = true;
    this._builds.begin(steps, isRefill ? steps.length : undefined);
    this._isFilling = false;
    this._showGains(stamps);
  }

  private _addItem(record: StampRecord, index: number): void {
    const item = this._itemPool.pop() ?? this._makeItem();
    this._items.push(item);
    this._listNode.addChild(item.node);
    item.initItem(record, index);
    item.selectItem(index === this._chosenIndex);
  }

  private _makeItem(): CompanyStampItem {
    const item = instantiate(this._itemPrefab).getComponent(CompanyStampItem)!;
    item.setModuleType(this.moduleType);
    this._prepare(item);
    return item;
  }

  /** Light falls on what there is more of than a moment ago. */
  private _showGains(stamps: readonly StampRecord[]): void {
    const former = this._counts;
    this._counts = new Map(stamps.map((stamp) => [keyOf(stamp), stamp.num]));
    const gains = this._items.filter(
      ({ stamp_data: stamp }) =>
        former.size > 0 && stamp && stamp.num > (former.get(keyOf(stamp)) ?? 0),
    );
    for (const { node } of gains) {
      pop(node, '');
    }
    if (gains.length > 0) {
      this._bringIntoView(gains[0].node);
    }
  }

  private _bringIntoView(item: Node): void {
    // Asking for it lays the items out.
    const { maxOffset, offset, node } = this._list;
    const depth = -item.y;
    if (depth < offset.y || depth > offset.y + node.height) {
      const start = Math.max(0, Math.min(depth - node.height / 2, maxOffset.y));
      this._list.scrollToOffset({ y: start }, SCROLL_SECONDS);
    }
  }

  protected _choose(item: CompanyStampItem): void {
    const record = item.stamp_data;
    const former = this._chosen?.stamp_data;
    if (!record || !this.node.activeInScene || (former && keyOf(former) === keyOf(record))) {
      return;
    }
    this._chosen?.selectStatus(false);
    this._chosen = item;
    this._chosenIndex = item.stamp_index;
    this._showChosen(record);
  }
}

const keyOf = ({ type, level, equip_id }: StampRecord): string => `${type}.${level}.${equip_id}`;
