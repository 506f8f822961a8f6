import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { announce } from '@/core/common/announce';
import { ask } from '@/core/common/ask';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { INSTALL_TYPE, ITEM_TYPE } from '@/core/enum/ItemEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { type Answer, Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { EquipmentBaseInfo } from '@/network/protocol/ProtocolEquipment';
import { DialogUtil } from '@/utils/DialogUtil';
import { warn } from '@/utils/warn';
import { type BaseInfo, EquipmentData } from './EquipmentData';
import { EquipmentSources } from './EquipmentSources';
import { askForDetails } from './equipmentDetails';

type Items = Map<number, EquipmentData>;

/** New item in the place of a cast one: its id, its kind and its level. */
interface CastChange {
  src_eq_id: number;
  ep_id: number;
  ep_template_id: number;
  ep_level: number;
}

const NOBODY = 0;
/** The answer to a flag's step that has cost it a level. */
export const FLAG_DAMAGED = 2;
/** Bytes of an item in the list of all, and of the message's id, which its length counts too. */
const ITEM_BYTES = 20;
const ID_BYTES = 4;

const isFlag = ({ type }: EquipmentData) => type === ITEM_TYPE.ITEM_FLAG;
const isWearable = ({ type }: EquipmentData) =>
  (type >= ITEM_TYPE.ITEM_WEAPON && type <= ITEM_TYPE.ITEM_JEWELRY) || type === ITEM_TYPE.ITEM_FLAG;
const isSoloWeapon = ({ type }: EquipmentData) =>
  type >= ITEM_TYPE.ITEM_HIDDEN_WEAPON && type <= ITEM_TYPE.ITEM_ARMOUR;

/**
 * Items of the player, sorted by kind and place. The lists are updated, and share the same records;
 * unless their names say otherwise they are keyed by the items' ids.
 */
export class Equipment extends EquipmentSources {
  readonly allEquipList: Items = new Map();
  /** Items of each general by item type. */
  readonly equipWearList = new Map<number, Items>();
  /** Items for generals that nobody wears. */
  readonly equipBagList: Items = new Map();
  /** The battle flags that nobody carries. */
  readonly flagsBagList: Items = new Map();
  /** Materials for casting, by their kind. */
  readonly castItemList: Items = new Map();
  /** Weapons for single combat. */
  readonly soloWeaponsBagList: Items = new Map();
  /** Flags and all goods that are no equipment. */
  readonly itemList: Items = new Map();
  /** Items in the bag. */
  readonly storeItemsList: Items = new Map();

  private readonly _equipList: Items = new Map();
  /** Sorting waits until somebody looks: many items may come at once. */
  private _isInOrder = true;
  /** Whose equipment is being exchanged, and whether with the flags. */
  private _exchangeGeneralId1 = NOBODY;
  private _exchangeGeneralId2 = NOBODY;
  private _exchangeFlag = 0;
  /** The items named since the present load began. */
  private _loaded: Set<number> | null = null;

