/*
 * Lays the role's stored items out as cells, keeps track of the chosen one and offers the actions
 * that fit it. Events and server answers that concern the shelves lead to `_markStale`, which
 * requests a rebuild by `_showStoreItems` from the current data of the role. The button handlers
 * only send requests or open dialogs; the shelves change when the answer or event arrives.
 * `_currentIndex` and `_currentEquipData` belong together and are set in `_choose`, from a tap as
 * well as from a rebuild.
 */
import { Account } from '@/cache/account/Account';
import type { Payload } from '@/cache/EventCenter';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { CDManager } from '@/cache/role/CDManager';
import { ask } from '@/core/common/ask';
import { List } from '@/core/common/List';
import { showModule } from '@/core/common/showModule';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { EQUIP_ACTION } from '@/core/enum/ItemEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { EQUIPMENT_LOCK_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, Node, ref, Sprite } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { showAsyncImage } from '@/utils/asyncPictures';
import { CommonLogic } from '@/utils/CommonLogic';
import { congratulate } from '@/utils/congratulate';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { buyCell } from './buyCell';
import { countDownTo, expiryOf } from './countdown';
import { DrawQueue } from './DrawQueue';
import { canDownLevel, canSale, isDrawable, isTemporary, isWearable, lockOf } from './itemRules';
import { LevelBoxEffects } from './LevelBoxEffects';
import { mergeRewards } from './mergeRewards';
import { tellAction, tellGoods, tellSale } from './notices';
import { type Bag, type StoreCell, StoreItemLogic } from './StoreItemLogic';
import { sellItem } from './sellItem';
import { canUse, useItem } from './useItem';
import { WarehouseEquipInfoView } from './WarehouseEquipInfoView';

/** The player's bag: all that he keeps on its shelves, and the chosen thing with what can be done with it. */
export class StoreView extends UIView implements Bag {
  private _list = ref(List, 'left/body');
  private _countLb = ref(Label, 'left/border/item_count_text');
  private _priceNode = ref(Node, 'left/res');
  private _priceIcon = ref(Sprite, 'left/res/icon');
  private _priceNum = ref(Label, 'left/res/num');
  private _useBtn = ref(Button, 'useBtn');
  private _putOnBtn = ref(Button, 'putOn');
  private _saleBtn = ref(Button, 'saleBtn');
  private _downBtn = ref(Button, 'oneKeyDownLevel');
  private _drawBtn = ref(Node, 'oneKeyGetAll');
  private _info = ref(WarehouseEquipInfoView, 'info');

  /**
   * Rows behind the list, empty until the first rebuild. `_choose` looks items up here, so the
   * rows have to be replaced before a new choice is made.
   */
  private _cells: readonly StoreCell[] = [];
  /**
   * Compared by identity, not by `dbId`: a rebuild recognises the chosen item only if the store
   * list still holds the same object.
   */
  private _currentEquipData: EquipmentData | null = null;
  /** The place of the chosen cell; what comes to lie there is chosen when the item has gone. */
  private _currentIndex = 0;
  /** Last used item, which may be a chest. */
  private _used: EquipmentData | null = null;
  private readonly _levelBoxes = new LevelBoxEffects();
  private readonly _draws = new DrawQueue();

  override start(): void {
    super.start();
    this._useBtn.node.on('click', this._onUseItemClick, this);
    this._putOnBtn.node.on('click', this._onPutOnItemClick, this);
    this._saleBtn.node.on('click', this._onSaleClick, this);
    this._downBtn.node.on('click', this._onOneKeyDownLevelClick, this);
    this._drawBtn.on('click', this._onOneKeyGetAllClick, this);
    // The handler has to be in place before the first rebuild gives the list its rows.
    this._list.setRenderHandler(this._renderCell, this);
    for (const event of CHANGES) {
      this.on(event, this._markStale);
    }
    this.on(EventEnum.EQUIP_ADD_NEW_EQUIPMENT, this._onAddNewEquipment);
    this.on(EventEnum.EQUIP_LOAD_SINGLE_EQUIPMENT, this._onDetails);
    this.on(EventEnum.EQUIP_BIND_EQUIPMENT, this._onBound);
    this.on(EventEnum.EQUIP_SOLD, this._onSaleStoreNetworkCallback);
    // These two answers carry nothing that is used here; the rebuild reads the number of cells
    // from the role.
    this.hear(Protocol.S_2_C_ADD_WAREHOUSE_NUM, this._markStale);
    this.hear(Protocol.S_2_C_UNBIND_WAREHOUSE_CELL, this._markStale);
    this.hear(Protocol.S_2_C_SALE_EQUIPMENT_FROM_WAREHOUSE, this._onSaleRefused);
    this.hear(Protocol.S_2_C_DRAW_EQUIPMENT, this._onDrawEquipmentNetworkCallback);
    this.hear(Protocol.S_2_C_ACTIVITY_USE_CHEST, this._onUseChestNetworkCallback);
    this.hear(Protocol.S_2_C_PASS_PORT_SENIOR_UNLOCK, this._onPassportUnlockNetworkCallback);
    this.hear(Protocol.S_2_C_EQUIPMENT_ACTION, this._onEquipmentActionNetworkCallback);
    this._markStale();
  }

