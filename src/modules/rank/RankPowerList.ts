/*
 * Works out how far the player has come on the ways to more fight power, compared with what his
 * level allows. getMinObjectList sets the totals from the server against getMaxValue, writes the
 * percentage into the entries and returns the open ones with the lowest rate first. The entries
 * are built once for the single instance and shared by its callers, so each call overwrites the
 * rates of those it returns. takeWay leads from an entry to its tab or screen.
 */
import { Account } from '@/cache/account/Account';
import { CommonConfig } from '@/core/config/CommonConfig';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Protocol_S2C_RankPowerProgress } from '@/network/protocol/ProtocolRank';
import { STUDIED } from '@/rules/technology';
import { StaticData } from '@/static_data/StaticData';

type Total = keyof Protocol_S2C_RankPowerProgress;
type Place = ViewModule.CONFIDANT_VIEW | ViewModule.STABLE_VIEW | ViewModule.TOWER_WEAPON_SOUL_VIEW;

/** Way to more fight power. */
export interface RankPowerEntry {
  readonly openLevel: number;
  readonly rows: readonly { readonly key: Total }[];
  /** A picture under "images/power_up/". */
  readonly icon: string;
  /** The key of its name. */
  readonly title: string;
  /** Target of the button: a tab of the window, or a screen. */
  readonly module: MOUDLE_TYPE | Place;
  /** Player's progress in percent of what his level allows. */
  rate: number;
}

/** Generals in the field. */
const GENERALS = 5;
/**
 * Beyond this level the highest equipment total no longer grows: at level 230 it is still reckoned
 * from 200.
 */
const MOST_EQUIPMENT_LEVEL = 200;

/** Ways to more fight power, the most neglected first. */
export class RankPowerList {
  private static _instance: RankPowerList | null = null;

  static instance(): RankPowerList {
    RankPowerList._instance ??= new RankPowerList();
    return RankPowerList._instance;
  }

  /**
   * These objects live as long as the instance, and getMinObjectList changes their rate in place.
   */
  private readonly _entries = this.getRankList();

  /** The ways that are open at the player's level, the most neglected first. */
  getMinObjectList(totals: Protocol_S2C_RankPowerProgress): RankPowerEntry[] {
    const { level } = Account.get().role;
    const most = this.getMaxValue();
    // filter makes a new array, so the sorting below leaves the order of _entries alone.
    const open = this._entries.filter(({ openLevel }) => openLevel <= level);
    for (const entry of open) {
      // At level 50 the five generals can reach 250 levels together; a total of 181 gives 72.4,
      // rounded down to 72. A highest value of 0 counts as 0 percent, which avoids dividing by
      // zero.
      const rates = entry.rows.map(({ key }) =>
        most[key] > 0 ? Math.floor((totals[key] * 100) / most[key]) : 0,
      );
      // The weakest row decides for the entry, and a total above the highest value still gives no
      // more than 100.
      entry.rate = Math.min(100, ...rates);
    }
    // The sort is stable, so ways with the same rate keep their order from getRankList. The first
    // two share one key and thus always stay in that order.
    return open.sort((one, other) => one.rate - other.rate);
  }

  /** Highest possible values for a player of that level. */
  getMaxValue(): Protocol_S2C_RankPowerProgress {
    const { level } = Account.get().role;
    // Level sets several of these limits: at level 50 two of the four steps for soldiers are
    // reached (20 and 40), so their limit is twice MAX_TRANS_TIMES. Other limits are the same for
    // everybody.
    return Object.assign(new Protocol_S2C_RankPowerProgress(), {
      general_num_total: GENERALS,
      general_level_total: level * GENERALS,
      general_navy_level_total: level * GENERALS,
      trans_soldier_total: stepsOf(level, [20, 40, 110, 160]) * CommonConfig.MAX_TRANS_TIMES,
      general_soul_total: CommonConfig.MAX_GENERAL_SOUL_LEVEL,
      equip_level_total:
        Math.min(level, MOST_EQUIPMENT_LEVEL) * CommonConfig.MAX_WEAR_NUMS * GENERALS,
      medal_level_total: sealsOf(level) * CommonConfig.SINGLE_MEDAL_MAX_LEVEL,
      control_soldier_total: CommonConfig.KAOSHANG_MAX_LEVEL,
      tech_level_total: technologyOf(level),
      bosom_friend_level_total: CommonConfig.BOSOM_FRIEND_MAX_LEVEL,
      bosom_friend_rate_total: CommonConfig.BOSOM_FRIEND_ADDING_STORY,
      horse_power_total: horsePower(),
      skill_level_total: CommonConfig.MAX_SKILL_LEVEL_TOTAL,
      general_eq_attr_ex_total: 50 * Math.max(0, level - 90),
      book_level_total: bookLevels(),
    });
  }