  constructor(name = 'Equipment') {
    super(name);
    this.hear(Protocol.S_2_C_EQUIPMENT_LOADALL_BEGIN, this._onEquipmentLoadBegin);
    this.hear(Protocol.S_2_C_EQUIPMENT_LOADALL, this._onEquipmentLoading);
    this.hear(Protocol.S_2_C_EQUIPMENT_LOADALL_END, this._onEquipmentLoadEnd);
    this.hear(Protocol.S_2_C_ADD_NEW_EQUIPMENT, this._onAddNewEquipment);
    this.hear(Protocol.S_2_C_ITEM_CHAGE_RES, this._onInstallEquipment);
    this.hear(Protocol.S_2_C_EXCHANGE_ITEM, this._onExchangeEquipments);
    this.hear(Protocol.S_2_C_LOAD_SINGLE_EQUIPMENT_INFO, this._onSingleEquipment);
    this.hear(Protocol.S_2_C_EQUIP_BIND, this._onBindEquipment);
    this.hear(Protocol.S_2_C_EQUIPMENT_DELETE, this._onStoreDeleteItem);
    this.hear(Protocol.S_2_C_EQUIPMENT_EXTRA_ENCHANTING, this._onEnchantingEquipment);
    this.hear(Protocol.S_2_C_EQUIPMENT_EXTRA_WASHING_ITEMS, this._onEnchantWashItems);
    this.hear(Protocol.S_2_C_EQUIPMENT_EXTRA_WASHING_LOCK, this._onLockAttrNetBack);
    this.hear(Protocol.S_2_C_ETCHED_HOUSE_CASTING, this._onCastEquipment);
    this.hear(Protocol.S_2_C_EQUIPMENT_ACTION, this._onEquipmentActionCallBack);
    this.hear(Protocol.S_2_C_BATTLE_FLAG_UPGRADE, this._onFlagRaised);
    this.hear(Protocol.S_2_C_BATTLE_FLAG_SELL, this._onFlagSold);
    this.hear(Protocol.S_2_C_BUY_EQUIPMENT, this.onBuyEquipment);
    this.hear(Protocol.S_2_C_MEDAL_GET, this._onMedalGetCallBack);
    this.hear(Protocol.S_2_C_EQUIPMENT_EXTRA_CHANGE_NEW, this._onChangeEqNew);
  }

  // Queries

  /** Items that generals wear or could wear, including flags, the best first. */
  get equipList(): Items {
    if (!this._isInOrder) {
      this._isInOrder = true;
      sort(
        this._equipList,
        (one, other) =>
          other.qualityType - one.qualityType ||
          other.needLvl - one.needLvl ||
          other.type - one.type,
      );
    }
    return this._equipList;
  }

  getEquipsByGeneralID(id: number): Items | undefined {
    return this.equipWearList.get(id);
  }

  /** New list of the bag's items of one type that generals can wear. */
  getEquipsByType(type: ITEM_TYPE): Items {
    return new Map([...this.equipBagList].filter(([, item]) => item.type === type));
  }

  /** Counts the cells of the bag that are taken. What will expire waits outside of them. */
  updateUsedWarehouseNum(): void {
    let used = 0;
    for (const { expireTime } of this.storeItemsList.values()) {
      used += expireTime > 0 ? 0 : 1;
    }
    Account.get().role.usedWarehouseNum = used;
  }

  /** The best grade first, and of equals the newest. */
  sortSoloWeaponList(): void {
    sort(
      this.soloWeaponsBagList,
      (one, other) => other.jsonLevel - one.jsonLevel || other.dbId - one.dbId,
    );
  }

  // Changes by other features

  addItem(info: BaseInfo, is_sort = true): void {
    this._file(info)._loadSingleEquipInfo();
    this._isInOrder &&= !is_sort;
    this.updateUsedWarehouseNum();
  }

  /** Takes an item away; of materials for casting only one. */
  deleteItem(dbId: number): void {
    const item = this.allEquipList.get(dbId);
    if (!item) {
      return;
    }
    if (item.type === ITEM_TYPE.ITEM_CAST_MATERIALS) {
      this._useCastMaterial(item);
    } else {
      this._remove(item);
    }
    if (isWearable(item)) {
      EventCenter.instance.emit(EventEnum.REFRESH_EQUIPMENT_LIST);
    }
    this.updateUsedWarehouseNum();
  }

  /** Puts what was cast in the place of the item that it was made from. */
  amendEquipmentData({ src_eq_id, ep_id, ep_template_id, ep_level }: CastChange): void {
    const former = this._equipList.get(src_eq_id);
    if (!former) {
      return;
    }
    this._remove(former);
    this.addItem({
      ep_db_id: ep_id,
      ep_id: ep_template_id,
      ep_fighter_id: former.generalId,
      ep_expire_time: former.expireTime,
      ep_level,
    });
  }

