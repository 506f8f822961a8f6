/*
 * Connects the cupboard list, the slots and the info panel of the solo weapons, and turns taps,
 * drags and server answers into updates of the three. Weapons come from the lord's bag; those
 * whose ids are in a slot are left out of the list. Moves go through SoloSlots to the model, and
 * the view redraws when the change event comes back. Other gains and losses pass through
 * _markStale to _refresh, which rebuilds everything while keeping the selection where it can. The
 * weapon in the info panel may differ from the chosen one, as it can also lie in a slot.
 */
import { Account } from '@/cache/account/Account';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import type { SoloWeaponChange } from '@/cache/equipment/SoloWeapons';
import { ask } from '@/core/common/ask';
import { shine } from '@/core/common/shine';
import { TableView } from '@/core/common/TableView';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { EQUIPMENT_LOCK_TYPE } from '@/core/enum/TypeEnum';
import { Button, Label, Node, ref } from '@/engine';
import { Dragging } from '@/modules/formation/Dragging';
import { DrawQueue } from '@/modules/store/DrawQueue';
import { isDrawable, isTemporary, lockOf } from '@/modules/store/itemRules';
import { colorOf } from '@/modules/store/sellItem';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { ROOM_FOR_SOLO_WEAPONS } from '@/rules/items';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { warn, warnOf } from '@/utils/warn';
import type { EquipmentComposeItem } from './EquipmentComposeItem';
import type { EquipmentSoloWeaponItem } from './EquipmentSoloWeaponItem';
import { type SoloRoom, SoloSlots } from './SoloSlots';
import { SoloWeaponInfo } from './SoloWeaponInfo';

const { SUCCESS, FAILED } = ServerRetEnum;
const IN_ROW = 4;

/** The room with the lord's own weapons for single combat: those in the cupboard, and those in his slots. */
export class EquipmentSoloWeaponUI extends UIView implements SoloRoom {
  private _dragging = ref(Dragging, '.');
  private _list = ref(TableView, 'listNode/svList');
  private _none = ref(Node, 'listNode/none');
  private _count = ref(Label, 'listNode/count');
  private _btnGet = ref(Button, 'listNode/btnGet');
  private _btnGetTitle = ref(Label, 'listNode/btnGet/label');
  private _slots = ref(SoloSlots, 'midNode');
  private _info = ref(SoloWeaponInfo, 'nodeInfo');

  /** Weapons in the cupboard: permanent ones, then those that expire, the earliest first. */
  private _weapons: readonly EquipmentData[] = [];
  /**
   * Permanent weapons only: temporary ones are listed but take up no room, so this can be smaller
   * than the length of _weapons.
   */
  private _weaponCount = 0;
  private _chosen: EquipmentData | null = null;
  private readonly _draws = new DrawQueue();

  get weapons(): readonly EquipmentData[] {
    return this._weapons;
  }

  get chosen(): EquipmentData | null {
    return this._chosen;
  }

  override start(): void {
    super.start();
    this.on(EventEnum.EQUIP_SOLO_WEAPON_SELECTED_START, this._dragWeapon);
    this.on(EventEnum.EQUIP_SOLO_WEAPON_SELECTED_END, this._selectWeapon);
    this.on(EventEnum.EQUIP_COMPOSE_ITEM_SELECTED_START, this._dragFromSlot);
    // SoloSlots listens to the same event: it moves the mark and switches its buttons, while this
    // view shows the weapon.
    this.on(EventEnum.EQUIP_COMPOSE_ITEM_SELECTED_END, this._selectSlot);
    this.on(EventEnum.EQUIP_SOLO_WEAPON_CHANGED, this._onChanged);
    this.hear(Protocol.S_2_C_DRAW_EQUIPMENT, this._onDrawn);
    this.hear(Protocol.S_2_C_SALE_EQUIPMENT_FROM_WAREHOUSE, this._onSold);
    for (const event of CHANGES) {
      this.on(event, this._markStale);
    }
    // The slots read chosen and hasRoom from this view when their buttons are pressed, so they
    // need it before the player can use them.
    this._slots.init(this);
    this._markStale();
  }

  override onTabShown(): void {
    this._markStale();
  }

  override onRestart(): void {
    this._markStale();
  }

  private _markStale(): void {
    this.soon(this._refresh);
  }

