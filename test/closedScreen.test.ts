import { readdirSync } from 'node:fs';
import { beforeAll, expect, test, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { UIManager } from '@/core/manager/UIManager';
import { clock } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { QuickVisitor, wayTo } from './QuickVisitor';
import { findWalks } from './tour/findWalks';
import { nameOf } from './tour/visit';

/** Buttons that ask for a deed, by the screen of the tour on which they stand. */
const DEEDS: Readonly<Record<string, string>> = {
  COMMON_ACTIVITY_VIEW_27: 'btn',
  COMMON_ACTIVITY_VIEW_26: 'btn',
  COMMON_ACTIVITY_VIEW_10: 'draw',
  COMMON_ACTIVITY_VIEW_45: 'btn',
  COMMON_ACTIVITY_VIEW_46: 'btn',
  DRAW_SEVEN_VIEW: 'get',
  MODULE_ACTIVITY: 'exchange_btn',
  MOUDLE_EQUIP_DELEGATED: 'one',
  AREA_CITY_VIEW: 'btn_3',
  AREA_CITY_CHANGE_SKIN: 'useBtn',
  ARENA_VIEW: 'btnChallenge',
  MOUDLE_EXCHANGE_INTEGRAL: 'exchange',
  COLORFUL_ACTIVITY_VIEW_arrows_2: 'cloud_0 divine',
  ADJUST_NUM_UI: 'confirm',
  SECRET_BUSINESSMAN_VIEW_1: 'btn_exchange',
  MOUDLE_ACHIEVEMENT: 'get_btn',
  ELITE_MAX_VIEW: 'ok_btn',
  GENERAL_SWEEP_VIEW_2_4: 'btn',
  CHILD_PURPLE_VIEW_out: 'btnOutTeacher',
  CHILD_PURPLE_DIG_VIEW: 'digBtn',
  CHILD_SCHOOL_VIEW_grown: 'lock',
  ADJUST_NUM_UI1_training: 'confirm',
  COLORFUL_ACTIVITY_VIEW_32: 'btn',
  COLORFUL_ACTIVITY_VIEW_rebels_41: 'killBtn',
  MOUDLE_ELITE_FORCE: 'resetBtn upgradeBtn',
  COMMAND_LEVEL_SPEED_VIEW: 'confirm',
  MOUDLE_DISPATCH: 'getBtn',
  COMPETITION_HERO_STORY_VIEW: 'fight like',
  COMPETITION_POINT_EXCHANGE: 'exchange',
  CONFIDANT_VIEW: 'confidant_search_item btnOther',
  CONFIDANT_VIEW_lady: 'lockBtn',
  MOUDLE_CROP_WORLD: 'sign_out_btn',
  CROPS_AUTO_JOIN_VIEW: 'ok_btn',
  CROSSBATTLE_CREATE_TEAM_VIEW: 'join',
  LOGIN_REWARD_VIEW: 'btnDraw',
  MONTH_SIGN_IN_VIEW: 'btn_signin_before',
  REWARD_DIALOG_VIEW_3: 'btnGet',
  SEVEN_DAY_REWARD_NEW_VIEW: 'btnGet',
  MOUDLE_DRAFT: 'btn_3',
  EIGHT_MATRIX_VIEW: 'btnOpen',
  EIGHTTROOPS_ENTER_VIEW: 'enter',
  EIGHTTROOPS_MAP_UI_VIEW: 'reset',
  EMPEROR_EDICT_VIEW_orders: 'btn_one_key_finish',
  MODULE_EQUIP_CAST: 'castBtn',
  MODULE_EQUIP_REFINE: 'btnRefin',
  MOUDLE_EQUIP_WAR_FLAG: 'btnSell',
  EQUIP_FLAG_COMPOSE_VIEW: 'compose_btn',
  MOUDLE_SOLO_WEAPON: 'btnOneKey',
  MOUDLE_ETCH_INLAY: 'btnBrand',
  MOUDLE_ETCH_UPGRADE: 'btnUpgrade',
  MOUDLE_ETCH_BAG: 'btnResolve',
  MOUDLE_ETCH_CARAVAN: 'btnDispatch',
  MOUDLE_GENERAL_FORMATION: 'btnFormation',
  GENERAL_BEAUTY_FORMATION_VIEW: 'btnFormate',
  GENERAL_SOLDIER_RESET_VIEW: 'resetBtn',
  GENERAL_INTENSIFY_VIEW: 'intensifyBtn',
  DEMOTION_TOKEN_CONFIRM_VIEW_502: 'confirm',
  GENERAL_EQUIP_DETAIL_VIEW: 'btnEquip',
  MOUDLE_GENERAL_GENERAL: 'soldier2 transferBtn',
  GENERAL_INSIGHT_VIEW: 'insight_btn',
  INSIGHT_VIEW_425: 'use',
  MOUDLE_GENERAL_ARMY_SEAL: 'btnOnkey',
  GENERAL_SEAL_INTENSIFY_VIEW: 'btnIntensify',
  GENERAL_SEAL_DEMOTION_VIEW: 'demotionBtn',
  GENERAL_COLLECTION_VIEW_504: 'btnUse',
  MOUDLE_GENERAL_POINT: 'up',
  GENERAL_WEAPON_SKILL_DESC: 'switch',
  HOLY_BATTLE_REWARD_VIEW: 'btnReward',
  HUNTING_VIEW: 'btn1',
  LATERN_SELECT_VIEW: 'ok_btn',
  MOUDLE_LEVY: 'select_a btn_force_collect',
  ALL_MAIL_VIEW: 'btn_get_reward btn_one_key_get',
  RIGHT_TOP_BAR_VIEW: 'btnCompensation btnLargess btnCollectReward',
  BUILD_TEAM_VIEW: 'buy_btn',
  BUILD_LEVEL_UP_VIEW: 'level_up_btn',
  PATROL_VIEW: 'refresh punish',
  MOUDLE_MILITARY_BOOK: 'set_btn',
  MILITARYBOOK_RANKUP: 'sure',
  MILITARYBOOK_EXCHANGE: 'confirm',
  NATION_MAIN_VIEW: 'order',
  NATION_MAIN_VIEW_officials: 'btnGet',
  RECHARGE_GIFT_VIEW: 'reward_btn',
  ROLE_ATTR_VIEW: 'officer_btn',
  ROLE_BUY_AVATAR_VIEW: 'role_buy_avatar_item_ui',
  MOUDLE_MASTER_ATTACK: 'add_btn',
  COLORFUL_ACTIVITY_VIEW_sacrifice_33: 'SacrificeRewardItem',
  COLORFUL_ACTIVITY_VIEW_gift: 'btnSure',
  MOUDLE_SEA_CHANNEL: 'btn_speed_up',
  COLORFUL_ACTIVITY_VIEW_star_box_34: 'boxBtn',
  MOUDLE_ITEM_SHOP: 'refresh',
  MOUDLE_SMELTING: 'sale add smelting',
  STABLE_VIEW: 'posAddBtn',
  COMMON_DIALOG_VIEW_ONE_USE_OR_OPEN_VIEW: 'confirm',
  COMMON_DIALOG_VIEW_BOOK_BOX_VIEW: 'confirm',
  WAREHOUSE_DIALOG_VIEW_TOKEN_BOX_VIEW: 'confirm',
  WAREHOUSE_DIALOG_VIEW_COLLECTED_GENERAL_VIEW: 'confirm',
  MODULE_SUPREMACY: 'firstTake',
  TAVERN_VIEW: 'mainBg',
  MOUDLE_TECHNOLOGY: 'one_key_up_level',
  TOURNAMENT_VIEW: 'first',
  TOWER_FIGHT_VIEW_101_0: 'normal_praise',
  TOWER_REFRESH_VIEW: 'btn_get',
  TOWER_INJECT_SOUL_VIEW: 'btn_inject',
  MOUDLE_UNDERLINGS: 'get_military release get_reward',
  MODULE_VITALITY: 'get oneKey',
  TOKEN_SELL_VIEW_5: 'confirm',
  MODULE_WORK_SHOP: 'sale production',
  WORLD_AREA_CITY: 'btn_2',
  WORLD_BOSS_VIEW_3_1: 'btn_fight btn_add',
};

const words = (lines: readonly string[]) => new Set(lines.flatMap((line) => line.split(' ')));

/** Features in which the lord of this test finds nothing to do with a single tap. */
const OTHERS = words([
  'ancient_city challenge jar knight_tower market new_task new_world pre_fight protect',
  'red_packet task troop_team',
]);

/** Fields, some with their owner, of which a login may tell something new. */
const MEANT = words([
  // Asked for anew by the screens that show them
  'vitailtyInfo sevenTasks collectionInfo seaTradeInfo festivalInfo dailyInfo childInfoMap mail',
  'exclusiveWeapon eightTroops _curPassNpcAry _curCampaignCount _info.refreshCount',
  '_eightMatrixInfo.count cell bigCount bigCell',
  '_passportInfo.curExp _passportInfo.taskPoint _dayTasks _weekTasks _isCalling',
  // Only read at the login; later other fields keep count
  'charInfo.money charInfo.food charInfo.golden_coins charInfo.soul charInfo.geste',
  'charInfo.military_order charInfo.prestige charInfo.insignia_num charInfo.world_area_id',
  'charInfo.area_id corps_id corps_stat corps_contribute _days _configs formationInfos',
  // Reckoned by the server, which rounds otherwise
  'fightForce generalForceMap reportedForceAttrs fightForceAttrs',
  // Tables
  'allCollectSkinMap _horseJsonInfoMap allPushGiftMap stamp_json',
  // Clocks, and the bytes of messages
  'expireTime expireDate _timeStamp _lockStamp _searchCdEnd _start pp',
  // News about others, and for everybody, of whom there is nobody here
  'chatMgr weaponLogs _countryRankMap cityShape.defaultId',
]);

const walks = await findWalks();
const stops = walks.flatMap((walk) => walk.stops);
const busy = walks.filter((walk) => walk.stops.some((stop) => nameOf(stop) in DEEDS));
const requestNames = new Map(Object.entries(Protocol).map(([name, id]) => [Number(id), name]));
let visitor: QuickVisitor;
/** What the last login has told. */
let told: Copy;

beforeAll(async () => {
  // Festivals and merchants do not change while somebody looks.
  vi.stubEnv('PRACTICE_ACTIVITIES', 'all');
  vi.stubEnv('PRACTICE_SPEED', '1');
  // Battle reports lie on a web server.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(console, 'log').mockImplementation(() => {});
  visitor = await QuickVisitor.arrive();
  told = await logInAnew();
});

/**
 * Taps buttons that ask for a deed, and closes the screen before the answer. Then a fresh login tells how things are.
 * Whatever it tells otherwise than the login before the deed, the models must have known already.
 */
test.each(busy)('what is done in $place is known without its screens', async (walk) => {
  const unknown: string[] = [];
  for (const stop of walk.stops.filter((stop) => nameOf(stop) in DEEDS)) {
    await visitor.visit(wayTo(stop, stops));
    const asked: number[] = [];
    for (const button of DEEDS[nameOf(stop)].split(' ')) {
      const requests = await visitor.ask(button);
      if (requests.length === 0) unknown.push(`${nameOf(stop)} ${button}: asks for nothing`);
      asked.push(...requests.map(([id]) => id));
    }
    UIManager.instance.hideAll();
    await visitor.settle();
    const before = told;
    // The login makes new models, so these stay as they are.
    const known = { ...Account.get().role };
    told = await logInAnew();
    const names = [...new Set(asked)].map((id) => requestNames.get(id)).join(', ');
    for (const [path, value] of changes(before, told)) {
      const old = path.reduce(fieldOf, known);
      if (old !== value) unknown.push(`${names}: ${path.join('.')} is ${value}, and not ${old}`);
    }
  }
  expect(unknown).toEqual([]);
});

test('each feature whose buttons ask for a deed is tried here', () => {
  const files = readdirSync('src/modules', { recursive: true, encoding: 'utf8' });
  const asking = files.filter((file) => file.endsWith('.buttons.test.ts'));
  const tried = new Set([...OTHERS, ...busy.map(({ place }) => featureOf(place))]);
  expect(asking.map(featureOf).filter((feature) => !tried.has(feature))).toEqual([]);
});

const featureOf = (path: string) => path.split('/')[0];

async function logInAnew(): Promise<Copy> {
  Account.get().role.resetVars();
  await visitor.logIn();
  // Details of items come when somebody looks, bonds of generals one after the other.
  const { equipment, general } = Account.get().role;
  for (const item of equipment.allEquipList.values()) void item.effectCurVal;
  clock.run(general.generalList.size / 15);
  await visitor.settle();
  return copy(Account.get().role);
}

type Copy = Map<unknown, unknown>;

/** The fields of an object and of all that it holds. What stands in several places is copied once. */
function copy(object: object, owner = '', known = new Set<unknown>()): Copy {
  known.add(object);
  const fields: Copy = new Map();
  const isList = object instanceof Map || object instanceof Set;
  for (const [field, value] of isList ? object.entries() : Object.entries(object)) {
    if (typeof value === 'function' || known.has(value)) continue;
    if (MEANT.has(field) || MEANT.has(`${owner}.${field}`)) continue;
    const isObject = typeof value === 'object' && value !== null;
    fields.set(field, isObject ? copy(value, field, known) : value);
  }
  return fields;
}

/** The paths of all fields that differ, with what they are now. */
function changes(
  before: unknown,
  now: unknown,
  path: readonly unknown[] = [],
): [path: readonly unknown[], value: unknown][] {
  if (before === now) return [];
  if (!(before instanceof Map || now instanceof Map)) return [[path, now]];
  const [was, is] = [before, now].map((value): Copy => (value instanceof Map ? value : new Map()));
  return [...new Set([...was.keys(), ...is.keys()])].flatMap((field) =>
    changes(was.get(field), is.get(field), [...path, field]),
  );
}

function fieldOf(object: unknown, field: unknown): unknown {
  if (object instanceof Map) return object.get(field);
  if (object instanceof Set) return object.has(field) ? field : undefined;
  return (object as Record<string, unknown> | undefined)?.[String(field)];
}
