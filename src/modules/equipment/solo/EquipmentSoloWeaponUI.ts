import { Account } from '@/cache/Account';
import type { EquipmentData } from '@/cache/EquipmentData';
import type { SoloWeaponChange } from '@/cache/SoloWeapons';
import { lockUntil } from '@/core/common/lockUntil';
import { shine } from '@/core/common/shine';
import { TableView } from '@/core/common/TableView';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { EQUIPMENT_LOCK_TYPE } from '@/core/enum/TypeEnum';
import { Button, Label, Node, RichText, ref, refs, type Toggle } from '@/engine';
import { Dragging } from '@/modules/formation/Dragging';
import { DrawQueue } from '@/modules/store/DrawQueue';
import { colorOf } from '@/modules/store/sellItem';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { ROOM_FOR_SOLO_WEAPONS } from '@/rules/items';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { warn, warnOf } from '@/utils/warn';
import { joinPieces } from '../exclusive/joinPieces';
import { EquipmentComposeItem } from './EquipmentComposeItem';
import type { EquipmentSoloWeaponItem } from './EquipmentSoloWeaponItem';
import { nameOfNext, SoloWeaponInfo } from './SoloWeaponInfo';

const { SUCCESS, FAILED } = ServerRetEnum;
const IN_ROW = 4;

const isTemporary = ({ expireTime }: EquipmentData) => expireTime > 0;

/**
 * The room with the lord's own weapons for single combat. They lie in the cupboard, are worn in three slots, and two
 * alike become a better one in the two others.
 */
export class EquipmentSoloWeaponUI extends UIView {
  _wornSlots = refs(EquipmentComposeItem);
  _compSlots = refs(EquipmentComposeItem);

  private _dragging = ref(Dragging, '.');
  private _list = ref(TableView, 'listNode/svList');
  private _none = ref(Node, 'listNode/none');
  private _count = ref(Label, 'listNode/count');
  private _btnGet = ref(Button, 'listNode/btnGet');
  private _btnGetTitle = ref(Label, 'listNode/btnGet/label');
  private _wornNode = ref(Node, 'midNode/node0');
  private _compNode = ref(Node, 'midNode/node1');
  private _comLb = ref(RichText, 'midNode/node1/comLb');
  private _btnUse = ref(Node, 'midNode/btnUse');
  private _btnUnEquip = ref(Node, 'midNode/btnUnEquip');
  private _btnPutIn = ref(Node, 'midNode/btnPutIn');
  private _btnTakeOut = ref(Node, 'midNode/btnTakeOut');
  private _btnOneKey = ref(Node, 'midNode/btnOneKey');
  private _info = ref(SoloWeaponInfo, 'nodeInfo');

  /** What lies in the cupboard: what stays, then what will expire, the soonest first. */
  private _weapons: readonly EquipmentData[] = [];
  private _weaponCount = 0;
  private _selectLeft: EquipmentData | null = null;
  private _selectComposeCom: EquipmentComposeItem | null = null;
  private readonly _draws = new DrawQueue();
  private _isStale = false;

  get weapons(): readonly EquipmentData[] {
    return this._weapons;
  }

  get chosen(): EquipmentData | null {
    return this._selectLeft;
  }

  override start(): void {
    super.start();
    this.on(EventEnum.EQUIP_SOLO_WEAPON_SELECTED_START, ({ itemData }) =>
      this._dragWeapon(itemData),
    );
    this.on(EventEnum.EQUIP_SOLO_WEAPON_SELECTED_END, this._selectWeapon);
    this.on(EventEnum.EQUIP_COMPOSE_ITEM_SELECTED_START, this._dragFromSlot);
    this.on(EventEnum.EQUIP_COMPOSE_ITEM_SELECTED_END, this._selectSlot);
    this.on(EventEnum.EQUIP_SOLO_WEAPON_CHANGED, this._onChanged);
    this.hear(Protocol.S_2_C_DRAW_EQUIPMENT, this._onDrawn);
    this.hear(Protocol.S_2_C_SALE_EQUIPMENT_FROM_WAREHOUSE, this._onSold);
    for (const event of CHANGES) {
      this.on(event, this._markStale);
    }
    this._compNode.active = false;
    this._showSlots();
    this._updateWeaponsList(true);
  }

