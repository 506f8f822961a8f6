/*
 * Pins down the prices, caps, rates and fight power of `Formula` with worked figures. Account and
 * static data are replaced by two plain objects, `role` and `tables`, which the tests fill with
 * just what a formula reads. The role's fields and the building levels are set anew before each
 * test; a test that needs a table puts it in itself.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { DEV_STRENGTH, OFFICIAL_FUNCTION } from '@/core/enum/TypeEnum';
import { PrestigeConfigJson } from '@/static_data/PrestigeConfigJson';
import { Formula } from './Formula';

/**
 * The amounts add up to 180 and the rates to 0.25; the fight power tests at the end build on these
 * two sums.
 */
const shares = {
  medalVal: 100,
  confidantVal: 0,
  generalSoulVal: 50,
  horseEqAttr: 0,
  horseExAttr: 0,
  techValue: 0,
  bookVal: 30,
  medalRate: 0.1,
  techRate: 0,
  wifeRate: 0,
  officialRate: 0,
  horseRateAttr: 0,
  houseRate: 0.05,
  bookRate: 0.1,
};

/**
 * Vitest moves the mocks above the imports, so the objects they use must be hoisted as well. They
 * are filled later but never replaced, as the mocks hold on to them.
 */
const { role, tables } = vi.hoisted(() => ({
  role: {} as Record<string, unknown>,
  tables: {} as Record<string, unknown>,
}));
vi.mock('@/cache/account/Account', () => ({ Account: { get: () => ({ role }) } }));
vi.mock('@/static_data/StaticData', () => ({ StaticData: { instance: tables } }));

let buildings: Partial<Record<BuildEnum, number>>;

beforeEach(() => {
  buildings = {};
  Object.assign(role, {
    level: 1,
    prestigeInfo: null,
    mainCity: {
      getBuildLevelById: (id: BuildEnum) => buildings[id] ?? 0,
      // Ids and types of buildings are the same here, so `buildings` can be keyed by either.
      getBuildIdByBuildType: (type: BuildEnum) => type,
    },
    canComputeFight: () => true,
    formation: {
      getDefaultFormation: () => ({
        generals: new Map([
          [1, 27],
          [4, 31],
          [5, 99],
        ]),
      }),
    },
    general: {
      generalForceMap: new Map([
        [27, 1430],
        [31, 805],
      ]),
      // General 99 stands in the formation but has neither a record nor a figure from the server.
      getGeneralById: (id: number) =>
        id === 99 ? undefined : { leader: 50, attack: 30, mental: 15, max_soldiers: 500 },
      reportedForceAttrs: shares,
      fightForceAttrs: shares,
      soulForceValue: 50,
    },
    medal: { forceValue: 100, forceRate: 0.1 },
    militaryBook: { forceValue: 0, forceRate: 0 },
    cityShape: { forceValue: 0.05 },
  });
});

const { getBuyOrderCost, _getMaxCoin, getMasterTotalExp, getBlessLevel, maxSoldierNum } = Formula;

// The arguments sit on both sides of the steps in each formula. Nobility rate, for example: 9
// becomes level 10, which is divided by 11 and rounds down to 0, giving 0.02 + 0.012 = 0.032. 10
// becomes level 11, divided by 10, which gives 1 and takes the bonus away: 0.022.
test.each([
  ['orders', getBuyOrderCost, { 0: 0, 1: 50, 3: 50, 4: 100, 7: 150, 27: 450, 28: 500, 100: 500 }],
  [
    'coins',
    _getMaxCoin,
    { 0: 30e6, 100: 100e6, 101: 103e6, 130: 190e6, 131: 205.5e6, 151: 526_329_702, 200: 1987.5e6 },
  ],
  ['lord experience', getMasterTotalExp, { 0: 20, 10: 270, 99: 2450, 800: 2500, 801: 2508 }],
  [
    'bless level',
    getBlessLevel,
    { 149: 500, 150: 500, 151: 1000, 161: 1500, 260: 6000, 261: 6500 },
  ],
  ['soldiers', maxSoldierNum, { 1: 450_000, 2: 675_000 }],
  [
    'nobility rate',
    Formula.getNobilityRate,
    { 0: 0.014, 9: 0.032, 10: 0.022, 29: 0.048, 30: 0.043, 69: 0.131, 70: 0.169, 99: 0.256 },
  ],
  [
    'bless rate',
    (level: number) => Formula.getBlessRate(level, 1000),
    { 150: 0.8, 200: 0.6, 201: 0.63338, 271: 0.6066 },
  ],
])('reckons %s by level or count', (_, formula, expected) => {
  // Object keys arrive as strings, hence `Number`; the key is also the message that tells which
  // case failed.
  for (const [argument, result] of Object.entries(expected)) {
    expect(formula(Number(argument)), argument).toBeCloseTo(result, 5);
  }
});

test('clearing a countdown costs one gold for every started span', () => {
  const minutes: Record<number, number> = { [CDTimeEnum.MILITARY]: 5, [CDTimeEnum.DRAFT]: 0 };
  tables.types = {
    // A kind that is not listed gives `false`, whose `value` is undefined. Such a kind costs
    // nothing, and neither does one with a span of 0.
    getTypesByKeyAndIdent: (_: string, id: number) => id in minutes && { value: minutes[id] },
  };
  const gold = (seconds: number) => Formula.getKillCDGold(CDTimeEnum.MILITARY, seconds);
  // A span of 5 minutes is 300 seconds, so second 301 starts the next one and costs another gold.
  expect([0, 1, 300, 301, 600, 601].map(gold)).toEqual([0, 1, 1, 2, 2, 3]);
  expect(Formula.getKillCDGold(CDTimeEnum.DRAFT, 60)).toBe(0);
  expect(Formula.getKillCDGold(CDTimeEnum.TRAVEL, 60)).toBe(0);
});