  override onDestroy(): void {
    super.onDestroy();
    // An effect whose chest is in no shown cell hangs on no node of this view and would outlive it
    // without this call.
    this._levelBoxes.destroy();
  }

  /** Other tabs change items, too, and not all of them tell. */
  override onTabShown(): void {
    this._markStale();
  }

  override onRestart(): void {
    this._markStale();
  }

  // The shelves

  /** Shows all items in their order, followed by the empty cells and the one that can be bought. */
  private _showStoreItems(): void {
    const { equipment, warehouseNum } = Account.get().role;
    // Copies the values into a new array first, so sorting cannot disturb the order of the map
    // itself.
    const items = CommonLogic.instance.sortEquipment([...equipment.storeItemsList.values()]);
    // There can be more items than cells. With 50 cells, 10 items give 51 rows and 52 items give
    // 53, as the cell for sale always follows as an extra one.
    const count = Math.max(items.length, warehouseNum);
    this._cells = Array.from({ length: count + 1 }, (_, index) => ({
      parent: this,
      index,
      data: items[index] ?? null,
      isLock: index === count,
    }));
    // Registers the countdowns under the key from `expiryOf`, by which the cells ask for the
    // remaining time.
    for (const item of items.filter(isTemporary)) {
      countDownTo(item.expireDate, expiryOf(item));
    }
    const kept = this._currentEquipData ? items.indexOf(this._currentEquipData) : -1;
    // If the chosen item has gone, its place is kept as far as items reach: place 9 with 8 items
    // left becomes 7. Without items the result is -1, which the next line raises to 0; row 0
    // exists even then because of the extra cell. A chosen empty cell is treated the same way.
    const place = kept < 0 ? Math.min(this._currentIndex, items.length - 1) : kept;
    this._choose(Math.max(0, place));
    // Follows the choice, because `_renderCell` compares each row with `_currentIndex` to set the
    // mark.
    this._list.array = this._cells;
    this._updateStoreGridShow();
  }

  private _renderCell(_index: number, node: Node, row: StoreCell | undefined): void {
    const cell = node.getComponent(StoreItemLogic);
    cell?.setData(row);
    // Without a row the index is undefined and equals no place, so a reused cell loses its mark.
    cell?.setSelected(row?.index === this._currentIndex);
    if (cell) {
      // Has to come after `setData`, since the effect is chosen by the item the cell now holds.
      this._levelBoxes.showOn(cell);
    }
  }

  private _updateStoreGridShow(): void {
    const { role } = Account.get();
    // Brings the number of used cells up to date before the text below reads it.
    role.equipment.updateUsedWarehouseNum();
    this._countLb.text = `${role.usedWarehouseNum}/${role.warehouseNum}`;
  }

  private _markStale(): void {
    // The common way to a rebuild for events, answers, tab changes and restarts; none of them
    // calls `_showStoreItems` directly.
    this.soon(this._showStoreItems);
  }

  private get _shownCells(): StoreItemLogic[] {
    // A node without the component contributes an empty array, which `flatMap` drops.
    return this._list.items.flatMap((node) => node.getComponent(StoreItemLogic) ?? []);
  }

  // The choice

  chooseItem(cell: StoreItemLogic): void {
    // A tap on the cell for sale starts the purchase and leaves the present choice alone.
    if (cell.isLock) {
      buyCell();
      return;
    }
    this._choose(cell.index);
    // Moves the mark without a rebuild. Cells that come into view later get theirs in
    // `_renderCell`.
    for (const one of this._shownCells) {
      one.setSelected(one === cell);
    }
  }

