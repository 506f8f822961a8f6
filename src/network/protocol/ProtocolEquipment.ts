/*
 * Describes the messages for equipment: loading and trading items, dressing generals, battle
 * flags, composition, refining, exclusive weapons and seals. An item is addressed by its own id,
 * spelled ep_db_id, eqid or eqId depending on the message, and later messages update what the load
 * brought in. Success is not coded alike: fields named ret mostly use 0 for done, while fields
 * named success use 1. BattleFlagEffect is exported for the raid messages too, so its layout has
 * users outside the equipment messages.
 */
import {
  char,
  count,
  double,
  int,
  list,
  longlong,
  objects,
  ppclass,
  short,
  text,
  uint,
  ushort,
} from './ProtocolBase';

// Equipment: dressing, trade, flags, refining, exclusive weapons and seals.

export class Protocol_S2C_ItemChangeRes extends ppclass('S_2_C_ITEM_CHAGE_RES') {
  /**
   * A kind to compare with the named results, not a plain success flag like the ret of the sale or
   * swap replies.
   */
  ret = char(); // dressing result kind: EQUIP, UN_EQUIP, FULL_1, FULL_2 or BED
  genaral_id = uint();
  req_item_id = uint();
  res_item_pos = char();
  effect_item_id = uint();
  effect_item_pos = char();
}

export class Protocol_C2S_EquipmentLoadAll extends ppclass('C_2_S_EQUIPMENT_LOADALL') {}

/**
 * Opens a full load: the items follow in Loading messages and LoadEnd closes it. Neither marker
 * has fields.
 */
export class Protocol_S2C_EquipmentLoadBegin extends ppclass('S_2_C_EQUIPMENT_LOADALL_BEGIN') {}

/** Item in the list. */
export class EquipmentBaseInfo {
  /**
   * Built from fixed-width fields only, with no text or counted run, so each item takes the same
   * number of bytes. That is what allows the items to be cut from a block by size.
   */
  ep_db_id = uint();
  ep_id = ushort();
  /**
   * Narrower than in AddNewEquipment, where the wearer is a uint; ep_id differs in the same way,
   * so one reader cannot serve both layouts.
   */
  ep_fighter_id = ushort(); // general who wears it, 0 = nobody
  ep_expire_time = int();
  bind_type = char();
  ep_level = ushort();
  is_new = char();
  left_num = int();
}

/** In `pp`: the items. `data_len` counts their bytes and those of the message's id. */
export class Protocol_S2C_EquipmentLoading extends ppclass('S_2_C_EQUIPMENT_LOADALL') {
  /**
   * Not a number of items. Take off the bytes of the message id first, then divide by the size of
   * one item: with an item size of S, a remainder of 3 x S holds three items.
   */
  data_len = short();
}

export class Protocol_S2C_EquipmentLoadEnd extends ppclass('S_2_C_EQUIPMENT_LOADALL_END') {}

export class BattleFlagEffect {
  effect_type = int();
  effect_value = double();
}

/**
 * Brings the stats that the list entry lacks, but no bind_type, is_new or refined attributes;
 * those come with SingleEquipmentItemInfo.
 */
export class Protocol_S2C_AddNewEquipment extends ppclass('S_2_C_ADD_NEW_EQUIPMENT') {
  ep_db_id = uint();
  ep_id = uint();
  ep_level = short();
  ep_value = double();
  ep_soldier_num = uint();
  ep_crit_rate = double();
  ep_beat_back_rate = double();
  ep_dec_injure_rate = double();
  ep_fighter_id = uint(); // general who wears it, 0 = nobody
  ep_expire_time = int();
  /**
   * The three etched fields are stamp slots 1 to 3 in this order, so reordering them would put
   * stamps in the wrong slots.
   */
  etched_attack = int(); // stamp in stamp slot 1
  etched_defense = int(); // stamp in stamp slot 2
  etched_soldier_num = int(); // stamp in stamp slot 3
  left_num = int();
  flag_effect_num = count(short());
  flag_effect = objects(BattleFlagEffect);
}