test('prices of buildings and of developing', () => {
  expect(Formula.buildLevelUpMoney(2, 9, 100)).toBe('118');
  expect(Formula.buildLevelUpMoney(1, 0, 0)).toBe('0');
  // The sum of five single prices, for the steps up from levels 9 to 13; the first of them is the
  // 118 above.
  expect(Formula.buildLevelUp5Money(2, 9, 100)).toBe('627');
  const silver = [80, 81, 180, 181, 1000].map((level) => {
    buildings[BuildEnum.MAIN_CITY] = level;
    return Formula.devCost(DEV_STRENGTH.SILVER);
  });
  expect(silver).toEqual([100, 200, 400, 1000, 0]);
  // The main city is still at level 1000 here, where silver costs 0 but gold does not.
  expect(Formula.devCost(DEV_STRENGTH.GOLD)).toBe(100);
});

test('stores grow with the player and the buildings', () => {
  const food = [
    [99, 0],
    [100, 10],
    [130, 10],
    [200, 50],
    [201, 50],
  ].map(([level, haven]) => {
    role.level = level;
    buildings[BuildEnum.HAVEN] = haven;
    return Formula.foodUpLimit() / 10_000;
  });
  expect(food).toEqual([1_984, 2_000, 10_000, 32_000, 37_300]);
  // The loop above has left the player at level 201.
  expect(Formula.maxFlagNum()).toBe(50);
  role.level = 225;
  expect(Formula.maxFlagNum()).toBe(55);
  expect(Formula.getMaxCoin()).toBe(30e6);
  // The store of level 100 holds 100 million and the wharf of level 1 adds 30.7 million. Without a
  // wharf nothing was added: the 30 million above are those of a store at level 0.
  buildings = { [BuildEnum.COIN_STORE]: 100, [BuildEnum.CARGO_WHARF]: 1 };
  expect(Formula.getMaxCoin()).toBe(130.7e6);
});

test('an office allows fields and ores, its own or those of a lower one', () => {
  const { FIELD_NUM, ORE_NUM } = OFFICIAL_FUNCTION;
  // The position in the list is the office's `ident`; the second office allows nothing.
  const allows = [[FIELD_NUM, 2], [], [FIELD_NUM, 3], [ORE_NUM, 2], [FIELD_NUM, 5]];
  const offices = allows.map(([funcType, value], ident) => {
    return [ident, { ident, needExp: 1, Function: funcType ? [{ funcType, value }] : undefined }];
  });
  const Officer = Object.fromEntries(offices);
  tables.prestigeConfig = new PrestigeConfigJson({ name: 'PrestigeCfg', json: { Officer } });
  // Without prestige there is no office, and one field is allowed.
  expect(Formula.getFieldNums()).toBe(1);
  // The first office is held from 5 on, each other one point later.
  role.prestigeInfo = { exp: 8 };
  // With 8 points the player holds office 3, which allows only ores, so the 3 fields come from
  // office 2 below it.
  expect([Formula.getFieldNums(), Formula.getOreNums()]).toEqual([3, 2]);
  expect(Formula.getNextFieldOfficial(3)?.ident).toBe(4);
  // The only office with ores allows 2, which is not more than the 2 asked about.
  expect(Formula.getNextOreOfficial(2)).toBeUndefined();
});

test('a portrait without an id is the default general', () => {
  const table = (icons: Record<number, string>) => ({
    getItemById: (id: number) => (icons[id] ? { icon: icons[id] } : null),
  });
  tables.general = table({ 27: 'General/WJ27.png' });
  tables.majestyHead = table({ 5: 'General/LORD5.png' });
  // An id of 0 overrides the kind as well: kind 3 would otherwise lead to the lord's own
  // portraits, as in the next case.
  expect(Formula.generalIcon(3, 0)).toBe('images/General/WJ27');
  expect(Formula.generalIcon(3, 5)).toBe('images/General/LORD5');
  expect(Formula.generalIcon(1, 5)).toBeNull();
});

test('fight power is the figure of the server, carried on by what changed since', () => {
  // General 99 adds nothing. The other two keep the server's figures, since no share has changed
  // yet.
  expect(Formula.computeTotalPower()).toBe(1430 + 805);
  // 1430 = (1430 - 180) / 1.25 of his own, raised by a quarter, and 180 in amounts.
  role.medal = { forceValue: 120, forceRate: 0.2 };
  // The medal's rate rises by 0.1 and its amount by 20, so the rates make 0.35 and the amounts
  // 200: 1,350 + 200 = 1,550.
  expect(Formula.computeGeneralPower(27)).toBe(1000 * 1.35 + 200);
  role.canComputeFight = () => false;
  expect(Formula.computeTotalPower()).toBe(0);
});

test('a general whom the server has not rated is measured by the others', () => {
  const record = { leader: 60, attack: 40, mental: 15, max_soldiers: 500 };
  // Of their own the two rated ones have 1000 and 500, for a strength of 1000 each.
  expect(Formula.computeGeneralPower(99, record)).toBe(1200 * 0.75 * 1.25 + 180);
});