  /**
   * The index has to lie within `_cells`. An empty cell is a valid choice, too, and sets the item
   * to null.
   */
  private _choose(index: number): void {
    this._currentIndex = index;
    this._currentEquipData = this._cells[index].data;
    this._info.init(this._currentEquipData);
    this._checkButtonActive();
  }

  /**
   * The buttons form two pairs of which one each is visible: put on or use, lower or sell. With no
   * item, use and sell remain visible but cannot be pressed.
   */
  private _checkButtonActive(): void {
    const item = this._currentEquipData;
    const isWorn = item !== null && isWearable(item);
    const canLower = item !== null && canDownLevel(item);
    const isWanted = item !== null && canSale(item);
    this._putOnBtn.node.active = isWorn;
    this._useBtn.node.active = !isWorn;
    this._useBtn.interactable = item !== null && canUse(item);
    this._downBtn.node.active = canLower;
    this._saleBtn.node.active = !canLower;
    this._saleBtn.interactable = isWanted;
    // An item that can be lowered shows no price even if it could be sold, because its sale button
    // is hidden.
    this._priceNode.active = isWanted && !canLower;
    if (isWanted) {
      const { icon, num } = item.getSellReward();
      // The number is written in the callback of the picture, so the two change together.
      showAsyncImage(this._priceIcon, icon, () => {
        this._priceNum.text = num;
      });
    }
  }

  // Actions of the buttons

  private _onUseItemClick(): void {
    // Kept apart from the choice, which can change before the answer arrives; the view of the
    // opened chest needs the item that was used.
    this._used = this._currentEquipData;
    if (this._used) {
      useItem(this._used);
    }
  }

  private _onPutOnItemClick(): void {
    // Nothing is put on from here. A temporary item is turned down with a warning; for other items
    // the module for the generals' equipment opens.
    if (this._currentEquipData && isTemporary(this._currentEquipData)) {
      warn('store.temporary.item.use');
    } else {
      showModule(MOUDLE_TYPE.MOUDLE_GENERAL_EQUIPMENT);
    }
  }

  private _onSaleClick(): void {
    if (this._currentEquipData) {
      sellItem(this._currentEquipData);
    }
  }

  private _onOneKeyDownLevelClick(): void {
    const item = this._currentEquipData;
    if (!item) {
      return;
    }
    // `LOCKING` counts as locked here, so an item whose lock is still running out cannot be
    // lowered. The limit on money is tested next, and the request goes out only after the player
    // has agreed.
    if (lockOf(item) !== EQUIPMENT_LOCK_TYPE.UNLOCK) {
      warn('eq.locking.error1');
    } else if (Account.get().role.money >= Formula.getMaxCoin()) {
      warn('dialog.intensify.error3');
    } else {
      MessageBox.Show(getText('dialog.intensify.text19'), '', () => lower(item));
    }
  }

  private _onOneKeyGetAllClick(): void {
    const { usedWarehouseNum, warehouseNum } = Account.get().role;
    // Collects the ids in the order of the shelves; empty cells and items that cannot be drawn
    // yield an empty array and vanish.
    const waiting = this._cells.flatMap(({ data }) => (data && isDrawable(data) ? data.dbId : []));
    // A full bag is reported first, even if nothing is waiting outside.
    if (usedWarehouseNum >= warehouseNum) {
      warn('eq.utensils.notice4');
    } else if (waiting.length === 0) {
      warn('store.temporary.item.nothing');
    } else {
      this._draws.begin(waiting);
    }
  }

  // Changes of items

  private _onAddNewEquipment(item: Payload<EventEnum.EQUIP_ADD_NEW_EQUIPMENT>): void {
    // The rebuild is requested in a hidden bag as well, while the congratulation appears only in a
    // visible one.
    this._markStale();
    if (item && this.node.activeInScene) {
      congratulate(item.name);
    }
  }

  private _onDetails(item: EquipmentData): void {
    // Redraws just the one cell. An item that is scrolled out of view is not found, and its cell
    // is filled from the same object when it appears.
    this._shownCells.find(({ itemData }) => itemData === item)?.showItem(item);
    if (item === this._currentEquipData) {
      this._showChosen();
    }
  }