  onBuyEquipment(answer: Answers['S_2_C_BUY_EQUIPMENT']): void {
    const { ret, equipmentId, equipmentTypeId, left_num } = answer;
    if (ret !== ServerRetEnum.SUCCESS) {
      return;
    }
    const held = this.allEquipList.get(Number(equipmentId));
    if (held) {
      held.leftNum = left_num;
      return;
    }
    this.addItem({
      ep_db_id: Number(equipmentId),
      ep_id: Number(equipmentTypeId),
      ep_fighter_id: NOBODY,
      ep_expire_time: -1,
      ep_level: 1,
      left_num,
    });
  }

  /** A sold stack may leave a rest in the bag; a battle flag is sold whole. */
  onSellEquipment(answer: Answers['S_2_C_BATTLE_FLAG_SELL'], isFlagSale: true): void;
  onSellEquipment(answer: Answers['S_2_C_SALE_EQUIPMENT_FROM_WAREHOUSE'], isFlagSale?: false): void;
  onSellEquipment(
    answer: Answers['S_2_C_BATTLE_FLAG_SELL' | 'S_2_C_SALE_EQUIPMENT_FROM_WAREHOUSE'],
  ): void {
    if (answer.ret !== ServerRetEnum.SUCCESS) {
      return;
    }
    const [dbId, left] = 'eqId' in answer ? [answer.eqId, 0] : [answer.ep_db_id, answer.left_num];
    this._keep(dbId, left);
    this.updateUsedWarehouseNum();
  }

  /** Lets two generals change their equipment, and their flags if the last value is not 0. */
  exchangeEquipments(generalId1: number, generalId2: number, exchangeFlag: number): void {
    this._exchangeGeneralId1 = generalId1;
    this._exchangeGeneralId2 = generalId2;
    this._exchangeFlag = exchangeFlag;
    const request = { generalId1, generalId2, exchangeFlag };
    ask(Protocol.C_2_S_EXCHANGE_ITEM, request, Protocol.S_2_C_EXCHANGE_ITEM);
  }

  // The lists

  /** Files an item where it belongs. One that was told before keeps its record, which screens may show. */
  private _file(info: BaseInfo): EquipmentData {
    const known = this.allEquipList.get(info.ep_db_id);
    if (known) {
      this._remove(known);
    }
    const item = known ?? new EquipmentData();
    item.updateBaseInfo(info);
    this._loaded?.add(item.dbId);

    const { dbId, generalId, type } = item;
    if (isWearable(item)) {
      this._equipList.set(dbId, item);
      if (generalId > NOBODY) {
        this._wornBy(generalId).set(type, item);
      } else {
        this.equipBagList.set(dbId, item);
      }
    }
    if (isFlag(item) && generalId <= NOBODY) {
      this.flagsBagList.set(dbId, item);
    }
    const isKept = (this.castItemList.get(item.id)?.expireTime ?? 1) <= 0;
    if (type === ITEM_TYPE.ITEM_CAST_MATERIALS && !(isKept && item.expireTime > 0)) {
      this.castItemList.set(item.id, item);
    }
    if (isSoloWeapon(item)) {
      this.soloWeaponsBagList.set(dbId, item);
    }
    if (type > ITEM_TYPE.ITEM_ARMOUR) {
      this.itemList.set(dbId, item);
    }
    this.allEquipList.set(dbId, item);
    if (this._isStored(item)) {
      this.storeItemsList.set(dbId, item);
    }
    return item;
  }

  private _isStored(item: EquipmentData): boolean {
    const { compItemId, gfItemId } = Account.get().role;
    const isInSlot = compItemId.includes(item.dbId) || gfItemId.includes(item.dbId);
    return !isInSlot && item.generalId <= NOBODY && !isFlag(item) && !isSoloWeapon(item);
  }

  /** Takes an item out of every list that holds it. */
  private _remove(item: EquipmentData): void {
    const { dbId } = item;
    for (const items of [
      this.allEquipList,
      this._equipList,
      this.equipBagList,
      this.flagsBagList,
      this.soloWeaponsBagList,
      this.itemList,
      this.storeItemsList,
    ]) {
      items.delete(dbId);
    }
    // The slot for this kind may contain another item by now.
    if (this.castItemList.get(item.id) === item) {
      this.castItemList.delete(item.id);
    }
    const worn = this.equipWearList.get(item.generalId);
    if (worn?.get(item.type) === item) {
      worn.delete(item.type);
    }
  }