  override update(seconds: number): void {
    super.update(seconds);
    if (this._isStale) {
      this._refresh();
    }
  }

  override onTabShown(): void {
    this._markStale();
  }

  override onRestart(): void {
    this._markStale();
  }

  private _markStale(): void {
    this._isStale = true;
  }

  /** Weapons have come or gone: what is chosen stays chosen as long as it exists. */
  private _refresh(): void {
    const chosen = this._selectLeft;
    this._showSlots();
    this._updateWeaponsList(false);
    this._choose(chosen && this._weapons.includes(chosen) ? chosen : (this._weapons[0] ?? null));
  }

  // The cupboard

  private _updateWeaponsList(reselects: boolean): void {
    this._isStale = false;
    const { equipment, gfItemId, compItemId } = Account.get().role;
    const inSlots = new Set([...gfItemId, ...compItemId]);
    this._weapons = [...equipment.soloWeaponsBagList.values()]
      .filter(({ dbId }) => !inSlots.has(dbId))
      .sort((one, other) => Math.max(0, one.expireTime) - Math.max(0, other.expireTime));
    this._weaponCount = this._weapons.filter((weapon) => !isTemporary(weapon)).length;
    this._selectLeft = null;
    const { y } = this._list.offset;
    this._list.init(Math.ceil(this._weapons.length / IN_ROW), this);
    this._list.scrollToOffset({ y });
    this._list.updateCells();
    this._none.active = this._weapons.length === 0;
    this._count.text = `${this._weaponCount}/${ROOM_FOR_SOLO_WEAPONS}`;
    this._btnGet.interactable = this._weaponCount < this._weapons.length;
    if (reselects) {
      this._choose(this._weapons[0] ?? null);
    }
  }

  private _selectWeapon({ itemData }: EquipmentSoloWeaponItem): void {
    if (itemData && itemData.dbId !== this._selectLeft?.dbId) {
      this._choose(itemData);
    }
  }

  private _choose(weapon: EquipmentData | null): void {
    this._selectLeft = weapon;
    this._list.reload();
    this._showInfo(weapon, true);
  }

  private _showInfo(item: EquipmentData | null, canSell: boolean): void {
    const isWaiting = item !== null && isTemporary(item);
    this._btnGetTitle.text = getText(`dialog.achievement.${isWaiting ? 'get' : 'oneKeyGet'}`);
    this._info.show(item, canSell);
    this._refreshRightButton();
  }

  private get _isEmpty(): boolean {
    return Account.get().role.equipment.soloWeaponsBagList.size === 0;
  }

  /** Whether one more weapon finds a place in the cupboard; if not, the player is told. */
  private _hasRoom(): boolean {
    const hasRoom = this._weaponCount < ROOM_FOR_SOLO_WEAPONS;
    if (!hasRoom) {
      warn('eq.utensils.notice4');
    }
    return hasRoom;
  }

  // The slots

  onPanel({ node }: Toggle): void {
    const isWorn = node.name === 'btn_0';
    this._wornNode.active = isWorn;
    this._compNode.active = !isWorn;
    this._selectComposeCom?.selectStatus(false);
    this._selectComposeCom = null;
    this._showSlots();
    this._refreshRightButton();
  }

  private get _shownSlots(): readonly EquipmentComposeItem[] {
    return this._wornNode.active ? this._wornSlots : this._compSlots;
  }

  private _showSlots(): void {
    const { gfItemId, compItemId } = Account.get().role;
    for (const slot of this._wornSlots) {
      slot.updateItem(gfItemId[slot.itemIndex] ?? 0);
    }
    for (const slot of this._compSlots) {
      slot.updateItem(compItemId[slot.itemIndex] ?? 0);
    }
  }

  private _selectSlot(slot: EquipmentComposeItem): void {
    if (this._selectComposeCom !== slot) {
      this._selectComposeCom?.selectStatus(false);
      this._selectComposeCom = slot;
    }
    if (slot.itemData) {
      this._showInfo(slot.itemData, false);
    }
    this._refreshRightButton();
  }