export class Protocol_C2S_GetSingleEquipmentItem extends ppclass(
  'C_2_S_LOAD_SINGLE_EQUIPMENT_INFO',
) {
  ep_db_id = uint();
}

/**
 * Adds detail to an item already known. It has no ep_id, wearer or left_num, so merge it into the
 * stored item by ep_db_id instead of replacing that item.
 */
export class Protocol_S2C_SingleEquipmentItemInfo extends ppclass(
  'S_2_C_LOAD_SINGLE_EQUIPMENT_INFO',
) {
  ep_db_id = uint();
  ep_level = short();
  ep_value = double();
  ep_soldier_num = uint();
  ep_crit_rate = double();
  ep_beat_back_rate = double();
  ep_dec_injure_rate = double();
  leave_time = int();
  etched_attack = int(); // stamp in stamp slot 1
  etched_defense = int(); // stamp in stamp slot 2
  etched_soldier_num = int(); // stamp in stamp slot 3
  bind_type = char();
  is_new = char(); // the item's new mark, 0 = not new
  attr_id = int();
  /**
   * Test the type for an absent attribute, since 0 here means none; attr_id has no such rule
   * stated.
   */
  attr_type = int(); // type value of the first refined attribute, 0 = none
  attr_id2 = int();
  attr_type2 = int(); // type value of the second refined attribute, 0 = none
  replace_id = int();
  /**
   * A refined attribute can wait beside the two in use until it is kept out or put in, so a value
   * other than 0 means a choice is still open.
   */
  replace_type = int(); // type value of the waiting attribute, 0 = nothing waits
  /**
   * Holds a position, not a yes or no: 2 means the second attribute is locked and the first is
   * free.
   */
  lock_attr = int(); // locked refined attribute: 0 none, 1 the first, 2 the second
  flag_effect_num = count(short());
  flag_effect = objects(BattleFlagEffect);
}

export class Protocol_C2S_SaleEquipmentFromWareHouse extends ppclass(
  'C_2_S_SALE_EQUIPMENT_FROM_WAREHOUSE',
) {
  ep_db_id = uint();
  num = int();
}

export class Protocol_S2C_SaleEquipmentFromWareHouse_Result extends ppclass(
  'S_2_C_SALE_EQUIPMENT_FROM_WAREHOUSE',
) {
  ret = char(); // 0 = sold
  ep_db_id = uint();
  left_num = int();
}

/**
 * One request covers three actions. Raising an item by 5 levels sends action_id 1 with up_level 5;
 * lowering it by one sends action_id 2 with up_level 1.
 */
export class Protocol_C2S_EquipmentAction extends ppclass('C_2_S_EQUIPMENT_ACTION') {
  ep_db_id = uint();
  action_id = char(); // action code: 1 intensify, 2 lower one level, 3 one-key lowering
  is_force = char(); // always 1
  up_level = int(); // levels to raise in this request; 1 with codes 2 and 3
}

export class Protocol_S2C_EquipmentActionResult extends ppclass('S_2_C_EQUIPMENT_ACTION') {
  /**
   * A value of 1 is an ordinary outcome of intensifying, not a broken request, so read it together
   * with action_id.
   */
  ret = char(); // 0 = done, 1 = the intensify failed
  ep_db_id = uint();
  action_id = char();
  packet_para = uint();
  ep_level = int();
  add_money = longlong();
}

export class Protocol_C2S_EquipItem extends ppclass('C_2_S_EQUIP_ITEM') {
  genaral_id = uint();
  item_id = uint();
}

export class Protocol_C2S_UnEquitItem extends ppclass('C_2_S_UNEQUIP_ITEM') {
  genaral_id = uint();
  item_id = uint();
}

/**
 * Swaps the equipment of two generals in one request. The ids are short here but uint in
 * EquipItem, so the ranges differ.
 */
export class Protocol_C2S_ExchangeItem extends ppclass('C_2_S_EXCHANGE_ITEM') {
  generalId1 = short();
  generalId2 = short();
  exchangeFlag = short(); // not 0: the battle flags are swapped too
}