  /** Sets the remaining number of an item. */
  private _keep(dbId: number, count: number): void {
    const item = this.allEquipList.get(dbId);
    if (item && count > 0) {
      item.leftNum = count;
    } else if (item) {
      this._remove(item);
    }
  }

  private _useCastMaterial(item: EquipmentData): void {
    const stack = this.castItemList.get(item.id);
    if (stack && this.storeItemsList.has(item.dbId)) {
      this._keep(stack.dbId, stack.leftNum - 1);
    }
  }

  /** Items of a general; creates the list if it is missing. */
  private _wornBy(generalId: number): Items {
    const worn = this.equipWearList.get(generalId) ?? new Map();
    this.equipWearList.set(generalId, worn);
    return worn;
  }

  // Loading

  /** After a lost link all comes once more. What is there stays in sight until it is known what has gone. */
  private _onEquipmentLoadBegin(_answer: Answers['S_2_C_EQUIPMENT_LOADALL_BEGIN']): void {
    this._loaded = new Set();
  }

  private _onEquipmentLoading({ data_len, pp }: Answer<Answers['S_2_C_EQUIPMENT_LOADALL']>): void {
    const bytes = Math.min(data_len - ID_BYTES, pp.readAvailable);
    for (let left = bytes; left >= ITEM_BYTES; left -= ITEM_BYTES) {
      const item = this._file(Connection.get().parsePacket(EquipmentBaseInfo, pp));
      if (item.isLookedAt) {
        item._loadSingleEquipInfo();
      }
    }
    this._isInOrder = false;
    this.updateUsedWarehouseNum();
  }

  private _onEquipmentLoadEnd(_answer: Answers['S_2_C_EQUIPMENT_LOADALL_END']): void {
    const loaded = this._loaded;
    this._loaded = null;
    if (!loaded) {
      return;
    }
    for (const item of [...this.allEquipList.values()]) {
      if (!loaded.has(item.dbId)) {
        this._remove(item);
      }
    }
    this.updateUsedWarehouseNum();
    EventCenter.instance.emit(EventEnum.EQUIP_LOAD_FINISHED);
  }

  private _onAddNewEquipment(info: Answers['S_2_C_ADD_NEW_EQUIPMENT']): void {
    this.addItem(info);
    const item = this.allEquipList.get(info.ep_db_id);
    EventCenter.instance.emit(EventEnum.EQUIP_ADD_NEW_EQUIPMENT, item);
    if (item?.type === ITEM_TYPE.ITEM_NEW_ROLE_GENERAL_BOX && item.expireTime <= 0) {
      DialogUtil.showSpecialDialog(ViewModule.COLLECTED_GENERAL_VIEW, null, item.dbId);
    }
  }

  private _onSingleEquipment(info: Answers['S_2_C_LOAD_SINGLE_EQUIPMENT_INFO']): void {
    const item = this.allEquipList.get(info.ep_db_id);
    if (!item) {
      return;
    }
    item.updateSingleEquipment(info);
    EventCenter.instance.emit(EventEnum.EQUIP_LOAD_SINGLE_EQUIPMENT, item);
    if (info.is_new !== 0) {
      EventCenter.instance.emit(EventEnum.EQUIP_FLAG_SHOW_NEW);
    }
  }

  // Putting on and taking off

  private _onInstallEquipment(answer: Answers['S_2_C_ITEM_CHAGE_RES']): void {
    switch (answer.ret) {
      case INSTALL_TYPE.EQUIP:
        this._putOn(answer);
        break;
      case INSTALL_TYPE.UN_EQUIP:
        this._takeOff(answer);
        break;
      case INSTALL_TYPE.FULL_1:
      case INSTALL_TYPE.FULL_2:
        warn('eq.uneqfailed');
        break;
      case INSTALL_TYPE.BED:
        warn('equip.error.tip.1');
    }
  }