  private _onBound(): void {
    // The handler takes no item from the event, so all shown cells with an item are drawn again to
    // renew their bound marks.
    for (const cell of this._shownCells) {
      if (cell.itemData) {
        cell.showItem(cell.itemData);
      }
    }
    this._showChosen();
  }

  private _showChosen(): void {
    this._info.init(this._currentEquipData);
    this._checkButtonActive();
  }

  // Answers

  private _onSaleStoreNetworkCallback({ item, count }: Payload<EventEnum.EQUIP_SOLD>): void {
    this._markStale();
    if (this.node.activeInScene) {
      tellSale(item, count);
    }
  }

  private _onSaleRefused({ ret }: Answers['S_2_C_SALE_EQUIPMENT_FROM_WAREHOUSE']): void {
    // Success needs nothing here, as the `EQUIP_SOLD` event reports a completed sale.
    if (ret !== ServerRetEnum.SUCCESS && this.node.activeInScene) {
      warn('store.sell.refused');
    }
  }

  private _onDrawEquipmentNetworkCallback(answer: Answers['S_2_C_DRAW_EQUIPMENT']): void {
    const item = Account.get().role.equipment.storeItemsList.get(answer.ep_db_id);
    if (!item) {
      return;
    }
    if (answer.ret !== ServerRetEnum.SUCCESS) {
      // One refusal ends the whole round: the ids still waiting are dropped, and a new round can
      // begin at once.
      this._draws.end();
      return;
    }
    // Uses the same key under which `_showStoreItems` started the countdown.
    CDManager.instance.removeCD(expiryOf(item));
    this._markStale();
    // Sends the request for the next item, so the message appears once per round: with three
    // items, the first two answers each lead to another request and the third to the message.
    if (!this._draws.goOn()) {
      inform('dialog.storage.text2');
    }
  }

  private _onUseChestNetworkCallback({ rewards }: Answers['S_2_C_ACTIVITY_USE_CHEST']): void {
    const goods = mergeRewards(rewards);
    tellGoods(goods);
    UIManager.instance.hide(ViewModule.OPEN_GIFT_BOX);
    this._markStale();
    // An empty chest gets a warning in place of the reward view. That view also needs a used item
    // and a visible bag; `tellGoods` has run in either case.
    if (goods.length === 0) {
      warn('store.chest.empty');
    } else if (this._used && this.node.activeInScene) {
      UIManager.instance.open(ViewModule.CHEST_OPEN_VIEW, this._used, goods);
    }
  }

  private _onPassportUnlockNetworkCallback(answer: Answers['S_2_C_PASS_PORT_SENIOR_UNLOCK']): void {
    // The sign of `ep_id` decides between the two messages; the view below opens after both.
    if (answer.ep_id > 0) {
      inform('passport.unlock.success');
    } else {
      warn('passport.unlock.fail');
    }
    UIManager.instance.open(ViewModule.EMPEROR_EDICT_VIEW);
  }

  /** The model has taken the level over. */
  private _onEquipmentActionNetworkCallback(answer: Answers['S_2_C_EQUIPMENT_ACTION']): void {
    const { ret, ep_db_id, action_id, add_money } = answer;
    const item = Account.get().role.equipment.storeItemsList.get(ep_db_id);
    if (!item || ret !== ServerRetEnum.SUCCESS || !this.node.activeInScene) {
      return;
    }
    // Reached only for a successful action on an item that is still in the store list, while the
    // bag is visible.
    tellAction(item, action_id, add_money);
    this._markStale();
  }
}

/** Events that change the shelves. */
const CHANGES = [
  EventEnum.EQUIP_LOAD_FINISHED,
  EventEnum.EQUIP_CAST_EQUIPMENT,
  EventEnum.EQUIP_DELETE_FINISHED,
  EventEnum.EQUIP_INSTALL_EQUIPMENT,
  EventEnum.EQUIP_UNINSTALL_EQUIPMENT,
] as const;

/**
 * Sends the request to lower an item. Its result comes back through
 * `_onEquipmentActionNetworkCallback`, which tells the player and requests the rebuild.
 */
function lower({ dbId: ep_db_id }: EquipmentData): void {
  const request = { ep_db_id, action_id: EQUIP_ACTION.DEMOTION_ALL, is_force: 1, up_level: 1 };
  ask(Protocol.C_2_S_EQUIPMENT_ACTION, request, Protocol.S_2_C_EQUIPMENT_ACTION);
}
