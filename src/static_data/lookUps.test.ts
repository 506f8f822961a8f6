/*
 * Checks look-ups of many small tables against rows made up here, so that the expected values can
 * be worked out by hand. The fixtures are built while the module loads, and the rows of
 * `test.each` call the look-ups at that moment too; its tests only compare the results. A mocked
 * `handedIn` supplies a player of level 30 with a small stable, for the conditions that unlock
 * horses. The last two tests build little maps of cities and roads to pin down how marches are
 * routed.
 */
import { expect, test, vi } from 'vitest';
import { HORSE_CONDITION_TYPE as Condition } from '@/core/enum/ConfidantEnum';
import { AppointNewJson } from './AppointNewJson';
import { ArenaShopJson } from './ArenaShopJson';
import { EliteCfgJson } from './EliteCfgJson';
import { EtchedJson } from './EtchedJson';
import { HorseData } from './HorseData';
import { KnightTowerJson } from './KnightTowerJson';
import { LevelLimit } from './LevelLimit';
import { MajestySkill } from './MajestySkill';
import { MilitaryBookJson } from './MilitaryBookJson';
import { NationPosSalLevelJson } from './NationPosSalLevelJson';
import { PatrolJson } from './PatrolJson';
import { QxIntegralRewardJson } from './QxIntegralRewardJson';
import { QxRankRewardJson } from './QxRankRewardJson';
import { RedLandMapJson } from './RedLandMapJson';
import { SevenDayRegisterJson } from './SevenDayRegisterJson';
import { TaskText } from './TaskText';

/** The player has the third horse, of the second level of bloodline 2, with one star. */
const stable = {
  getHorseById: (id: number) => (id === 3 ? { isGot: true, starLv: 1 } : undefined),
  // Knows horses 1 and 2 only. Horse 9 is in neither look-up, which stands for a horse that does
  // not exist; horse 3 is found by `getHorseById` alone.
  getHorseJsonById: (id: number) =>
    [
      { blood: 1, level: 1 },
      { blood: 2, level: 0 },
    ][id - 1],
  // The owned horse of blood 2 is at level 1, above level 0 of horse 2. So horse 2 counts as
  // outgrown, even when 9 stars are asked for.
  getHorseByBloodId: (blood: number) => (blood === 2 ? { level: 1 } : undefined),
};
// Vitest moves this call above the imports, before `stable` has a value. That works because
// `stable` is read only when `player()` is called.
vi.mock('./handedIn', () => ({ handedIn: { player: () => ({ level: 30, stable }) } }));

const file = (json: unknown) => ({ name: '', json });

/** Rows with idents from 1 on. */
const rows = (...list: object[]) =>
  Object.fromEntries(list.map((row, index) => [index + 1, { ident: index + 1, ...row }]));

/**
 * The bands end at 20, 40 and 60. Level 20 already gets the band up to 40, whose campaign is the
 * `value0` of the second condition, 7 and not 3.
 */
const limits = new LevelLimit(
  file({
    Limit: [
      { level: 20 },
      {
        level: 40,
        Condition: [
          { type: 0, value0: 3, value1: 1 },
          { type: 0, value0: 7, value1: 1 },
        ],
      },
      { level: 60 },
    ],
  }),
);
const limitAt = (level: number) => {
  const { level: band, count, campaignId } = limits.getLevelLimitByLevel(level);
  return [band, count, campaignId];
};

const appoint = new AppointNewJson(
  file({
    Rewards: [{ Reward: [{ type: 1, free: '2' }] }],
    Costs: [
      {
        Cost: [
          { startTimes: 0, cost: 300 },
          { startTimes: 5, cost: 400 },
          { startTimes: 10, cost: 500 },
        ],
      },
    ],
  }),
);

/**
 * The needed levels do not rise with the idents. At level 36 rows 1 and 3 are open and row 2 is
 * closed, so a search that stopped at the first closed row would give 1 instead of 3.
 */
const elites = new EliteCfgJson(
  file({ Layer: rows({ needLevel: 30 }, { needLevel: 40 }, { needLevel: 35 }) }),
);

