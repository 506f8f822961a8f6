/*
 * Builds a player from a seed and gives it one of two starting states, a modest one for a newcomer
 * or a rich one for a veteran. The country and the id of the first general are stored before the
 * furnishing starts, because the newcomer's path reads that id back from the player. Both paths
 * change the same player object in place and return nothing. The building list, the top level and
 * the goods with several items come from static tables that are read once, when the module loads.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { type COUNTRY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { LEADERS } from '@/rules/buildings';
import { AttrStoneJson } from '@/static_data/AttrStoneJson';
import { CastleMap } from '@/static_data/CastleMap';
import { FamousJson } from '@/static_data/FamousJson';
import { LevelLimit } from '@/static_data/LevelLimit';
import { MaterialJson } from '@/static_data/MaterialJson';
import { SkillCardJson } from '@/static_data/SkillCardJson';
import { Token } from '@/static_data/Token';
import { VipConfig } from '@/static_data/VipConfig';
import { addItem, furnish } from './equipment/items';
import { chooseGenerals, makeGeneral, makeVeteran } from './general/generals';
import { Player } from './Player';
import { table } from './table';

/** Seed of a role. */
export interface PlayerSeed {
  readonly id: number;
  readonly name: string;
  readonly country: COUNTRY_TYPE;
  /** Id of the first general. */
  readonly generalId: number;
  readonly isVeteran: boolean;
}

/** Buildings whose level follows the main city. */
const FOLLOWERS = [
  ...Object.keys(LEADERS).map(Number),
  BuildEnum.MANSION,
  BuildEnum.ARENA,
  BuildEnum.PUB,
];
/**
 * Buildings that get a level of their own here. Those in FOLLOWERS are left out, so neither
 * furnishing function writes a level for them.
 */
const buildings = Object.values(table(CastleMap).data.Object)
  .map(({ ident }) => ident)
  .filter((ident) => !FOLLOWERS.includes(ident));
const FIRST_ITEMS = [101, 201, 1221];

const TOP_LEVEL = table(LevelLimit).maxLevel;
/** Levels that a veteran account's city can still gain. */
const LEVELS_LEFT = 20;
const LORD_LEVEL = 200;
const TOWER_FLOOR = 100;
const GENERALS_OF_EACH_QUALITY = 12;
/** Difference between the levels of a veteran account's weaker generals. */
const LEVELS_APART = 4;
const GENERAL_SLOTS = 70;
const STOCK = 100_000;
/** Goods that are a single amount, apart from money, food and orders. */
const AMOUNTS = [
  Kind.GOLD,
  Kind.MILITARY,
  Kind.PRESTIGE,
  Kind.TRIEDTO,
  Kind.SOULWILL,
  Kind.PURPLE_JADE,
  Kind.ORANGE_JADE,
  Kind.LEADERTAVERN,
  Kind.STRENGTHTAVERN,
  Kind.INTELLECTTAVERN,
  Kind.SOLDIERSTAVERN,
  Kind.ARENA_INTEGRAL,
  Kind.BUN,
  Kind.MEAT,
  Kind.WINE,
  Kind.EXPLOIT,
  Kind.KAOSHANG,
  Kind.ARMYSOUL,
  Kind.CLOTH,
  Kind.PEARL,
  Kind.JADE,
  Kind.CENSER,
  Kind.AMBER,
  Kind.SAPPHIRE,
  Kind.LANGYA_JADE,
  Kind.SNOW_LOTUS,
  Kind.GANODERMA,
  Kind.POLYGONUM_MULTIFLORUM,
  Kind.EW_STONE,
  Kind.IRON_VOUCHER,
  Kind.TIGER_AMULET,
  Kind.JIU_XI,
  Kind.CASH_GIFT,
];
/** Goods with several items of a kind. */
const THINGS = new Map<Kind, object>([
  [Kind.MATERIAL, table(MaterialJson).json],
  [Kind.ATTSTONE, table(AttrStoneJson).json],
  [Kind.SKILL_CARD, table(SkillCardJson).json],
  [Kind.TOKEN, table(Token).json],
  [Kind.RARE, table(FamousJson).json],
]);

