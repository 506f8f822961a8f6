/*
 * Checks fights from end to end: armies are drawn with seeded dice, fought through a `Battlefield`
 * that stores its reports in memory, and the stored bytes are read back and compared with the
 * outcome. Since equal seeds give equal battles, a second `Battle` with the same armies and seed
 * serves as the expected result. Further tests measure how strength sways the odds, and replay
 * team fights and duels from their reports.
 */
import { isDeepStrictEqual } from 'node:util';
import { expect, test } from 'vitest';
import { BattleActionType, BattleResultEnum } from '@/core/enum/BattleEnum';
import BattleReport from '@/utils/BattleReport';
import BattleReportGroup from '@/utils/BattleReportGroup';
import { BattleChallengeReport } from '@/utils/ChallengeBattleReport';
import { chooseGenerals } from '../game/general/generals';
import type { Army, Losses } from './Army';
import { armyOfPlaces, armyOfTroop } from './armies';
import { Battle } from './Battle';
import { Battlefield } from './Battlefield';
import { Dice } from './Dice';

const { WIN, FAIL } = BattleResultEnum;
/**
 * Order in which places are filled: an army of three stands at 5, 2 and 8.
 */
const PLACES = [5, 2, 8, 4, 6, 1, 9, 3, 7];
const generals = chooseGenerals(40);

const files = new Map<string, Uint8Array<ArrayBuffer>>();
const battlefield = new Battlefield({
  save(write) {
    // The number of stored files makes each id new, because nothing is ever removed from the map.
    const id = `240b02030405${files.size}`;
    files.set(id, Uint8Array.from(write(id)));
    return id;
  },
});
const fileOf = (id: string) => files.get(id) ?? new Uint8Array();

/** Army of different generals with their skills and random kinds of soldiers. */
function makeArmy(dice: Dice, count: number): Army {
  // Drawn generals are spliced out of this copy, so none serves twice in one army, while both
  // sides of a battle may still have the same one.
  const left = [...generals];
  const troops = PLACES.slice(0, count).map((location) => {
    const [generalId] = left.splice(Math.floor(dice.next() * left.length), 1);
    const soldierId = dice.choose([1, 3, 10, 11, 12]);
    return { location, generalId, level: 50, soldierId, soldierNum: 1000 };
  });
  // The draws from the dice depend on their order; moving one changes all later armies of a test.
  const masterSkill = dice.choose([0, 741, 746, 751, 756]);
  return armyOfTroop({ name: `${dice.next()}`, formationId: 1, masterSkill, Army: troops });
}

/**
 * Returns a copy, because the strength test uses the same army as the opponent; growing it in
 * place would strengthen both sides.
 */
const grown = (army: Army, factor: number): Army => {
  const units = army.units.map((unit) => {
    const { leader, attack, mental } = unit;
    return { ...unit, leader: leader * factor, attack: attack * factor, mental: mental * factor };
  });
  return { ...army, units };
};

const sumOf = (losses: Losses) => [...losses.values()].reduce((sum, loss) => sum + loss, 0);

/** Soldiers at each place of both sides at the end of a report. */
function playedOut({ atker, defenser, rounds }: BattleReport): number[][] {
  // Maps keep the order of their first insertion, so the numbers come out in the order of
  // `battleUnits` and can be compared without their places.
  const sides = [atker, defenser].map(
    ({ battleUnits }) => new Map([...battleUnits].map(([pos, unit]) => [pos, unit.curSoldierNum])),
  );
  for (const { side, action, targets } of rounds.flatMap(({ objects }) => objects.flat())) {
    // The replay takes 1 and 2 as the numbers of the sides, hence the shift to an index.
    const soldiers = sides[side - 1];
    if (action === BattleActionType.ACTION_TYPE_HURT) {
      // Healing is reported as negative `hurt`, so this subtraction also adds restored soldiers.
      for (const { pos, hurt } of targets) soldiers.set(pos, soldiers.get(pos)! - hurt);
    }
    if (action === BattleActionType.ACTION_TYPE_RELIVE) {
      // A revival tells the new number of soldiers, not a difference, so it replaces the old one.
      for (const { pos, soldiers: back } of targets) soldiers.set(pos, back);
    }
  }
  return sides.map((soldiers) => [...soldiers.values()]);
}

/** Whether each normal blow tells whom it was aimed at, also when that one has dodged it. */
function tellsTargets({ rounds }: BattleReport): boolean {
  const { ACTION_TYPE_ATK: BLOW, ACTION_TYPE_HURT: LOSS } = BattleActionType;
  return rounds
    .flatMap(({ objects }) => objects)
    .every((steps) =>
      steps.every((step, index) => {
        const isNormal = step.action === BLOW && step.targets[0].skillId === 0;
        // A dodged blow still has a loss entry, with `hurt` 0. A blow at the end of its group has
        // no next step and fails here.
        return !isNormal || steps[index + 1]?.action === LOSS;
      }),
    );
}