  private _putOn(answer: Answers['S_2_C_ITEM_CHAGE_RES']): void {
    const { genaral_id: general_id, req_item_id, effect_item_id } = answer;
    const item = this._equipList.get(req_item_id);
    if (!item) {
      return;
    }
    const displaced = this._equipList.get(effect_item_id);
    if (displaced) {
      this._putIntoBag(displaced);
    }
    item.generalId = general_id;
    this._wornBy(general_id).set(item.type, item);
    for (const items of [this.equipBagList, this.flagsBagList, this.storeItemsList]) {
      items.delete(item.dbId);
    }
    this.updateUsedWarehouseNum();
    const event = { equip_data: item, type: item.type, general_id };
    EventCenter.instance.emit(EventEnum.EQUIP_INSTALL_EQUIPMENT, event);
  }

  private _takeOff(answer: Answers['S_2_C_ITEM_CHAGE_RES']): void {
    const { genaral_id: general_id, req_item_id: id, effect_item_id } = answer;
    const ALL = CommonConfig.GENERAL_MAX_VALUE_ID;
    const isAll = id === ALL && effect_item_id === ALL;
    const asked = this._equipList.get(id);
    const items = isAll ? [...(this.equipWearList.get(general_id)?.values() ?? [])] : [asked];
    const [equip_data] = items;
    if (!equip_data) {
      return;
    }
    for (const item of items) {
      if (item) {
        this._putIntoBag(item);
      }
    }
    const type = isAll ? ALL : equip_data.type;
    const event = { id, type, equip_data, general_id };
    EventCenter.instance.emit(EventEnum.EQUIP_UNINSTALL_EQUIPMENT, event);
  }

  private _putIntoBag(item: EquipmentData): void {
    this.equipWearList.get(item.generalId)?.delete(item.type);
    item.generalId = NOBODY;
    this.equipBagList.set(item.dbId, item);
    const bag = isFlag(item) ? this.flagsBagList : this.storeItemsList;
    bag.set(item.dbId, item);
    this.updateUsedWarehouseNum();
  }

  private _onExchangeEquipments({ ret }: Answers['S_2_C_EXCHANGE_ITEM']): void {
    const [first, second] = [this._exchangeGeneralId1, this._exchangeGeneralId2];
    if (ret !== ServerRetEnum.SUCCESS || first === NOBODY) {
      return;
    }
    const worn = [...this._wornBy(first).values(), ...this._wornBy(second).values()];
    this.equipWearList.set(first, new Map());
    this.equipWearList.set(second, new Map());
    for (const item of worn) {
      if (this._exchangeFlag !== 0 || !isFlag(item)) {
        item.generalId = item.generalId === first ? second : first;
      }
      this._wornBy(item.generalId).set(item.type, item);
    }
    this._exchangeGeneralId1 = NOBODY;
    this._exchangeGeneralId2 = NOBODY;
    EventCenter.instance.emit(EventEnum.EQUIP_EXCHANGE_EQUIPMENT_DATA);
  }

  // Changes of single items

  private _onBindEquipment(answer: Answers['S_2_C_EQUIP_BIND']): void {
    const item = this.allEquipList.get(answer.eqid);
    if (item) {
      item.updateLockType(answer.leavetime, answer.bindtype);
      EventCenter.instance.emit(EventEnum.EQUIP_BIND_EQUIPMENT);
    }
  }

  /** A count equal to the known one means the whole stack. */
  private _onStoreDeleteItem({ ep_db_id, left_num }: Answers['S_2_C_EQUIPMENT_DELETE']): void {
    const stored = this.storeItemsList.get(ep_db_id);
    const isRest = left_num > 0 && left_num !== stored?.leftNum;
    if (stored && isRest) {
      stored.leftNum = left_num;
    } else if (!isRest) {
      this._keep(ep_db_id, 0);
      Account.get().role.usedWarehouseNum -= stored && stored.expireTime <= 0 ? 1 : 0;
    }
    EventCenter.instance.emit(EventEnum.EQUIP_LOAD_FINISHED);
    EventCenter.instance.emit(EventEnum.EQUIP_DELETE_FINISHED, stored);
  }