  /** Weapons have come or gone: what is chosen or looked at stays so as long as it exists. */
  private _refresh(): void {
    // Both must be read before the list is rebuilt: _updateWeaponsList clears _chosen, and _choose
    // puts another weapon into the info panel.
    const { _chosen: chosen } = this;
    const { item: shown } = this._info;
    const { gfItemId, compItemId } = Account.get().role;
    this._slots.showSlots();
    this._updateWeaponsList(false);
    this._choose(chosen && this._weapons.includes(chosen) ? chosen : (this._weapons[0] ?? null));
    // _choose has just shown a weapon of the cupboard. If the panel showed one that is still in a
    // slot, it is put back, without the option to sell.
    if (shown && [...gfItemId, ...compItemId].includes(shown.dbId)) {
      this._showInfo(shown, false);
    }
  }

  // The cupboard

  private _updateWeaponsList(reselects: boolean): void {
    const { equipment, gfItemId, compItemId } = Account.get().role;
    const inSlots = new Set([...gfItemId, ...compItemId]);
    this._weapons = [...equipment.soloWeaponsBagList.values()]
      .filter(({ dbId }) => !inSlots.has(dbId))
      .sort((one, other) => Math.max(0, one.expireTime) - Math.max(0, other.expireTime));
    this._weaponCount = this._weapons.filter((weapon) => !isTemporary(weapon)).length;
    // Callers have to choose again afterwards, through reselects or on their own; until then
    // nothing is chosen.
    this._chosen = null;
    // Kept across init, so that the player's place in the list is not lost when a weapon comes or
    // goes.
    const { y } = this._list.offset;
    // The table counts rows, not weapons: 9 weapons need 3 rows of four.
    this._list.init(Math.ceil(this._weapons.length / IN_ROW), this);
    this._list.scrollToOffset({ y });
    this._list.updateCells();
    this._none.active = this._weapons.length === 0;
    this._count.text = `${this._weaponCount}/${ROOM_FOR_SOLO_WEAPONS}`;
    // The list is longer than the count of permanent weapons exactly when a temporary one is in
    // it, and only then is there something to get.
    this._btnGet.interactable = this._weaponCount < this._weapons.length;
    if (reselects) {
      this._choose(this._weapons[0] ?? null);
    }
  }

  /**
   * Also warns when the cupboard is full, so it belongs in answers to a player's action, not in
   * display code.
   */
  hasRoom(): boolean {
    const hasRoom = this._weaponCount < ROOM_FOR_SOLO_WEAPONS;
    if (!hasRoom) {
      warn('eq.utensils.notice4');
    }
    return hasRoom;
  }

  // Selection

  private _selectWeapon({ itemData }: EquipmentSoloWeaponItem): void {
    if (itemData && itemData.dbId !== this._chosen?.dbId) {
      this._choose(itemData);
    }
  }

  private _choose(weapon: EquipmentData | null): void {
    // Set before the reload, so that rows drawn by it can already read the new choice.
    this._chosen = weapon;
    this._list.reload();
    this._showInfo(weapon, true);
  }

  private _selectSlot({ itemData }: EquipmentComposeItem): void {
    // A tap on an empty slot leaves the info panel as it is.
    if (itemData) {
      this._showInfo(itemData, false);
    }
  }

  private _showInfo(item: EquipmentData | null, canSell: boolean): void {
    const isWaiting = item !== null && isTemporary(item);
    // The button speaks of a single weapon while a temporary one is shown, and of getting several
    // at once otherwise, including when nothing is shown.
    this._btnGetTitle.text = getText(`dialog.achievement.${isWaiting ? 'get' : 'oneKeyGet'}`);
    this._info.show(item, canSell);
  }

  /**
   * Updates the selection: what is shown is chosen if it lies in the cupboard, and a new weapon replaces the ones that it
   * was made from.
   */
  private _followInfo(made: number): void {
    const { allEquipList } = Account.get().role.equipment;
    // After a composition the parts are gone from allEquipList, so the lookup of the shown weapon
    // fails and the new one takes its place. If a weapon that was not used up is shown, it stays.
    const item = allEquipList.get(this._info.item?.dbId ?? 0) ?? allEquipList.get(made) ?? null;
    if (item && this._weapons.includes(item)) {
      this._choose(item);
    } else {
      this._showInfo(item, false);
    }
  }

  // Dragging

  private _dragWeapon({ itemData: weapon }: EquipmentSoloWeaponItem): void {
    if (weapon) {
      this._dragging.begin({
        picture: weapon.icon,
        // A function, so the slots can be taken from the page that is visible when they are
        // needed.
        places: () => this._slots.shown,
        // Dropped beside the slots there is no slot, and nothing happens.
        drop: (slot) => slot && this._slots.receive(slot, weapon),
      });
    }
  }