const level = (level: number, experience: number) => ({ bookId: 1, grade: 1, level, experience });
/**
 * From level 8 to 10 takes 30 + 50 = 80 points, and the level with experience 0 closes the grade.
 * The expected 3 items fit 70 points still lacking at 25 each, rounded up.
 */
const books = new MilitaryBookJson(
  file({ MilitaryBook: rows(level(8, 30), level(9, 50), level(10, 0)) }),
);
/**
 * Without a closing row of experience 0, 500 points run past the last level, and the expected
 * answer is null instead of a level.
 */
const unfinished = new MilitaryBookJson(file({ MilitaryBook: rows(level(8, 30), level(9, 50)) }));

const person = (maxLevel: number) => ({ maxLevel });
/**
 * At level 5 the person up to 3 no longer counts, so index 1 is the one up to 8 and index 2 finds
 * nobody.
 */
const patrol = new PatrolJson(
  file({ Persons: [{ Person: rows(person(3), person(5), person(8)) }] }),
);

const tower = new KnightTowerJson(
  file({
    Boss: rows(
      { lvLimit: 100, Troop: [{ level: 1 }, { level: 1, Army: [{ soldierNum: 9 }] }] },
      { lvLimit: 200, Troop: [] },
      { lvLimit: 100, Troop: [] },
    ),
  }),
);

/**
 * An achievement of 999 would reach the third row, but office 2 holds the salary at the second,
 * 20.
 */
const salaries = new NationPosSalLevelJson(
  file({
    Type: rows(
      { achievement: 0, salary: 5 },
      { achievement: 100, salary: 20 },
      { achievement: 500, salary: 80 },
    ),
  }),
);

const grades = new QxIntegralRewardJson(
  file({
    Rewards: rows(
      { name: '一', integralMin: 100 },
      { name: '二', integralMin: 1000, Reward: [{ costType: 6, value: 1203, num: 2 }] },
    ),
  }),
);
const reward = (value: number) => ({ Reward: [{ costType: 2, value }] });
/**
 * The wider tier comes first in the file, yet rank 3 must get 50 and rank 4 must get 5. The rows
 * have no `num`, so their `value` is the amount and the ident becomes 0.
 */
const ranks = new QxRankRewardJson(
  file({
    Rewards: rows({ rewardRankLimit: 10, ...reward(5) }, { rewardRankLimit: 3, ...reward(50) }),
  }),
);

const etched = new EtchedJson(
  file({
    Etched: rows({ type: 29, Level: rows({ level: 1, quality: 1 }, { level: 2, quality: 2 }) }),
  }),
);

const lord = new MajestySkill(
  file({
    SkillType: [
      {},
      {},
      {},
      {},
      { id: 5, Skill: rows({ LvlSkill: {} }, { LvlSkill: rows({ gSkillId: 9 }) }) },
    ],
  }),
);

const shop = new ArenaShopJson(
  file({ Item: rows({ openLevel: 30 }, { openLevel: 10 }, { openLevel: 30 }, { openLevel: 20 }) }),
);
// Has to run before the table below, whose rows read `shop.goods` while the module loads.
shop.init();

const taskTexts = new TaskText(
  file({
    SimpleText: [{ ident: 'both', content: 'simple' }],
    HyperText: ['both', 'hyper'].map((ident) => ({
      ident,
      String: [{ content: 'a' }, { content: 'b' }],
    })),
  }),
);
const weekTexts = new SevenDayRegisterJson(
  file({
    SimpleText: [],
    HyperText: [{ ident: 'x', String: [{ content: 'A' }, { content: 'B' }] }],
  }),
);

function horseWith(row: object): HorseData {
  const horse = new HorseData();
  const common = { ident: 1, name: '', icon: '', nextID: 0, qualityType: 1, level: 0, lock: 0 };
  horse.parse({ ...common, star: 3, starExp: 100, blood: 1, unlockDesc: 'a\rb', ...row });
  return horse;
}
const horse = horseWith({ Attrs: [{ baseLeaderAtk: 10, addRateLeaderAtk: 2 }] });
// 500 points at 100 a star would make 5 stars, but the horse has 3. Its first attribute is
// therefore 10 + 3 * 2 = 16.
horse.exp = 500;
const canUnlock = (type: Condition, contentId: number, value: number) =>
  horseWith({ UnlockCondition: [{ Condition: [{ type, contentId, value }] }] }).checkCanUnlock();