export class Protocol_S2C_ExchangeItem extends ppclass('S_2_C_EXCHANGE_ITEM') {
  ret = char(); // 0 = swapped
}

/**
 * The request has eqid and bind_type, the reply spells the latter bindtype and adds leavetime, so
 * the fields cannot be copied by name.
 */
export class Protocol_C2S_EquipBind extends ppclass('C_2_S_EQUIP_BIND') {
  eqid = int();
  bind_type = char();
}

export class Protocol_S2C_EquipBind extends ppclass('S_2_C_EQUIP_BIND') {
  eqid = int();
  leavetime = int();
  bindtype = char();
}

export class Protocol_C2S_BuyEquipment extends ppclass('C_2_S_BUY_EQUIPMENT') {
  equipmentTypeId = uint();
}

/**
 * The request knows only the type; equipmentId is the id of the item itself, needed for later
 * requests on it.
 */
export class Protocol_S2C_BuyEquipment extends ppclass('S_2_C_BUY_EQUIPMENT') {
  ret = char(); // 0 = bought
  op = char();
  equipmentId = uint();
  equipmentTypeId = uint();
  left_num = int();
  epCritRate = double();
  epBeatBackRate = double();
  epDecInjureRate = double();
}

// Flags, composition, solo weapons and refining

export class Protocol_C2S_BattleFlagUpgrade extends ppclass('C_2_S_BATTLE_FLAG_UPGRADE') {
  eqId = int();
}

/**
 * Uses an int for ret where the item replies above use a char; the rule that 0 means success is
 * the same.
 */
export class Protocol_S2C_BattleFlagUpgrade extends ppclass('S_2_C_BATTLE_FLAG_UPGRADE') {
  ret = int(); // 0 = upgraded
  eqId = int();
  eqLevel = int();
}

export class Protocol_C2S_BattleFlagSell extends ppclass('C_2_S_BATTLE_FLAG_SELL') {
  eqId = uint();
}

export class Protocol_S2C_BattleFlagSell extends ppclass('S_2_C_BATTLE_FLAG_SELL') {
  ret = int(); // 0 = sold
  eqId = int();
  costCloth = int();
}

export class Protocol_C2S_BattleFlagCompose extends ppclass('C_2_S_EQUIPMENT_EXTRA_FLAG_COMPOSE') {
  ident = int();
}

export class Protocol_S2C_BattleFlagCompose extends ppclass('S_2_C_EQUIPMENT_EXTRA_FLAG_COMPOSE') {
  ident = int();
  eqId = int();
  eqNum = int();
}

export class Protocol_C2S_BattleFlagChangeNew extends ppclass('C_2_S_EQUIPMENT_EXTRA_CHANGE_NEW') {
  ident = int();
}

export class Protocol_S2C_BattleFlagChangeNew extends ppclass('S_2_C_EQUIPMENT_EXTRA_CHANGE_NEW') {
  ident = int();
  isNew = char(); // the item's new mark, 0 = not new
}

/**
 * Fills one of the two composition slots. CompositeItem later sends both item ids itself, so the
 * slots and those ids have to agree.
 */
export class Protocol_C2S_CompositePutInItem extends ppclass('C_2_S_COMPOSITE_PUTIN_ITEM') {
  destPosType = char(); // composition slot, 0 or 1
  /**
   * Relies on char being signed, since the constant is negative.
   */
  resPosType = char(); // always -1
  newItemId = uint();
}

export class Protocol_S2C_CompositePutInItem extends ppclass('S_2_C_COMPOSITE_PUTIN_ITEM') {
  ret = char(); // 0 = put in
}

/**
 * The class name lacks the C2S part, though the id string shows that it is a client request.
 */
export class Protocol_CompositeTakeOutItem extends ppclass('C_2_S_COMPOSITE_TAKEOUT_ITEM') {
  posType = char(); // composition slot, 0 or 1
  itemId = uint();
}

export class Protocol_S2C_CompositeTakeOutItem extends ppclass('S_2_C_COMPOSITE_TAKEOUT_ITEM') {
  ret = char(); // 0 taken out
}

