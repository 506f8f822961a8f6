/*
 * Lists screens by name together with the arguments they are opened with, and holds the sample
 * objects that serve as such arguments. A row is the name of the view followed by its parameters
 * in the order in which they are passed. Names are typed as plain strings and parameters as
 * unknown, so the compiler does not notice a renamed view, a wrong order or a missing field; such
 * changes must be carried over by hand. Rows share the samples by reference, as the three that use
 * `LEADER` do, so code that changes an argument changes it for the other rows too.
 */
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';

/** What a screen asks of a general who drills. */
const TRAINEE = {
  id: 509,
  level: 50,
  reincarnation_times: 0,
  current_exp: 0,
  generalIconFile: 'images/General/jiangwei',
};

/** A weapon beside the one that a general wears. */
const WEAPON = {
  dbId: 0,
  type: 1,
  qualityType: 6,
  name: '丈八蛇矛',
  icon: 'images/Item/weapon_109',
  level: 12,
  needLvl: 130,
  effectName: '普攻',
  effectCurVal: 800,
  epSoldierNum: 120,
  critRateVal: 3,
  beatBackRateVal: 2,
  decInjureRateVal: 1,
  hasNotch: 1,
  stampsData: [4, 0, 2],
  leaveType: 1,
};
/**
 * Serves both sides of the row for `GENERAL_EQUIP_DETAIL_VIEW`. The right side takes it as it
 * stands, and the left side a copy in which `isEquip` is true. That copy is shallow, so
 * `equipData` is the same `WEAPON` on both sides, and both carry equal figures, such as level 12
 * and an effect of 800; only `isEquip` tells them apart. A change to `WEAPON` reaches both sides,
 * and also the row for `NORMAL_BUILD_VIEW`, which takes the weapon without this wrapper.
 */
const COMPARED = { equipData: WEAPON, isCompare: true, isEquip: false, generalId: 502 };

/** A battle flag that has just been made. */
const FLAG = {
  dbId: 0,
  name: '全军帅旗',
  icon: 'images/Item/flag_1116',
  battleFlag: 2,
  level: 0,
  needLvl: 220,
  effectType: 7,
  effectName: '兵力',
  effectCurVal: 4000,
  flagEffects: [{ effectName: '全军攻击', effectRegulation: '+', percent: 7 }],
  leaveType: 0,
};

/** A senior seal that has been raised. */
const SEAL = {
  ident: 1001,
  name: '骁骑金印',
  icon: 'Medal/medal_1001.png',
  data: { medalId: 1001, level: 209, pos: 1 },
};

/** A challenge that the player has won, and one for the first place of the arena. */
const ARENA_FIGHT = {
  time: 1_700_000_000,
  extra_atk: 6,
  rank_flow: 3,
  is_atk: 1,
  player_result: 1,
  general_result: 3,
  power: 640_000,
  country_id: 2,
  opponent: { acc_id: 1000, acc_name: '锦帆贼' },
};
/**
 * Unlike `ARENA_FIGHT`, which names only an opponent, this names both sides, with `atk_` and
 * `def_` before the same set of fields. The figures fit together: the attacker holds rank 2 and
 * the defender rank 1, which is also the `rank_index` they fight for. Keep them in step when
 * changing one. The row passes the fight within an array, since the parameter is a list, and one
 * entry is enough to fill it.
 */
const TOP_FIGHT = {
  start_time: 1_700_000_000,
  rank_index: 1,
  atk_name: '银枪白马',
  atk_server_name: '桃园结义',
  atk_rank: 2,
  atk_power: 980_000,
  atk_level: 298,
  atk_country_id: 1,
  def_name: '辕门射戟',
  def_server_name: '桃园结义',
  def_rank: 1,
  def_power: 990_000,
  def_level: 300,
  def_country_id: 3,
};

/** Leads riders and spearmen of the top level. */
const LEADER = { id: 502, soldier_id_1: 404, soldier_id_2: 204, battle_soldier_id: 404 };