  private _refreshRightButton(): void {
    const isWorn = this._wornNode.active;
    const isFilled = Boolean(this._selectComposeCom?.itemData);
    const [first, second] = this._compSlots.map(({ itemData }) => itemData);
    this._comLb.node.active = Boolean(first && second);
    this._comLb.text = first ? getText('solo.makes', nameOfNext(first)) : '';
    this._btnUse.active = isWorn && !isFilled;
    this._btnUnEquip.active = isWorn && isFilled;
    this._btnOneKey.active = isWorn;
    this._btnPutIn.active = !isWorn;
    this._btnTakeOut.active = !isWorn;
  }

  // Wearing

  _useClickEvent(): void {
    if (this._isEmpty) {
      return;
    }
    if (this._selectComposeCom && this._selectLeft) {
      this._wear(this._selectComposeCom, this._selectLeft);
    } else {
      warn('weapon.solo.error1');
    }
  }

  private _wear({ itemIndex }: EquipmentComposeItem, { dbId }: EquipmentData): void {
    lockUntil(Protocol.S_2_C_EQUIP_GF_ITEM);
    Account.get().role.soloWeapons.wear(itemIndex, dbId);
  }

  _unEquipClickEvent(): void {
    if (this._isEmpty || !this._hasRoom()) {
      return;
    }
    if (this._selectComposeCom?.itemData) {
      this._takeOff(this._selectComposeCom);
    } else {
      warn('weapon.solo.error3');
    }
  }

  private _takeOff({ itemIndex }: EquipmentComposeItem): void {
    lockUntil(Protocol.S_2_C_UNEQUIP_GF_ITEM);
    Account.get().role.soloWeapons.takeOff(itemIndex);
  }

  // Composing

  _putInClickEvent(): void {
    if (this._isEmpty) {
      return;
    }
    if (this._selectComposeCom && this._selectLeft) {
      this._putIn(this._selectComposeCom, this._selectLeft);
    } else {
      warn('weapon.solo.error2');
    }
  }

  /** Only weapons that are alike go together. */
  private _putIn(target: EquipmentComposeItem, { dbId, id }: EquipmentData): void {
    const others = this._compSlots.filter((slot) => slot !== target);
    if (others.some(({ itemData }) => itemData && itemData.id !== id)) {
      warn('eq.utensils.notice2');
      return;
    }
    lockUntil(Protocol.S_2_C_COMPOSITE_PUTIN_ITEM);
    Account.get().role.soloWeapons.putIn(target.itemIndex, dbId);
  }

  _takeOutClickEvent(): void {
    if (!this._hasRoom()) {
      return;
    }
    if (this._selectComposeCom?.itemData) {
      this._takeOut(this._selectComposeCom);
    } else {
      warn('weapon.solo.error4');
    }
  }

  private _takeOut({ itemIndex }: EquipmentComposeItem): void {
    lockUntil(Protocol.S_2_C_COMPOSITE_TAKEOUT_ITEM);
    Account.get().role.soloWeapons.takeOut(itemIndex);
  }

  _composeClickEvent(): void {
    const [first, second] = this._compSlots.map(({ itemData }) => itemData);
    if (!first || !second) {
      return;
    }
    if (!nameOfNext(first)) {
      warn('general.solo.max.tip');
      return;
    }
    lockUntil(Protocol.S_2_C_COMPOSITE_ITEM);
    const items = { itemId1: first.dbId, itemId2: second.dbId };
    Connection.get().send(Protocol.C_2_S_COMPOSITE_ITEM, items);
  }

  _oneKeyClickEvent(): void {
    if (Account.get().role.equipment.soloWeaponsBagList.size > 1) {
      MessageBox.Show(getText('eq.auto.text1'), '', () => {
        lockUntil(Protocol.S_2_C_UPDATE_ONE_KEY_COMPOSITE_ITEM);
        Connection.get().send(Protocol.C_2_S_ONE_KEY_COMPOSITE_ITEM);
      });
    }
  }

  // Dragging

  private _dragWeapon(weapon: EquipmentData | null): void {
    if (weapon) {
      this._dragging.begin({
        picture: weapon.icon,
        places: () => this._shownSlots,
        drop: (slot) => {
          if (slot && this._wornNode.active) {
            this._wear(slot, weapon);
          } else if (slot) {
            this._putIn(slot, weapon);
          }
        },
      });
    }
  }