/**
 * Needs two items, one from each composition slot; the reply returns the new item's id in epDBId.
 */
export class Protocol_C2S_CompositeItem extends ppclass('C_2_S_COMPOSITE_ITEM') {
  itemId1 = uint();
  itemId2 = uint();
}

export class Protocol_S2C_CompositeItem extends ppclass('S_2_C_COMPOSITE_ITEM') {
  ret = char(); // 0 = composed
  epDBId = uint();
}

export class Protocol_C2S_UpdateOneKeyCompositeItem extends ppclass(
  'C_2_S_ONE_KEY_COMPOSITE_ITEM',
) {}

export class Protocol_S2C_UpdateOneKeyCompositeItem extends ppclass(
  'S_2_C_UPDATE_ONE_KEY_COMPOSITE_ITEM',
) {
  packetNum = char();
  /**
   * Measures item, which is given no maximum of its own.
   */
  itemLen = count(short());
  item = text();
}

export class Protocol_C2S_EquipGFItem extends ppclass('C_2_S_EQUIP_GF_ITEM') {
  destPos = char();
  resPos = char(); // always -1
  newItemId = uint();
}

export class Protocol_S2C_EquipGFItem extends ppclass('S_2_C_EQUIP_GF_ITEM') {
  ret = char(); // 0 = worn; otherwise the warning "eq.utensils.notice2"
}

export class Protocol_C2S_UnEquipGFItem extends ppclass('C_2_S_UNEQUIP_GF_ITEM') {
  pos = char();
}

export class Protocol_S2C_UnEquipGFItem extends ppclass('S_2_C_UNEQUIP_GF_ITEM') {
  ret = char(); // 0 taken off
}

export class Protocol_C2S_EquipmentEnchanting extends ppclass('C_2_S_EQUIPMENT_EXTRA_ENCHANTING') {
  eqId = int();
  effectType = int(); // always 1
}

export class Protocol_C2S_EquipmentWashing extends ppclass('C_2_S_EQUIPMENT_EXTRA_WASHING') {
  eqId = int();
  effectType = int(); // always 1
}

/**
 * Answers the waiting attribute by naming the item alone, as does the Repalce request; which of
 * the two is sent carries the decision.
 */
export class Protocol_C2S_EquipmentWashingHold extends ppclass(
  'C_2_S_EQUIPMENT_EXTRA_WASHING_HOLD',
) {
  eqId = int();
}

export class Protocol_C2S_EquipmentWashingRepalce extends ppclass(
  'C_2_S_EQUIPMENT_EXTRA_WASHING_REPLACE',
) {
  eqId = int();
}

/**
 * Holds the full refining state of an item: two attributes, the waiting one and the lock. It
 * matches the attr_ and replace_ fields of SingleEquipmentItemInfo under other spellings, so both
 * must update the same stored values.
 */
export class Protocol_S2C_EquipmentEnchanting extends ppclass('S_2_C_EQUIPMENT_EXTRA_ENCHANTING') {
  eqId = int();
  attrid = int();
  attrtype = int();
  attrid2 = int();
  attrtype2 = int();
  replaceid = int();
  replacetype = int(); // waiting washed attribute type value, 0 = none waits
  lock_attr = int(); // locked position: 0 none, 1 first, 2 second
}

export class Protocol_C2S_EquipmentWashingLock extends ppclass(
  'C_2_S_EQUIPMENT_EXTRA_WASHING_LOCK',
) {
  eqId = int();
  /**
   * Uses the same numbering as lock_attr, counted from 1; 0 is the unlocked state there and not a
   * position here.
   */
  pos = int(); // attribute position to lock, 1 or 2
}

export class Protocol_S2C_EquipmentWashingLock extends ppclass(
  'S_2_C_EQUIPMENT_EXTRA_WASHING_LOCK',
) {
  eqId = int();
  num = int();
}

export class EnchantItem {
  eqId = int();
  num = int();
}

export class Protocol_S2C_EquipmentWashingItems extends ppclass(
  'S_2_C_EQUIPMENT_EXTRA_WASHING_ITEMS',
) {
  count = count(int());
  item = objects(EnchantItem);
}