/** Creates the initial state of a role. */
export function makePlayer({ id, name, country, generalId, isVeteran }: PlayerSeed): Player {
  // The constructor gets the veteran flag too, so the flag stays on the player after this function
  // has chosen the path; the military books read it there.
  const player = new Player(id, name, isVeteran);
  player.info.country_id = country;
  player.info.init_general_id = generalId;
  if (isVeteran) {
    furnishVeteran(player);
  } else {
    furnishNewcomer(player);
  }
  return player;
}

function furnishNewcomer(player: Player): void {
  const { info, goods } = player;
  for (const ident of buildings) player.buildings.set(ident, 1);
  // No building can exceed the main city, and the first one has to grow at once.
  player.buildings.set(BuildEnum.MAIN_CITY, 2);
  // Needs init_general_id, which makePlayer writes before it calls this function.
  player.generals.push(makeGeneral(info.init_general_id, 1));
  for (const kind of FIRST_ITEMS) addItem(player, kind);
  Object.assign(info, {
    general_nums_max: 10,
    train_nums: 1,
    warehouse_num: 40,
    soldier_num: 5000,
  });
  goods.add(Kind.COIN, 3000);
  goods.add(Kind.GOLD, 200);
  goods.add(Kind.MILITARY, 1000);
  goods.add(Kind.FOOD, 20_000);
  goods.add(Kind.ORDERS, 50);
}

/**
 * Ignores the seed's first general: the generals come from chooseGenerals, and their order decides
 * both their levels and who gets equipment.
 */
function furnishVeteran(player: Player): void {
  const { info, goods } = player;
  for (const ident of buildings) player.buildings.set(ident, TOP_LEVEL - LEVELS_LEFT);
  // Has to come after the loop, which would otherwise put the main city back to 20 levels below
  // the top if the list contains it.
  player.buildings.set(BuildEnum.MAIN_CITY, TOP_LEVEL);
  player.lord.level = LORD_LEVEL;
  player.towerFloor = TOWER_FLOOR;
  const ids = chooseGenerals(GENERALS_OF_EACH_QUALITY);
  // The level drops only for places beyond FORMATION_MAX_GENERAL. With N for that number, places 0
  // to N give TOP_LEVEL, place N + 1 gives TOP_LEVEL - 4 and place N + 2 gives TOP_LEVEL - 8.
  const levelOf = (place: number) =>
    TOP_LEVEL - LEVELS_APART * Math.max(0, place - CommonConfig.FORMATION_MAX_GENERAL);
  player.generals.push(...ids.map((id, place) => makeVeteran(id, levelOf(place))));
  // The generals were added in the order of ids, so this slice names the first of them, who all
  // have the top level.
  furnish(player, ids.slice(0, CommonConfig.FORMATION_MAX_GENERAL));
  Object.assign(info, {
    general_nums_max: GENERAL_SLOTS,
    train_nums: 10,
    warehouse_num: 300,
    soldier_num: 50_000_000,
    navy_level: 100,
    // Bit 0 means that there is income to recover.
    income_find_state: 1,
  });
  // Takes the payment that the table lists for the highest VIP level, or 0 if the table has no
  // such row.
  player.paidGold = table(VipConfig).getVipConfigByLvl(CommonConfig.MAX_VIP_LEVEL)?.pay ?? 0;

  // Amounts are added, not set, so a kind that appears here and again below gets both: prestige
  // receives 100,000 and then 800,000, together 900,000.
  for (const kind of AMOUNTS) goods.add(kind, STOCK);
  for (const [kind, rows] of THINGS) {
    // Object.keys returns the ids as strings, while goods are stored under numeric ids.
    for (const id of Object.keys(rows)) goods.add(kind, STOCK, Number(id));
  }
  goods.add(Kind.COIN, 1_000_000_000);
  goods.add(Kind.PRESTIGE, 800_000);
  goods.add(Kind.FOOD, 100_000_000);
  goods.add(Kind.ORDERS, 100);
}