test('the reports of a thousand battles tell what happened', () => {
  const dice = new Dice(1);
  for (let seed = 0; seed < 1000; seed++) {
    // Sizes run from 1 to 9 against 1 to 5. These cycles have no common factor, so all 45 pairings
    // occur; seed 10 gives 2 against 1.
    const attacker = makeArmy(dice, 1 + (seed % 9));
    const defender = makeArmy(dice, 1 + (seed % 5));
    const { reportId, result, ...losses } = battlefield.fight(attacker, defender, { seed });
    const report = new BattleReport(fileOf(reportId));
    // Fought again only to know what the report should contain.
    const battle = new Battle(attacker, defender, seed);
    expect([report.reportId, report.result, result]).toEqual([
      reportId,
      battle.result,
      battle.result,
    ]);
    // Stricter than `toEqual`, which ignores keys whose value is undefined.
    expect(isDeepStrictEqual(report.rounds, battle.rounds)).toBe(true);
    expect(tellsTargets(report)).toBe(true);
    expect([losses.attacker, losses.defender].map(sumOf)).toEqual([
      report.atker.getBattleLosses(),
      report.defenser.getBattleLosses(),
    ]);
    expect(playedOut(report)).toEqual(
      [report.atker, report.defenser].map(({ leftGenerals }) =>
        leftGenerals.map(({ leftSoldierNum }) => leftSoldierNum),
      ),
    );
    // After a draw both sides still have soldiers, so both values must be false.
    expect([report.atker.isDead(), report.defenser.isDead()]).toEqual([
      result === FAIL,
      result === WIN,
    ]);
  }
});

test.each([
  { strength: 1, least: 0.4, most: 0.6 },
  { strength: 1.1, least: 0.7, most: 0.95 },
  { strength: 1.5, least: 0.98, most: 1 },
])('generals $strength times as good win $least to $most of 400 battles', (row) => {
  // Each row starts from the same seed, so all three fight with the same armies and differ only in
  // the factor.
  const dice = new Dice(2);
  const battles = Array.from({ length: 400 }, (_, seed) => {
    const army = makeArmy(dice, 5);
    return new Battle(grown(army, row.strength), army, seed);
  });
  // Draws count as battles but not as wins, so they lower the share.
  const wins = battles.filter(({ result }) => result === WIN).length / battles.length;
  expect(wins).toBeGreaterThanOrEqual(row.least);
  expect(wins).toBeLessThanOrEqual(row.most);
  // The comparison by number matters: the default sort goes by text and puts 10 before 9. After
  // it, index 200 is about the median and 399 the longest battle.
  const lengths = battles.map(({ rounds }) => rounds.length).sort((one, other) => one - other);
  expect(lengths[200]).toBeGreaterThanOrEqual(5);
  expect(lengths[399]).toBeLessThanOrEqual(20);
});

test.each([1, 150, 320])('officers lead the nameless enemies of level %i', (level) => {
  // `armys` is read in pairs of place and soldiers: 900 at place 2 and 800 at place 5.
  const { units } = armyOfPlaces({ name: '沙匪', formationId: 1, armys: '2,900,5,800' }, level);
  expect(units).toMatchObject([
    { pos: 2, curSoldierNum: 900, level },
    { pos: 5, curSoldierNum: 800, level },
  ]);
  // Losses are kept by general id, so two officers with the same id would share one entry.
  expect(units[0].generalId).not.toBe(units[1].generalId);
});

test('teams fight pair by pair until one of them is gone', () => {
  const dice = new Dice(3);
  const teamOf = (name: string, count: number) => {
    return { name, armies: Array.from({ length: count }, () => makeArmy(dice, 3)) };
  };
  for (let seed = 0; seed < 50; seed++) {
    const attackers = teamOf('先锋', 1 + (seed % 5));
    const defenders = teamOf('后卫', 1 + (seed % 4));
    const outcome = battlefield.fightTeams(attackers, defenders, { seed });
    const group = new BattleReportGroup(fileOf(outcome.reportId));
    for (const { reportId } of group.battleReportAry) {
      // The group report holds just the ids of its battles; the checks below need the decoded
      // reports attached to them.
      group.pushReport(new BattleReport(fileOf(reportId)));
    }
    // Losers leave the field, and so do both sides of a draw.
    const { battleReportAry: battles, atkTeam, defTeam } = group;
    // With two attackers against one defender, a defeat followed by a win gives one lost battle
    // for a team of two, and one driven off for a team of one: the attackers win.
    const lost = battles.filter(({ report }) => report?.result !== WIN);
    const drivenOff = battles.filter(({ report }) => report?.result !== FAIL);
    expect([lost.length === atkTeam.teamNum, drivenOff.length === defTeam.teamNum]).toEqual([
      outcome.result !== WIN,
      outcome.result !== FAIL,
    ]);
    for (const { attackIdx, defenseIdx, report } of group.battleReportAry) {
      expect([report?.atker.name, report?.defenser.name]).toEqual([
        group.atkTeam.teamInfoAry[attackIdx].playerName,
        group.defTeam.teamInfoAry[defenseIdx].playerName,
      ]);
    }
  }
});

test('a duel ends with the last blood of one side', () => {
  const duelist = {
    playerName: '刘备',
    playerLevel: 60,
    generalId: 1,
    generalName: '关羽',
    generalLevel: 60,
    hurt: 500,
    bloodFlow: 3000,
  };
  for (let seed = 0; seed < 100; seed++) {
    const { reportId, result } = battlefield.duel(duelist, { ...duelist, hurt: 1 }, seed);
    const { rounds, offense, defence } = new BattleChallengeReport(fileOf(reportId));
    for (const [step, { hurt }] of rounds.entries()) {
      // Even steps wound the defence, so the offense strikes first.
      (step % 2 === 0 ? defence : offense).offBlood += hurt;
    }
    expect([offense.blood === 0, defence.blood === 0]).toEqual([result === FAIL, result === WIN]);
  }
  // No seed is given, so a win against general id 0 has to hold for whichever seed is drawn.
  const { result } = battlefield.duel(duelist, { ...duelist, generalId: 0 });
  expect(result).toBe(WIN);
});