  /**
   * The first argument is the level from which a way is listed, and the last names the total that
   * measures it, which has to be a key that getMaxValue fills.
   */
  getRankList(): RankPowerEntry[] {
    return [
      way(1, '武将', 'power.up.text13', MOUDLE_TYPE.MOUDLE_GENERAL_RECRUIT, 'general_num_total'),
      way(1, '士兵', 'power.up.text12', MOUDLE_TYPE.MOUDLE_GENERAL_FORMATION, 'general_num_total'),
      way(5, '武将', 'power.up.text1', MOUDLE_TYPE.MOUDLE_GENERAL_DRILL, 'general_level_total'),
      way(1, '强化', 'power.up.text2', MOUDLE_TYPE.MOUDLE_EQUIP_INTENSIFY, 'equip_level_total'),
      way(3, '科技', 'power.up.text3', MOUDLE_TYPE.MOUDLE_TECHNOLOGY, 'tech_level_total'),
      way(20, '士兵', 'power.up.text4', MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL, 'trans_soldier_total'),
      way(20, '宴请', 'power.up.text5', MOUDLE_TYPE.MOUDLE_GENERAL_FEAST, 'control_soldier_total'),
      way(40, '军印', 'power.up.text7', MOUDLE_TYPE.MOUDLE_GENERAL_ARMY_SEAL, 'medal_level_total'),
      way(40, '心得', 'power.up.text11', MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL, 'skill_level_total'),
      way(
        CommonConfig.GENERAL_SOUL_OPEN_LEVEL,
        '将魂',
        'power.up.text6',
        ViewModule.TOWER_WEAPON_SOUL_VIEW,
        'general_soul_total',
      ),
      way(
        CommonConfig.CONFIDANT_LIMIT,
        '红颜',
        'power.up.text9',
        ViewModule.CONFIDANT_VIEW,
        'bosom_friend_level_total',
      ),
      way(
        CommonConfig.STABLE_LIMIT,
        '战马',
        'power.up.text8',
        ViewModule.STABLE_VIEW,
        'horse_power_total',
      ),
      way(240, '兵书', 'power.up.text10', MOUDLE_TYPE.MOUDLE_MILITARY_BOOK, 'book_level_total'),
    ];
  }
}

export function takeWay({ module }: RankPowerEntry): void {
  // Tabs of the window are numbers and screens are not, so the type of the value tells which call
  // is right.
  if (typeof module === 'number') {
    UIManager.instance.showMoudle(module);
  } else {
    UIManager.instance.open(module);
  }
}

function way(
  openLevel: number,
  icon: string,
  title: string,
  module: RankPowerEntry['module'],
  ...keys: readonly Total[]
): RankPowerEntry {
  // The rate of 0 is a placeholder until getMinObjectList works it out.
  return { openLevel, icon, title, module, rows: keys.map((key) => ({ key })), rate: 0 };
}

/** Number of reached steps. */
const stepsOf = (level: number, steps: readonly number[]) =>
  steps.filter((step) => level >= step).length;

function sealsOf(level: number): number {
  // Below level 40 there are no seals, from 40 on six, from 200 seven and from 240 eight.
  return level >= 40 ? 6 + stepsOf(level, [200, 240]) : 0;
}

function technologyOf(level: number): number {
  const { tech } = StaticData.instance;
  return STUDIED.reduce((sum, id) => {
    // A technology allows one level for every "increase" levels of the player: with 3, level 50
    // gives 16. One without an entry or a limit adds nothing.
    const limit = tech.getItemById(id)?.LevelLimit[0];
    return limit ? sum + Math.floor(level / limit.increase) : sum;
  }, 0);
}

/** The last horse of each bloodline counts. */
function horsePower(): number {
  const { horseJson, horseBloodJson } = StaticData.instance;
  const horses = Object.values(horseJson.json);
  return horseBloodJson.getHorseBloodList().reduce((sum, { ident }) => {
    // findLast relies on the rows of a bloodline being in rising order. A horse of level 7 with 3
    // stars adds 73, and a bloodline without horses adds nothing.
    const best = horses.findLast(({ blood }) => blood === ident);
    return best ? sum + 10 * best.level + best.star : sum;
  }, 0);
}

/** Number of book levels, which have a row each except for the first of a book. */
function bookLevels(): number {
  const { militaryBook } = StaticData.instance;
  // One row of each kind of book is left out: 33 rows for 3 kinds give 30.
  return militaryBook.getAllBooks().length - militaryBook.getTypeOfBooks().length;
}