  /** Wherever it is dropped, it goes back into the cupboard. */
  private _dragFromSlot(slot: EquipmentComposeItem): void {
    const weapon = slot.itemData;
    if (weapon) {
      this._dragging.begin({
        picture: weapon.icon,
        origin: slot,
        places: () => [],
        drop: () => {
          if (!this._hasRoom()) {
            return;
          }
          if (this._wornNode.active) {
            this._takeOff(slot);
          } else {
            this._takeOut(slot);
          }
        },
      });
    }
  }

  // Answers

  /** The model has moved the weapons already. */
  private _onChanged({ ret, move, made = [] }: SoloWeaponChange): void {
    if (ret !== SUCCESS) {
      this._refuse(ret, move?.dbId === 0);
      return;
    }
    const joined = this._compSlots.filter(({ itemData }) => itemData);
    const pieces = joined.map(({ node, picturePath }) => ({ node, picturePath }));
    this._showSlots();
    this._updateWeaponsList(move?.slots === 'gfItemId' && move.dbId === 0);
    if (move) {
      const slots = move.slots === 'gfItemId' ? this._wornSlots : this._compSlots;
      this._tellMove(slots[move.slot], move.dbId);
    } else if (this._compNode.active) {
      joinPieces(pieces, this._compSlots[0].node);
    } else if (made.length > 0) {
      shine(this._list.node, '34-Develop');
    } else {
      warn('solo.nothing');
    }
    this._refreshRightButton();
  }

  private _tellMove(slot: EquipmentComposeItem, dbId: number): void {
    if (dbId !== 0) {
      shine(slot.node, '26-Adorn');
    }
    if (dbId !== 0 && this._wornSlots.includes(slot)) {
      slot.headClickEvent();
    }
  }

  private _refuse(ret: number, isWayBack: boolean): void {
    if (!isWayBack) {
      warn('eq.utensils.notice2');
    } else {
      warn(ret === FAILED ? 'eq.uneqfailed' : 'tower.enter.notice36');
    }
  }

  // Weapons that wait for room, and sales

  _getClickEvent(): void {
    if (!this._hasRoom()) {
      return;
    }
    const room = ROOM_FOR_SOLO_WEAPONS - this._weaponCount;
    const waiting = this._weapons.filter(isTemporary).slice(0, room);
    const chosen = this._selectLeft;
    const wanted = chosen && isTemporary(chosen) ? [chosen] : waiting;
    this._draws.begin(wanted.map(({ dbId }) => dbId));
  }

  /** The bag and the flags hear the same answers. */
  private _onDrawn({ ret, ep_db_id }: Answers['S_2_C_DRAW_EQUIPMENT']): void {
    if (!Account.get().role.equipment.soloWeaponsBagList.has(ep_db_id)) {
      return;
    }
    if (ret !== SUCCESS) {
      this._draws.end();
    } else if (!this._draws.goOn()) {
      this._updateWeaponsList(true);
    }
  }

  _sellClickEvent(): void {
    const { item } = this._info;
    if (!item) {
      return;
    }
    if (item.leaveType !== EQUIPMENT_LOCK_TYPE.UNLOCK) {
      warn('eq.locking.error1');
      return;
    }
    const name = getText('warehouse.equip.operation.color', colorOf(item), item.name);
    const question = getText('lk.appiont.text1') + name + getText('lk.appiont.text2');
    MessageBox.Show(question, '', () => {
      lockUntil(Protocol.S_2_C_SALE_EQUIPMENT_FROM_WAREHOUSE);
      const sale = { ep_db_id: item.dbId, num: 1 };
      Connection.get().send(Protocol.C_2_S_SALE_EQUIPMENT_FROM_WAREHOUSE, sale);
    });
  }

  private _onSold({ ret, ep_db_id }: Answers['S_2_C_SALE_EQUIPMENT_FROM_WAREHOUSE']): void {
    if (ret === SUCCESS) {
      this._markStale();
    } else if (Account.get().role.equipment.soloWeaponsBagList.has(ep_db_id)) {
      warnOf(getText('area.sell') + getText('lk.appiont.text5'));
    }
  }
}

/** What brings weapons or takes them. */
const CHANGES = [
  EventEnum.EQUIP_ADD_NEW_EQUIPMENT,
  EventEnum.EQUIP_LOAD_FINISHED,
  EventEnum.EQUIP_SOLO_WEAPON_SELL,
] as const;