  /** Wherever it is dropped, it goes back into the cupboard. */
  private _dragFromSlot(slot: EquipmentComposeItem): void {
    if (slot.itemData) {
      this._dragging.begin({
        picture: slot.itemData.icon,
        origin: slot,
        places: () => [],
        // Room is checked before the release; a full cupboard gives a warning and the weapon stays
        // in its slot.
        drop: () => this.hasRoom() && this._slots.release(slot),
      });
    }
  }

  // Answers

  /** The model has moved the weapons already. */
  private _onChanged(change: SoloWeaponChange): void {
    const { ret, move, made } = change;
    // A move with dbId 0 empties a slot; any other id fills one. This decides both the warning and
    // the reselection below.
    const isTakenOut = move?.dbId === 0;
    if (ret !== SUCCESS) {
      const wayBack = ret === FAILED ? 'eq.uneqfailed' : 'tower.enter.notice36';
      warn(isTakenOut ? wayBack : 'eq.utensils.notice2');
      return;
    }
    // Comes before _followInfo, which looks for the shown weapon in _weapons. Only taking off a
    // worn weapon selects the first of the list; in other cases the choice is left to _followInfo.
    this._updateWeaponsList(isTakenOut && move?.slots === 'gfItemId');
    this._slots.follow(change);
    this._followInfo(made?.[0] ?? 0);
    // made is absent when the change was no composition, empty when composing yielded nothing, and
    // otherwise holds the ids of the new weapons.
    if (made?.length === 0) {
      warn('solo.nothing');
    } else if (made) {
      shine(this._count.node);
    }
  }

  // Weapons that wait for room, and sales

  _getClickEvent(): void {
    if (!this.hasRoom()) {
      return;
    }
    const room = ROOM_FOR_SOLO_WEAPONS - this._weaponCount;
    const waiting = this._weapons.filter(isDrawable).slice(0, room);
    const { _chosen: chosen } = this;
    // A chosen temporary weapon is fetched alone. Otherwise the drawable ones go in list order,
    // those that expire first leading, and no more than fit: with 3 places left, at most 3.
    const wanted = chosen && isTemporary(chosen) ? [chosen] : waiting;
    this._draws.begin(wanted.map(({ dbId }) => dbId));
  }

  /** The bag and the flags hear the same answers. */
  private _onDrawn({ ret, ep_db_id }: Answers['S_2_C_DRAW_EQUIPMENT']): void {
    if (!Account.get().role.equipment.soloWeaponsBagList.has(ep_db_id)) {
      return;
    }
    // A success lets the queue go on to the next weapon; a failure drops the rest of it.
    if (ret === SUCCESS) {
      this._draws.goOn();
    } else {
      this._draws.end();
    }
    this._markStale();
  }

  _sellClickEvent(): void {
    const { item } = this._info;
    if (!item) {
      return;
    }
    if (lockOf(item) !== EQUIPMENT_LOCK_TYPE.UNLOCK) {
      warn('eq.locking.error1');
      return;
    }
    const name = getText('warehouse.equip.operation.color', colorOf(item), item.name);
    const question = getText('lk.appiont.text1') + name + getText('lk.appiont.text2');
    MessageBox.Show(question, '', () => {
      // Uses the item from the moment of the tap, so a change of the info panel while the question
      // is open does not change what is sold.
      const sale = { ep_db_id: item.dbId, num: 1 };
      ask(
        Protocol.C_2_S_SALE_EQUIPMENT_FROM_WAREHOUSE,
        sale,
        Protocol.S_2_C_SALE_EQUIPMENT_FROM_WAREHOUSE,
      );
    });
  }

  private _onSold({ ret, ep_db_id }: Answers['S_2_C_SALE_EQUIPMENT_FROM_WAREHOUSE']): void {
    if (ret === SUCCESS) {
      // A sale of something else merely causes a redraw here, whereas the warning below is limited
      // to ids of solo weapons.
      this._markStale();
    } else if (Account.get().role.equipment.soloWeaponsBagList.has(ep_db_id)) {
      warnOf(getText('area.sell') + getText('lk.appiont.text5'));
    }
  }
}

/** Events that add or remove weapons. */
const CHANGES = [
  EventEnum.EQUIP_ADD_NEW_EQUIPMENT,
  EventEnum.EQUIP_LOAD_FINISHED,
  EventEnum.EQUIP_SOLO_WEAPON_SELL,
] as const;