  private _onEnchantingEquipment(info: Answers['S_2_C_EQUIPMENT_EXTRA_ENCHANTING']): void {
    const item = this._equipList.get(info.eqId);
    if (!item) {
      return;
    }
    item.attrId1 = info.attrid;
    item.attrType1 = info.attrtype;
    item.attrId2 = info.attrid2;
    item.attrType2 = info.attrtype2;
    item.replaceId = info.replaceid;
    item.replaceType = info.replacetype;
    item.lockAttr = info.lock_attr;
    EventCenter.instance.emit(EventEnum.EQUIP_REFINE_NET_BACK);
  }

  /** Updates the materials that refining has used. */
  private _onEnchantWashItems({ item: items }: Answers['S_2_C_EQUIPMENT_EXTRA_WASHING_ITEMS']) {
    for (const { eqId, num } of items) {
      this._keep(eqId, num);
    }
    this.updateUsedWarehouseNum();
  }

  private _onFlagRaised({ ret, eqId, eqLevel }: Answers['S_2_C_BATTLE_FLAG_UPGRADE']): void {
    const flag = this.allEquipList.get(eqId);
    if (flag && (ret === ServerRetEnum.SUCCESS || ret === FLAG_DAMAGED)) {
      flag.level = eqLevel;
      EventCenter.instance.emit(EventEnum.FLAG_UPDATE_INFO, eqLevel);
    }
  }

  private _onFlagSold(answer: Answers['S_2_C_BATTLE_FLAG_SELL']): void {
    this.onSellEquipment(answer, true);
  }

  private _onLockAttrNetBack({ eqId, num }: Answers['S_2_C_EQUIPMENT_EXTRA_WASHING_LOCK']): void {
    const item = this._equipList.get(eqId);
    if (item) {
      item.lockAttr = num;
      EventCenter.instance.emit(EventEnum.EQUIP_REFINE_NET_BACK);
    }
  }

  /** Replaces a cast item with its result, even if no screen shows it. */
  private _onCastEquipment(answer: Answers['S_2_C_ETCHED_HOUSE_CASTING']): void {
    const { srcEqid, materialId1, materialId2, epId, epTemplateId, epLevel } = answer;
    const former = this._equipList.get(srcEqid);
    for (const material of [materialId1, materialId2]) {
      this.deleteItem(material);
    }
    this.amendEquipmentData({
      src_eq_id: srcEqid,
      ep_id: epId,
      ep_template_id: epTemplateId,
      ep_level: epLevel,
    });
    const item = this._equipList.get(epId);
    if (former && item) {
      EventCenter.instance.emit(EventEnum.EQUIP_CAST_EQUIPMENT, { former, item });
      EventCenter.instance.emit(EventEnum.REFRESH_EQUIPMENT_LIST);
    }
  }

  private _onEquipmentActionCallBack(answer: Answers['S_2_C_EQUIPMENT_ACTION']): void {
    const { ret, ep_db_id, ep_level } = answer;
    const item = this.allEquipList.get(ep_db_id);
    if (item && ret === ServerRetEnum.SUCCESS) {
      item.level = ep_level;
      askForDetails(ep_db_id);
    }
  }

  private _onChangeEqNew(change: Answers['S_2_C_EQUIPMENT_EXTRA_CHANGE_NEW']): void {
    const item = this.allEquipList.get(change.ident);
    if (item) {
      item.updateNewInfo(change);
      EventCenter.instance.emit(EventEnum.EQUIP_CHANGE_NEW);
    }
  }

  private _onMedalGetCallBack({ medalId }: Answers['S_2_C_MEDAL_GET']): void {
    announce(ViewModule.GENERAL_SEAL_REWARD_VIEW, medalId);
  }
}

function sort(items: Items, order: (one: EquipmentData, other: EquipmentData) => number): void {
  const inOrder = [...items.values()].sort(order);
  items.clear();
  for (const item of inOrder) {
    items.set(item.dbId, item);
  }
}