// Exclusive weapons and seals

export class Protocol_C2S_ExclusvieWeaponInfo extends ppclass('C_2_S_EXCLUSIVE_WEAPON_LIST') {}

export class exclusiveWeaponInfo {
  general_id = uint();
  /**
   * An entry can exist for a general whose weapon is not active, so check this before using the
   * level or skills.
   */
  ex_rank = short(); // rank, 0 = not activated
  ex_level = short();
  skillId1 = int();
  skillId2 = int();
}

export class Protocol_S2C_ExclusvieWeaponInfo extends ppclass('S_2_C_EXCLUSIVE_WEAPON_INFOS') {
  weaponNum = count(short());
  weapons = objects(exclusiveWeaponInfo);
}

export class Protocol_C2S_ExclusvieWeaponResourse extends ppclass(
  'C_2_S_EXCLUSIVE_WEAPON_MATERIAL',
) {}

export class exclusiveWeaponObject {
  type = int();
  num = int();
}

/**
 * Sends the materials as a counted run; the ResourseEnd message then brings the stone number and
 * closes the load.
 */
export class Protocol_S2C_ExclusvieWeaponResourse extends ppclass(
  'S_2_C_EXCLUSIVE_WEAPON_RESOURCES',
) {
  objectNum = count(short());
  /**
   * The right side is the imported objects function. The field of the same name is reached through
   * this and does not hide it.
   */
  objects = objects(exclusiveWeaponObject);
}

export class Protocol_S2C_ExclusvieWeaponResourseEnd extends ppclass(
  'S_2_C_EXCLUSIVE_WEAPON_RESOURCES_END',
) {
  stone = int();
}

export class Protocol_C2S_ExWeaponCompose extends ppclass('C_2_S_EXCLUSIVE_WEAPON_COMPOSE') {
  targetObject = uint();
}

export class Protocol_S2C_ExWeaponCompose extends ppclass('S_2_C_EXCLUSIVE_WEAPON_COMPOSE') {
  /**
   * The opposite of the ret fields: 1 is success here, so a check for 0 copied from another reply
   * would take failures for successes.
   */
  success = int(); // 1 = composed
  target = uint();
  s1 = uint();
  s2 = uint();
  s3 = uint();
  s4 = uint();
}

export class Protocol_C2S_ExWeaponDecompose extends ppclass('C_2_S_EXCLUSIVE_WEAPON_DECOMPOSE') {
  targetObject = uint();
}

export class Protocol_S2C_ExWeaponDecompose extends ppclass('S_2_C_EXCLUSIVE_WEAPON_DECOMPOSE') {
  success = int(); // 1 = decomposed
  target_object = uint();
  get_object = uint();
}

export class Protocol_C2S_ExclusiveWeaponSell extends ppclass('C_2_S_EXCLUSIVE_WEAPON_SELL') {
  ident = int();
  /**
   * The caller has to keep this in range: holding 4, the values 1 to 4 are valid and 0 or 5 are
   * not.
   */
  num = int(); // count to sell, from 1 to the count held
}

export class Protocol_S2C_ExclusiveWeaponSell extends ppclass('S_2_C_EXCLUSIVE_WEAPON_SELL') {
  ident = int();
  num = int();
}

export class Protocol_C2S_WeaponLevelUp extends ppclass('C_2_S_EXCLUSIVE_WEAPON_UPGRADE') {
  general_id = uint();
  rank = short();
  level = short();
}

export class Protocol_S2C_WeaponLevelUp extends ppclass('S_2_C_EXCLUSIVE_WEAPON_UPGRADE') {
  success = int(); // 1 = done
  general_id = uint();
  ex_rank = short();
  ex_level = short();
}

export class Protocol_C2S_GeneralSetWeapon extends ppclass('C_2_S_GENERAL_EXTRA_SET_WEAPON') {
  general_id = int();
  skillId = int();
  state = int(); // 1 = switch the skill on, 0 = switch it off
}

/**
 * Returns a list of skill ids instead of repeating state, so the client can replace its stored
 * list; count 0 gives an empty one.
 */