/** A chest that has been opened, and what was in it. */
const CHEST = { type: 101, qualityType: 6, icon: 'images/Item/chest_1206' };
/**
 * Three entries that differ in nothing but their icon: the kinds 2, 15 and 16 give paths ending in
 * `res_2`, `res_15` and `res_16`. The row for `CHEST_OPEN_VIEW` passes this list second, after the
 * chest itself.
 */
const GOODS = [2, 15, 16].map((kind) => {
  // Picture paths come in two forms among these samples. Those that begin with `images/`, like
  // this one, have no file ending, while those of `SEAL`, `FOE` and `FIELD` begin at a folder such
  // as `General/` and end in `.png`. A new sample should keep the form of the field it fills.
  return { icon: `images/common/icon/res_${kind}`, name: '珍宝', num: 100 };
});

/** An enemy of the 15th chapter, with his army. */
const FOE = {
  ident: 1509,
  name: '曹操',
  type: 3,
  qtyLimit: 5,
  headIcon: 'General/caocao.png',
  baseMerit: 1650,
  Talk: [{ content: '月明星稀，乌鹊南飞……你是何枝可依？' }],
  Reward: [
    { costType: 1, value: 8200 },
    { costType: 6, value: 206, num: 1 },
  ],
};
/**
 * Goes with `FOE`: both rows that prepare a fight pass the enemy first and this army right after
 * him. The chapter is not taken from either object but stands as a plain 15 in those rows and in
 * the two that pass `FOE.ident`. An enemy from another chapter therefore needs a new number in all
 * four rows, whereas his `ident` follows by itself.
 */
const TROOP = {
  formationId: 5,
  masterSkill: 757,
  Army: [421, 440, 428, 1016].map((generalId, index) => {
    // The place comes from a second list by the same index: 421 stands at 1, 440 at 2, 428 at 3
    // and 1016 at 5, so place 4 stays empty. The two lists must be equally long, for a fifth
    // general without a fifth place would get an undefined location. All four lead 3650 soldiers
    // of the same kind, 14,600 together.
    return { location: [1, 2, 3, 5][index], generalId, soldierId: 203, soldierNum: 3650 };
  }),
};

/** The city of another lord. */
const NEIGHBOUR = {
  seq_no: 3,
  playerName: '常山赵子龙',
  flagName: '赵',
  country_type: 1,
  attackVal: 4,
  protectTime: 900,
  city_skin: 4,
  owner_lvl: 180,
};

/** A field of an area. */
const FIELD = {
  areaId: 40,
  pageId: 1,
  index: 19,
  json: { ident: 1, type: 2, yieldType: 1 },
  yieldJson: { ident: 1, name: '薄田', icon: 'MapIcon/farm_1.png' },
};

/** What the assistant has brought: goods, nothing but work, and a refusal. */
const CHORES = [
  {
    type: 4,
    errorCode: 0,
    rewards: [
      { type: 2, value: 29 },
      { type: 6, num: 3, value: 101 },
    ],
  },
  { type: 13, errorCode: 0, rewards: [] },
  { type: 1, errorCode: 3, rewards: [] },
];

/** Places of the world's map. */
const CITY = { ident: 32, name: '襄阳', type: 1, maxLevel: 60, initCountryType: 0, attackable: 1 };
/**
 * Shares `ident`, `name` and `type` with `CITY`, but carries a rate and a condition where the city
 * has a level, a country and whether it can be attacked. Each belongs to its own screen, `MINE` to
 * `WORLD_AREA_RES` and `CITY` to `WORLD_AREA_CITY`, and exchanging them would still compile.
 */
const MINE = {
  ident: 63,
  name: '太行银场',
  type: 3,
  resourceRate: 2400,
  moveCondition: '通关潼关',
};

