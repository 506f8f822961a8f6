/*
 * Checks the exclusive weapon tables on small literal files: which weapons a country is shown, how
 * gains add up over ranks and levels, when a rank or weapon is full, and which skill a track has
 * reached. Each test builds its own tables, so the player stub is the one object that they share.
 */
import { expect, test, vi } from 'vitest';
import { ExclusiveWeaponAttrsJson } from './ExclusiveWeaponAttrsJson';
import { ExclusiveWeaponJson } from './ExclusiveWeaponJson';
import { ExclusiveWeaponStructJson } from './ExclusiveWeaponStructJson';

const role = vi.hoisted(() => ({ countryId: 1 }));
// `player` hands out the same object at every call, so a test can change the country midway.
vi.mock('./handedIn', () => ({ handedIn: { player: () => role } }));

test('lists the weapons of the country of whoever plays now', () => {
  const weapon = (ident: number, country: number, weaponType = 0) => ({
    ident,
    name: '',
    country,
    weaponType,
    generalId: ident,
    drawingId: ident,
  });
  const Weapon = { 1: weapon(1, 0), 2: weapon(2, 1), 3: weapon(3, 2), 4: weapon(4, 2, 1) };
  const weapons = new ExclusiveWeaponJson({ name: '', json: { Weapon } });
  const listed = () => weapons.myWeaponsMap.map(({ ident }) => ident);

  expect(listed()).toEqual([1, 2]);
  // The list is cached for one country, so the same table must notice the change and filter again.
  // Weapon 4 fits country 2 but stays out because of its `weaponType`.
  role.countryId = 2;
  expect(listed()).toEqual([1, 3]);
});

test('a weapon has the attributes of its ranks, and the effects of all levels up to its own', () => {
  const levels = (raised: (level: number) => object) =>
    Object.fromEntries(Array.from({ length: 10 }, (_, level) => [level, raised(level)]));
  const attributes = (value: number) => ({
    Level: levels((level) => ({ Attr: [{ effectType: 2, value: level ? 99 : value }] })),
  });
  const effects = { Level: levels(() => ({ Eff: [{ effectType: 7, value: 0.5 }] })) };
  const steps = new ExclusiveWeaponAttrsJson({
    name: '',
    json: {
      Attr: [{ Rank: { 1: attributes(10), 2: attributes(20) } }],
      Eff: { 3: { Rank: { 1: effects, 2: effects } } },
    },
  });
  const totals = (rank: number, level: number) => steps.getEffectsByRankLvlType(3, rank, level);
  // Slot 2 gets 10 + 20 = 30. Effect 7 gets ten levels of rank 1 and levels 0 to 3 of rank 2: 14 ×
  // 0.5 = 7.
  expect(totals(2, 3)).toEqual({ attrs: [0, 30, 0], effs: new Map([[7, 7]]) });
  expect(totals(0, 0)).toEqual({ attrs: [0, 0, 0], effs: new Map() });
});

test('a rank is full at its last level, a weapon at that of the last rank', () => {
  const Level = [0, 1, 2].map((ident) => ({ ident, cost: ident * 10 }));
  const Rank = { 1: { ident: 1, unlockCost: 5, Level }, 2: { ident: 2, unlockCost: 8, Level } };
  const steps = new ExclusiveWeaponStructJson({ name: '', json: { Rank } });
  expect([steps.getBreakCostByRank(0), steps.getBreakCostByRank(1)]).toEqual([5, 8]);
  // Level 3 has no row, so it costs 0.
  expect([steps.getCostByLvl(1, 2), steps.getCostByLvl(1, 3)]).toEqual([20, 0]);
  const states = [
    [0, 0],
    [1, 2],
    [2, 1],
    [2, 2],
  ] as const;
  const isFull = states.map(([rank, level]) => [
    steps.isLevelFull(rank, level),
    steps.isFull(rank, level),
  ]);
  expect(isFull).toEqual([
    [false, false],
    [true, false],
    [false, false],
    [true, true],
  ]);
});

test('a skill is the last step of its track that has been reached; copies share tracks, not progress', () => {
  const skill = (skillId: number, skillPos: number, ident = 0) => ({ ident, skillId, skillPos });
  const Rank = [
    { ident: 1, Level: [skill(11, 1)] },
    { ident: 2, Level: [skill(12, 1), skill(21, 2, 5)] },
  ];
  const row = { ident: 7, name: '', weaponType: 1, generalId: 502, Rank };
  const weapons = new ExclusiveWeaponJson({ name: '', json: { Weapon: { 7: row } } });
  const [weapon, other] = [weapons.getWeaponById(7)!, weapons.getWeaponById(7)!];
  const skillsAt = (currentRank: number, currentLevel: number) => {
    Object.assign(weapon, { currentRank, currentLevel });
    return [1, 2].map((track) => weapon.getCurrentSkillData(track)?.skillId);
  };
  expect(skillsAt(0, 0)).toEqual([undefined, undefined]);
  // Rank is compared before level, so even level 9 of rank 1 does not reach skill 12 at rank 2,
  // level 0.
  expect(skillsAt(1, 9)).toEqual([11, undefined]);
  expect(skillsAt(2, 5)).toEqual([12, 21]);
  expect([other.skillArr1 === weapon.skillArr1, other.currentRank]).toEqual([true, 0]);
  // Parsing sets `generalId` to 0 for a `weaponType` above 0, and the look-up by general leaves
  // such weapons out.
  expect([weapon.generalId, weapons.getWeaponByGid(502)]).toEqual([0, undefined]);
});