export class Protocol_S2C_GeneralSetWeapon extends ppclass('S_2_C_GENERAL_EXTRA_SET_WEAPON') {
  general_id = int();
  count = count(int());
  skillIds = list(int);
}

export class Protocol_C2S_MedalInfo extends ppclass('C_2_S_MEDAL_INFO') {}

export class MedalInfo {
  medalId = short();
  pos = char();
  /**
   * A plain int that belongs to the seal, unlike the count of the message below, which measures a
   * run.
   */
  count = int();
}

/**
 * Has a level where MedalInfo has a count, so the two kinds of seal need separate handling.
 */
export class NewMedalInfo {
  medalId = short();
  level = short();
  pos = char();
}

export class Protocol_S2C_MedalInfo extends ppclass('S_2_C_MEDAL_INFO') {
  num = int();
  /**
   * Measures medalInfo although cd_time stands between them. Keep that order, and do not take num
   * for the length of the run.
   */
  count = count(int());
  /**
   * A point in time, not a duration: with 1000 here and the server clock at 940, 60 seconds
   * remain, and a result of 0 or less means the wait is over. Use the server clock, since the
   * local one may differ.
   */
  cd_time = int(); // server-clock second at which the demotion cool-down ends
  medalInfo = objects(MedalInfo);
  new_medal_len = count(short());
  new_medal_info = objects(NewMedalInfo);
}

export class Protocol_C2S_HandleMedal extends ppclass('C_2_S_MEDAL_HANDLE') {
  medalId = int();
  pos = int(); // seal slot to wear it in, 0 = take it off
}

export class Protocol_S2C_HandleMedal extends ppclass('S_2_C_MEDAL_HANDLE') {
  medalId = int();
  /**
   * Has a value the request does not: -1 says the seal is not owned, while 0 says it is owned but
   * not worn. A check for a worn seal must therefore be pos > 0, not pos != 0.
   */
  pos = int(); // -1 not owned, 0 not worn, 1-9 the seal slot
}

export class Protocol_S2C_GetMedal extends ppclass('S_2_C_MEDAL_GET') {
  medalId = int();
}

export class Protocol_C2S_MedalCombine extends ppclass('C_2_S_MEDAL_COMBINE') {
  medal_id1 = short();
  medal_id2 = short();
}

/**
 * Names both seals used up and the one gained, so the client can remove two entries and add one
 * without loading the list again.
 */
export class Protocol_S2C_MedalCombine extends ppclass('S_2_C_MEDAL_COMBINE') {
  del_medal_id1 = short();
  del_medal_id2 = short();
  new_medal_id = short();
}

export class Protocol_C2S_MedalIntensify extends ppclass('C_2_S_MEDAL_INTENSIFY') {
  medal_id = short();
  with_golden = char(); // 1 when the player ticks the gold option
  up_level = short(); // always 1
}

export class Protocol_S2C_MedalIntensify extends ppclass('S_2_C_MEDAL_INTENSIFY') {
  medal_id = short();
  level = short();
}

export class Protocol_C2S_BuyMedal extends ppclass('C_2_S_BUY_MEDAL') {
  medal_id = short();
}

export class Protocol_S2C_BuyMedal extends ppclass('S_2_C_BUY_MEDAL') {
  medal_id = short();
  ret = char();
}

export class Protocol_C2S_BuyMedalPos extends ppclass('C_2_S_BUY_MEDAL_POS') {}

export class Protocol_S2C_BuyMedalPos extends ppclass('S_2_C_BUY_MEDAL_POS') {
  maxNum = int();
}

/**
 * Sends the seal alone; the level it ends at and what is given back are decided by the reply.
 */
export class Protocol_C2S_MedalRebuild extends ppclass('C_2_S_MEDAL_REBUILD') {
  medal_id = short();
}

export class Protocol_S2C_MedalRebuild extends ppclass('S_2_C_MEDAL_REBUILD') {
  medal_id = short();
  level = short();
  num = int();
  tigerAmulet = int(); // tiger amulets given back, 0 = none
  cd_time = int();
}