test.each<[string, unknown, unknown]>([
  ['level limit: inside a band', limitAt(10), [20, 0, undefined]],
  ['level limit: at its end the next band holds', limitAt(20), [40, 1, 7]],
  ['level limit: past its end', limitAt(25), [40, 0, 7]],
  ['level limit: at the last end', limitAt(60), [60, 0, undefined]],
  ['level limit: above all bands', limits.getLevelLimitByLevel(61).Condition, []],
  ['ten-draws: below a step', appoint.getGoldTenCost(4), 300],
  ['ten-draws: at a step', appoint.getGoldTenCost(5), 400],
  ['free draws written as text', appoint.getFreeNum(1), 2],
  ['elite: the last open one, not the one that needs most', elites.getMaxEliteIdByLevel(36), 3],
  ['elite: none open', elites.getMaxEliteIdByLevel(29), 0],
  ['book: items to the end of the grade', books.getMaxBookExpByBookId(1, 1, 8, 10, 25), 3],
  ['book: nothing left to the end', books.getNowRankAllExpByBookId(1, 1, 10), 0],
  ['book: below the next level', books.getLevelByExpvalue(1, 1, 8, 29), 8],
  ['book: past the last level', books.getLevelByExpvalue(1, 1, 8, 500), 10],
  ['book: past a grade without its end', unfinished.getLevelByExpvalue(1, 1, 8, 500), null],
  ['patrol: counts only who is met', patrol.getPersonByIndex(1, 5)?.maxLevel, 8],
  ['patrol: nobody left', patrol.getPersonByIndex(2, 5), undefined],
  [
    'tower: a closed boss leaves a hole',
    tower.getBossListByLevel(150).map((b) => b?.ident),
    [1, undefined, 3],
  ],
  ['tower: skips a troop without an army', tower.getBossArmyById(1, 1), { soldierNum: 9 }],
  ['salary: capped by the office', salaries.getSalaryVal(999, 2), 20],
  ['salary: at a threshold', salaries.getNextAchievementStr(2, 100), 100],
  ['salary: no office', salaries.getNextAchievementStr(0, 0), 0],
  ['tournament: below all grades', grades.getGradeName(99), ''],
  ['tournament: the next grade', grades.getGradeNextName(999), '二'],
  ['tournament: pieces of a thing', grades.getReward(1000), [{ costType: 6, ident: 1203, num: 2 }]],
  ['tournament: an amount', ranks.getReward(3), [{ costType: 2, ident: 0, num: 50 }]],
  ['tournament: the tier after a limit', ranks.getReward(4)[0].num, 5],
  ['tournament: beyond all tiers', ranks.getReward(11), []],
  ['tournament: without a rank', ranks.getReward(0), []],
  ['stamps: plain ones cannot be upgraded', etched.getUpgradeEtched(1, 1), undefined],
  ['stamps: no such slot', etched.getEtched(9, 1), {}],
  ['lord: the strategy that gives a skill', lord.getMasterSkillEffectId(9), '2'],
  ['lord: a skill that none gives', lord.getMasterSkillEffectId(8), '1'],
  [
    'shop: by rising level',
    [...shop.goods].map(([l, g]) => [l, g.map((row) => row.ident)]),
    [
      [10, [2]],
      [20, [4]],
      [30, [1, 3]],
    ],
  ],
  ['task text: simple before rich', taskTexts.getTaskTextById('both'), 'simple'],
  ['task text: rich where there is no simple', taskTexts.getTaskTextById('hyper'), 'ab'],
  ['week text: a place for the count', weekTexts.getHyperTextByIdent('x'), 'A{0}B'],
  [
    'horse: never more stars than it has',
    horse.getAttrListByStar(horse.starLv),
    [16, 0, 0, 0, 0, 0],
  ],
  ['horse: its unlock text in lines', horse.unlockDesc, 'a\nb'],
  ['horse: nothing asked for', horse.checkCanUnlock(), true],
  ['horse: at the level asked for', canUnlock(Condition.CASTLE_LEVEL, 0, 30), true],
  ['horse: below it', canUnlock(Condition.CASTLE_LEVEL, 0, 31), false],
  ['horse: too few stars', canUnlock(Condition.HORSE_STAR, 3, 2), false],
  ['horse: grown beyond the one asked for', canUnlock(Condition.HORSE_STAR, 2, 9), true],
  ['horse: none of that blood', canUnlock(Condition.HORSE_STAR, 1, 1), false],
  ['horse: one that does not exist', canUnlock(Condition.HORSE_STAR, 9, 1), true],
])('%s', (_name, found, expected) => {
  // `toEqual` treats a hole in an array like undefined, so the closed tower boss may be either.
  expect(found).toEqual(expected);
});

