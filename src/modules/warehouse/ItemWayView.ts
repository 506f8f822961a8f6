/*
 * Lists the ways to one item under a head with its picture, quality and number owned. `init`
 * stores the id and type that the rest depends on, so it has to run before `start`. Routes known
 * from static data appear at once, links to enemies follow when they are loaded, and then the
 * panel takes its height from the rows. Each row is an `ItemWayItem` that acts on its own; the
 * view only hears about purchases and changes in what is owned.
 */
import { Account } from '@/cache/account/Account';
import type { EquipmentLinkData } from '@/cache/equipment/EquipmentLinkData';
import { qualityOf } from '@/core/common/goods';
import { PopView } from '@/core/common/PopView';
import { EventEnum } from '@/core/enum/EventEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { ELITE_IDENT, REWARD_GOODS_TYPE, SWEEP_POP_TYPE } from '@/core/enum/TypeEnum';
import { instantiate, Label, Node, prefabRef, ref, ScrollView, Sprite } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getCostInfo } from '@/static_data/costInfo';
import { StaticData } from '@/static_data/StaticData';
import { KitSprite, QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { NoticeUtil } from '@/utils/NoticeUtil';
import { warn } from '@/utils/warn';
import { ItemWayItem } from './ItemWayItem';
import type { ItemWayRoute } from './ItemWayRoute';

const { ELITE, CAST_ITEM_TYPE, NEW_EQUIPMENT } = SWEEP_POP_TYPE;
const { EQUIPMENT, REINFORCED, EXPLOIT } = REWARD_GOODS_TYPE;

/** Margins of the panel above and below its ways, and the distance between them. */
export const ROOM = { above: 184, below: 54 } as const;
/**
 * Counted once for each row in `_fit`, so it should equal the gap that the list's layout really
 * uses.
 */
export const SPACING = 8;
/**
 * Limits for the panel's height; a list that needs more than `most` has to be scrolled.
 */
const HEIGHTS = { least: 330, most: 560 } as const;

/** Ways to get a missing item. The player returns to this list from the places that it opens. */
export class ItemWayView extends PopView {
  _wayItem = prefabRef();

  private _panel = ref(Node, 'panel');
  private _quality = ref(KitSprite, 'panel/head/item/quality');
  private _icon = ref(Sprite, 'panel/head/item/icon');
  private _name = ref(Label, 'panel/head/name');
  private _own = ref(Label, 'panel/head/own');
  private _list = ref(ScrollView, 'panel/list');
  private _none = ref(Node, 'panel/none');

  private _id = 0;
  private _type = ELITE;

  override init(itemId: number, type: SWEEP_POP_TYPE): void {
    this._id = itemId;
    this._type = type;
  }

  override onLoad(): void {
    super.onLoad();
    // Hidden while the ways load, so that the notice doesn't flash up before `_showWays` knows the
    // total.
    this._none.active = false;
    this.hear(Protocol.S_2_C_BUY_EQUIPMENT, this._onBought);
    this.on(EventEnum.MATERIAL_UPDATE, this._showOwned);
    this.on(EventEnum.EQUIP_ADD_NEW_EQUIPMENT, this._showOwned);
  }

  override start(): void {
    super.start();
    this._showItem();
    this._showOwned();
    // Not awaited: the head is complete already, and the ways fill in later.
    void this._showWays();
  }

  private get _item(): CostInfoData {
    // An elite id belongs to a material and the other types to equipment, so the same number can
    // mean different goods.
    return getCostInfo(this._type === ELITE ? REINFORCED : EQUIPMENT, this._id);
  }

  private _showItem(): void {
    const item = this._item;
    // Goods without a quality use 0 for both the frame and the ink.
    const quality = qualityOf(item) ?? 0;
    this._quality.part = `ui/kit/cells/${quality}`;
    showAsyncImage(this._icon, item.icon);
    this._name.text = item.name;
    this._name.node.color = QUALITY_INK[quality];
  }

  private _showOwned(): void {
    const { material, equipment } = Account.get().role;
    // Equipment can lie in several entries of the same id, whose `pieces` are added up: entries of
    // 3 and 2 show 5. Materials have a single count.
    const items = [...equipment.allEquipList.values()].filter(({ id }) => id === this._id);
    const count =
      this._type === ELITE
        ? material.getMaterialCountById(this._id)
        : items.reduce((sum, { pieces }) => sum + pieces, 0);
    this._own.text = getText('store.own', count);
  }

  // The ways

  private async _showWays(): Promise<void> {
    const routes = this._routes;
    for (const route of routes) {
      this._addWay(route);
    }
    const isDropped = this._type === CAST_ITEM_TYPE || this._type === NEW_EQUIPMENT;
    const links = isDropped ? await Account.get().role.equipment.getLinkData(this._id) : [];
    // The player may close the view during the wait, and its nodes must not be touched after that.
    if (!this.isValid) {
      return;
    }
    for (const link of links) {
      this._addWay(link);
    }
    // Both sources count, so the notice appears only if neither gave a way.
    this._none.active = routes.length + links.length === 0;
    this._fit();
  }

  /** The panel is as high as its ways need, as long as there is room. */
  private _fit(): void {
    const ways = this._list.content?.children ?? [];
    // Two rows of 100 need 184 + 54 + 2 * 108 = 454. An empty list comes to 238 and is raised to
    // 330, while three rows of 150 come to 712 and are cut to 560.
    const height = ways.reduce((sum, way) => sum + way.height + SPACING, ROOM.above + ROOM.below);
    this._panel.height = Math.max(HEIGHTS.least, Math.min(height, HEIGHTS.most));
  }

  /** The ways besides the enemies who drop the item. */
  private get _routes(): ItemWayRoute[] {
    const route = { type: this._type, id: this._id };
    if (this._type === ELITE) {
      const stones: readonly number[] = Object.values(ELITE_IDENT);
      // The row finds its chapter in the same table, so a stone missing there would give a row
      // without a button.
      return stones.includes(this._id) ? [route] : [];
    }
    if (this._type !== CAST_ITEM_TYPE) {
      return [route];
    }
    const { costType, cost, name } = StaticData.instance.equipment.getItemById(this._id) ?? {};
    // A purchase is offered only for a price in `EXPLOIT` that is not zero. An item missing from
    // the table has neither and gives no route.
    return costType === EXPLOIT && cost ? [{ ...route, cost, name }] : [];
  }

  private _addWay(way: ItemWayRoute | EquipmentLinkData): void {
    const node = instantiate(this._wayItem);
    const item = node.getComponent(ItemWayItem);
    if (item) {
      // Set before the node joins the list, because the row reads its content when it starts and
      // takes its height from it.
      item.obj = way;
    }
    this._list.content?.addChild(node);
  }

  private _onBought({ ret, equipmentTypeId }: Answers['S_2_C_BUY_EQUIPMENT']): void {
    // Answers about other items are ignored, so a late one cannot change this view.
    if (equipmentTypeId !== this._id) {
      return;
    }
    if (ret === ServerRetEnum.SUCCESS) {
      NoticeUtil.showReward(EQUIPMENT, equipmentTypeId, 1);
      this._showOwned();
    } else {
      warn('itemWay.refused');
    }
  }
}