/** Screens with what they are opened with; of the module window, one tab. */
export const TOUR: readonly (readonly [view: string, ...params: unknown[]])[] = [
  ['ASSISTANT_VIEW'],
  ['ASSISTANT_FINISH_VIEW', CHORES],
  ['ASSISTANT_SET_CITY_FIGHT', { ident: 29 }, ['攻打敌城']],
  ['ASSISTANT_SET_HUNT', { ident: 8 }, ['狩猎']],
  ['ASSISTANT_SET_INVEST', { ident: 19 }, ['城市开发']],
  ['ASSISTANT_SET_JAR', { ident: 10 }, ['砸罐子']],
  ['ASSISTANT_SET_LEVY', { ident: 0 }, ['征收银两']],
  ['ASSISTANT_SET_PIRATE', { ident: 22 }, ['劫掠海船']],
  ['ASSISTANT_SET_SMELT', { ident: 18 }, ['冶炼']],
  ['ASSISTANT_SET_SPIN', { ident: 5 }, ['工坊织造']],
  ['ASSISTANT_SET_TAVERN_TALK', { ident: 26 }, ['酒馆交谈']],
  ['ASSISTANT_SET_TOWER', { ident: 9 }, ['试炼扫荡']],
  ['ROLE_ATTR_VIEW'],
  ['COMMON_VIEW', 'MOUDLE_MASTER_ATTACK'],
  ['COMMON_ACTIVITY_VIEW', ACTIVITY_TYPE.MAIN_CITY_LEVEL],
  ['COMMON_ACTIVITY_VIEW', ACTIVITY_TYPE.LOGIN_REWARD],
  ['COMMON_ACTIVITY_VIEW', ACTIVITY_TYPE.ACCUMULATE],
  ['COMMON_ACTIVITY_VIEW', ACTIVITY_TYPE.SINGLE_PAY],
  ['COMMON_ACTIVITY_VIEW', ACTIVITY_TYPE.CONSUME_NEW],
  ['COMMON_ACTIVITY_VIEW', ACTIVITY_TYPE.DISCOUNTS],
  ['COMMON_ACTIVITY_VIEW', ACTIVITY_TYPE.FESTIVAL],
  ['COMMON_ACTIVITY_VIEW', ACTIVITY_TYPE.EX_DROP],
  ['COMMON_ACTIVITY_VIEW', ACTIVITY_TYPE.SEA_EXCHANGE],
  ['COMMON_ACTIVITY_VIEW', ACTIVITY_TYPE.PRESTIGE],
  ['COMMON_ACTIVITY_VIEW', ACTIVITY_TYPE.TOWER_RANK],
  ['COMMON_ACTIVITY_VIEW', ACTIVITY_TYPE.TIMING_SALARY],
  ['COMMON_ACTIVITY_VIEW', ACTIVITY_TYPE.EPIPHANY],
  ['COMMON_ACTIVITY_VIEW', ACTIVITY_TYPE.GENERAL_DECOMPOSE_DISCOUNT],
  ['COMMON_VIEW', 'MOUDLE_ACHIEVEMENT'],
  ['COMMON_VIEW', 'MOUDLE_HARD_ACHIEVEMENT'],
  ['EIGHTTROOPS_ENTER_VIEW'],
  ['EIGHTTROOPS_MAP_VIEW'],
  ['EIGHTTROOPS_REWARD_VIEW'],
  ['EIGHTTROOPS_RANK_VIEW'],
  ['EIGHTTROOPS_STRATEGY_VIEW'],
  ['EIGHTTROOPS_EXPLAIN_VIEW'],
  ['ELITE_VIEW', 5, 10],
  ['ELITE_DROP_VIEW', 2],
  ['CHAT_VIEW'],
  ['SETTING_VIEW'],
  ['ALL_MAIL_VIEW'],
  ['MAIL_REPLY_PANEL'],
  ['COMMON_VIEW', 'MODULE_RANK'],
  ['RANK_POWER_VIEW'],
  ['NEW_TASK_VIEW'],
  ['TARGET_TASK_VIEW'],
  ['COMMON_VIEW', 'MOUDLE_MAIN_TASK'],
  ['DAILY_ACTIVITY_VIEW'],
  ['COMMON_VIEW', 'MODULE_VITALITY'],
  ['MANSION_VIEW'],
  ['MANSION_DESC_VIEW'],
  ['WORLD_MAP_VIEW'],
  ['WORLD_AREA_CITY', CITY],
  ['WORLD_AREA_RES', MINE],
  ['WORLD_DEV', { dev_val: [208_000, 126_400, 301_900], prosperity: 636_300 }],
  ['MOVE_CITY_GUIDE_VIEW'],
  ['AREA_MAP_VIEW', 40, 2],
  ['AREA_CITY_VIEW', NEIGHBOUR, 40, 1],
  ['AREA_VASSALS_VIEW', ['常山赵子龙']],
  ['AREA_RESOURCE_VIEW', 40],
  ['RESOURCE_ITEM_VIEW', FIELD],
  ['AREA_CITY_CHANGE_SKIN'],
  ['AREA_CITY_CHANGE_FLAG'],
  ['BUILD_TEAM_VIEW'],
  ['INCOME_FIND_VIEW'],
  ['PAY_VIEW'],
  ['CUSTOMER_SERVICE_VIEW'],
  ['GIFT_TICKET_VIEW'],
  ['TAVERN_VIEW'],
  ['TAVERN_GENERAL_VIEW'],
  ['TAVERN_SPE_GENERAL_PANEL'],
  ['TAVERN_ONE_KEY_PANEL'],
  ['COMMON_VIEW', 'MOUDLE_DRAFT'],
  ['COMMON_VIEW', 'MOUDLE_EQUIP_DELEGATED'],
  ['APPOINT_TEN', 3],
  ['APPOINT_GOLD_CHOOSE_VIEW', 1],
  ['APPOINT_FINAL_CHOOSE_POP', 3],
  ['GENERAL_INFO_POP_VIEW', 402, 1, true],
  ['NOTICE_UI'],
  ['RES_WAY_VIEW', 1],
  ['COMMON_VIEW', 'MODULE_SUPREMACY'],
  ['COMMON_VIEW', 'MOUDLE_GENERAL_GENERAL'],
  ['OUT_OF_POWER_GENERAL_VIEW', 502],
  ['GENERAL_COLLECTION_VIEW', 504],
  ['COLLECTED_GENERAL_EFFECT_VIEW', 611],
  ['GENERAL_VIEW'],
  ['INSIGHT_VIEW', 425],
  ['SWORN_VIEW', 504],
  ['GENERAL_SKILL_INFO_VIEW', { skill_id: 51, skill_lvl: 15 }],
  ['GENERAL_SOLDIRES_LOCK_VIEW', { general_id: 502, current_soldiers: 90, max_soldiers: 100 }],
  ['GENERAL_SOLDIER_RESET_VIEW', LEADER],
  ['GENERAL_SKIN_LIST_VIEW', LEADER],
  ['GENERAL_GET_SKIN_VIEW', { file: 'lance_red_chiyan' }],
  ['GENERAL_INTENSIFY_VIEW', LEADER],
  ['COMMON_VIEW', 'MOUDLE_GENERAL_EQUIPMENT'],
  [
    'GENERAL_EQUIP_DETAIL_VIEW',
    {
      isLeftShow: true,
      isRightShow: true,
      argLeft: { ...COMPARED, isEquip: true },
      argRight: COMPARED,
    },
  ],
  ['GENERAL_EXCHANGE_VIEW'],
  ['GENERAL_CONVERT_VIEW', { covert_json: { ident: 1401, cost: 300, name: '铸魂铁' } }],
  ['COMMON_VIEW', 'MOUDLE_EQUIP_WAREHOUSE'],
  ['COMMON_VIEW', 'MOUDLE_RESOURCE_PAGE'],
  ['TOKEN_SELL_VIEW', 5],
  ['ITEM_WAY_VIEW', 20, 1],
  ['ITEM_WAY_VIEW', 1402, 2],
  ['ELITE_MAX_VIEW', { title: '扫荡次数', max_value: 10 }],
  ['CHEST_OPEN_VIEW', CHEST, GOODS],
  ['GENERAL_FLAG_FILTER_VIEW', { attrType: 0, soldierType: 2 }],
  ['GENERAL_LOCK_VIEW', { equip_id: 1, lock_type: 0 }],
  ['COMMON_VIEW', 'MOUDLE_GENERAL_FORMATION'],
  ['COMMON_VIEW', 'MOUDLE_GENERAL_RECRUIT'],
  ['COMMON_VIEW', 'MOUDLE_GENERAL_DRILL'],
  ['COMMON_VIEW', 'MOUDLE_GENERAL_FEAST'],
  ['COMMON_VIEW', 'MOUDLE_GENERAL_ARMY_SEAL'],
  ['COMMON_VIEW', 'MOUDLE_GENERAL_PRIVATE_WEAPON'],
  ['COMMON_VIEW', 'MOUDLE_EQUIP_PRIVATE_WEAPON'],
  ['COMMON_VIEW', 'MOUDLE_EQUIP_INTENSIFY'],
  ['COMMON_VIEW', 'MOUDLE_EQUIP_REBUILD'],
  ['NORMAL_BUILD_VIEW', WEAPON],
  ['COMMON_VIEW', 'MOUDLE_STONE_INJECT'],
  ['COMMON_VIEW', 'MODULE_EQUIP_CAST'],
  ['COMMON_VIEW', 'MODULE_EQUIP_REFINE'],
  ['REFINE_ATTRS_HELP_VIEW', 7],
  ['COMMON_VIEW', 'MOUDLE_ETCH_INLAY'],
  ['COMMON_VIEW', 'MOUDLE_ETCH_UPGRADE'],
  ['COMMON_VIEW', 'MOUDLE_ETCH_BAG'],
  ['COMMON_VIEW', 'MOUDLE_ETCH_CARAVAN'],
  ['REFINE_TIP_HEALP_VIEW'],
  ['COMMON_VIEW', 'MOUDLE_EQUIP_WAR_FLAG'],
  ['COMMON_VIEW', 'MOUDLE_SOLO_WEAPON'],
  ['EQUIP_FLAG_COMPOSE_VIEW'],
  ['GENERAL_FLAG_INFO_VIEW', FLAG],
  ['GENERAL_SEAL_LIST_VIEW'],
  ['GENERAL_SEAL_INTENSIFY_VIEW'],
  ['GENERAL_SEAL_REWARD_VIEW', 20],
  ['GENERAL_SEAL_DEMOTION_VIEW', SEAL, 0],
  ['GENERAL_INSIGHT_VIEW', { id: 425 }],
  ['COMMON_VIEW', 'MOUDLE_GENERAL_POINT'],
  ['GENERAL_POINT_EXPLAIN_VIEW'],
  ['DEMOTION_EXPLAIN_VIEW'],
  ['DEMOTION_TOKEN_VIEW', { name: '降阶令', effectJsonVal: 90 }],
  ['DEMOTION_TOKEN_CONFIRM_VIEW', { name: '降阶令', effectJsonVal: 90 }, 502],
  ['INHERIT_CHOOSE_GENERAL_VIEW', 1],
  ['INHERIT_NOTICE_VIEW'],
  ['USE_INHERIT_TOKEN_VIEW', { dbId: 1 }],
  ['GENERAL_POINT_CHOOSE_GENERAL_VIEW', 1, 3, { base_general_cell: [], inherit_cell: [] }],
  ['GENERAL_POINT_DOWN_GENERAL_VIEW', { general_id: 502, old_general_id: 2, old_level: 80 }],
  ['GENERAL_RAPID_DRILL_VIEW', TRAINEE],
  ['GENERAL_RAPID_DRILL_HELP_VIEW'],
  ['GENERAL_BEAUTY_FORMATION_VIEW'],
  ['GENERAL_BEAUTY_AUTO_SET_VIEW'],
  ['CAMPAIGN_VIEW', 4, 0],
  ['COPY_VIEW'],
  ['COMMON_VIEW', 74],
  ['COMMON_VIEW', 75],
  ['PRE_FIGHT_VIEW', 15, FOE, TROOP, 1],
  ['PRE_FIGHT_FORMATION_VIEW', { ident: 15, type: 0 }, FOE, TROOP, null],
  ['INSTANCE_GUIDE_VIEW', 15, FOE.ident],
  ['REPEAT_FIGHT_VIEW', 0, 15, FOE.ident],
  ['GENERAL_SWEEP_VIEW', 2, 4],
  ['ARENA_VIEW'],
  ['ARENA_HISTORY_VIEW', [ARENA_FIGHT]],
  ['ARENA_TOP_BATTLE_VIEW', [TOP_FIGHT]],
];