/** A map of cities named by their country, and roads such as "1-2" in the order of the file. */
function mapOf(countries: number[], roads: string) {
  // Each point has the number of its city as x, so the coordinates of a path show in which
  // direction it was walked. The two path types differ for the same reason.
  const Path = roads.split(' ').map((road) => {
    const [fromCity, toCity] = road.split('-').map(Number);
    return {
      fromCity,
      toCity,
      Point: [
        { x: fromCity, y: 0 },
        { x: toCity, y: 0 },
      ],
      Line: [{ pathType: 0 }, { pathType: 1 }],
    };
  });
  // All cities lie at 1500, 900, which the map must turn into 0, 0.
  const cities = countries.map((country) => ({ country, x: 1500, y: 900 }));
  return new RedLandMapJson(file({ Object: rows(...cities), Path: rows(...Path) }));
}

/**
 * Joins the start and the end of each road; when there is no way, the start stands alone.
 */
const walk = (map: RedLandMapJson, from: number, to: number) =>
  [from, ...map.getPath(from, to).map((road) => road.toCity.ident)].join('-');

test('A march takes the road that the servers take', () => {
  const ownLand = mapOf([1, 1, 1, 1, 1, 1], '1-2 1-3 2-4 2-5 4-5 5-6');
  // Not the shortest way: 1-2-5-6 would need one road less. The order of roads in the file
  // decides, so it must not be sorted.
  expect(walk(ownLand, 1, 6)).toBe('1-2-4-5-6');
  // A second search must find the same road, so the first may leave no marks behind that change
  // the result.
  expect(walk(ownLand, 1, 6)).toBe('1-2-4-5-6');

  const abroad = mapOf([1, 2, 1, 2], '1-2 2-4 1-3 3-4');
  // City 2 comes first in the file but belongs to another country, so the march goes round it
  // through 3. The target is foreign as well and may still be entered.
  expect(walk(abroad, 1, 4)).toBe('1-3-4');
  expect(walk(mapOf([1, 3, 2], '1-2 2-3'), 1, 3)).toBe('1');
  // From a city of country 0 the same foreign city in between does not stop the march.
  expect(walk(mapOf([0, 3, 2], '1-2 2-3'), 1, 3)).toBe('1-2-3');
});

test('A road is walked both ways, and the map is measured from its centre', () => {
  const map = mapOf([1, 1, 1], '1-2 2-3');
  const [back] = map.getPath(2, 1);
  expect(back.path.map((point) => point.x)).toEqual([-1498, -1499]);
  expect(back.pathType).toEqual([1, 0]);
  // Walking back must not have reversed the stored road itself.
  expect(map.getPath(1, 2)[0].pathType).toEqual([0, 1]);
  expect(map.getMapObjectById(1)).toMatchObject({ x: 0, y: 0 });
  // Three steps out from city 2: its neighbours, then back to 2, then the neighbours again.
  // `searchCity` flattens this and keeps the first mention of each.
  expect(map.searchCityList(2, 3)).toEqual([[1, 3], [2], [1, 3]]);
  expect(map.searchCity(2, 3)).toEqual([1, 3, 2]);
});
