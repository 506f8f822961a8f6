/** Item categories; 1 to 11 are worn. */
export enum ITEM_TYPE {
  NONE = 0,
  ITEM_WEAPON = 1,
  ITEM_CUIRASS = 2,
  ITEM_HORSE = 3,
  ITEM_BOOK = 4,
  ITEM_CLOAK = 5,
  ITEM_SHIELD = 6,
  ITEM_JEWELRY = 7,
  ITEM_HIDDEN_WEAPON = 8,
  ITEM_ARTIFACT = 9,
  ITEM_ARMOUR = 10,
  ITEM_FLAG = 11,
  ITEM_BOX = 101,
  ITEM_CAST_MATERIALS = 102,
  ITEM_CAST_TOKEN = 103,
  ITEM_CHEATS = 104,
  ITEM_LUCKY_BAG = 105,
  ITEM_PROP = 106,
  ITEM_PEERLESS_KEY = 107,
  ITEM_SOLIDER_AVATAR_BOX = 108,
  ITEM_EQUIP_STONE_BOX = 109,
  ITEM_CITY_SKIN_BOX = 110,
  ITEM_TOKEN_BOX = 111,
  ITEM_COLLECTED_GENERAL_BOX = 112,
  ITEM_NEW_ROLE_GENERAL_BOX = 113,
  ITEM_ROLE_GENERAL_BOX = 114,
  ITEM_BOOK_BOX = 115,
  ITEM_INHERIT_TOKEN = 116,
  END = 117,
}

/** The slots of a general's body in their order; the flag has slot 0. */
export const EQUIP_TYPE: readonly ITEM_TYPE[] = [
  ITEM_TYPE.ITEM_FLAG,
  ITEM_TYPE.ITEM_WEAPON,
  ITEM_TYPE.ITEM_CUIRASS,
  ITEM_TYPE.ITEM_HORSE,
  ITEM_TYPE.ITEM_BOOK,
  ITEM_TYPE.ITEM_CLOAK,
  ITEM_TYPE.ITEM_SHIELD,
  ITEM_TYPE.ITEM_JEWELRY,
];

/**
 * Panels that share heads and equipment cells; the module type of the events that such a cell
 * emits.
 */
export enum HEAD_MODULE_TYPE {
  NONE = 0,
  GENERAL_EQUIP = 1,
  GENERAL_EQUIP_EXCHANGE_LEFT = 2,
  GENERAL_EQUIP_EXCHANGE_RIGHT = 3,
  EQUIP_CAST_POP = 4,
  EQUIP_CAST_PANEL = 5,
  COMPANY_INLAY_PANEL = 6,
  COMPANY_WAREHOUSE_PANEL = 7,
  COMPANY_UPGRADE_PANEL = 8,
  GENERAL_RECRUIT = 9,
  GENERAL_DRILL = 10,
  GENERAL_FORMATION = 11,
  GENERAL_FEAST = 12,
  GENERAL_GENERAL = 13,
  BATTLE_PRE_FORMATION = 14,
  EQUIP_REFINE_PANEL = 15,
  GENERAL_BEAUTY_AUTO_SET = 16,
  RAID_GENERAL = 17,
}

/** Kind of an equipment action. */
export enum EQUIP_ACTION {
  UPGRADE = 1,
  DEMOTION = 2,
  DEMOTION_ALL = 3,
}

/** Degrees to which an item is bound. */
export enum EQUIPMENT_BIND_TYPE {
  NONE = 0,
  NORMAL = 1,
  ADVANCE = 2,
}

/** States of a lock as the server tells them; any other number is the seconds until it opens. */
export enum LOCK_TYPE {
  LOCKED = -1,
  UNLOCK = 0,
}

/** Result of a change of equipment. */
export enum INSTALL_TYPE {
  EQUIP = 0,
  UN_EQUIP = 1,
  /** The bag has no room for the removed items. */
  FULL_1 = 2,
  FULL_2 = 3,
  /** The item does not suit the player or the general. */
  BED = 4,
}

/** Attribute stones by the rate that they raise. */
export enum SYNTHESIS_TYPE {
  CRIT = 8,
  BATE_BACK = 9,
  DEC_INJURE = 10,
}

/** Attribute rows of the equipment details. The first three are `EFFECT_TYPE` numbers. */
export enum ATTACK_TYPE {
  CRIT = 8,
  BATE_BACK = 9,
  DEC_INJURE = 10,
  REFINED = 11,
  REFINED1 = 12,
}

/** Main attributes that the shop's goods panel colours; `EFFECT_TYPE` numbers. */
export enum ITEM_EFFECT_TYPE {
  EFFECT_PHYSICS_ATTACK = 1,
  EFFECT_PHYSICS_DEF = 2,
  EFFECT_PLAN_ATTACK = 3,
  EFFECT_PLAN_DEF = 4,
  EFFECT_STRATEGY_ATTACK = 5,
  EFFECT_STRATEGY_DEF = 6,
  EFFECT_SOLDIER_NUM = 7,
}

/** Numbers of worn pieces that change a general's equipment mark. */
export enum EQUIP_COUNT_TYPE {
  EQUIP_COUNT_TYPE_1 = 1,
  EQUIP_COUNT_TYPE_2 = 4,
  EQUIP_COUNT_TYPE_3 = 7,
}

/** Endings of that mark's picture. */
export enum EQUIP_ICON_TYPE {
  EQUIP_ICON_TYPE_1 = '_1',
  EQUIP_ICON_TYPE_2 = '_2',
}
