/*
 * Checks deedsOf with a small battle of three armies a side, 1000 soldiers each. strike names who
 * acts and hurt whom it costs soldiers, and one report is then counted from both sides.
 */
import { sampleBattle, sampleFile } from '@test/battleReports';
import { expect, test } from 'vitest';
import BattleReport, { type BattleAction, BattleActionType } from '@/utils/BattleReport';
import { deedsOf } from './deeds';

const { ACTION_TYPE_ATK, ACTION_TYPE_HURT, ACTION_TYPE_RELIVE } = BattleActionType;
const strike = (side: number, pos: number): BattleAction => ({
  side,
  action: ACTION_TYPE_ATK,
  targets: [{ pos, skillId: 0, effect: 0 }],
});
const hurt = (side: number, pos: number, soldiers: number): BattleAction => ({
  side,
  action: ACTION_TYPE_HURT,
  targets: [{ pos, hurt: soldiers }],
});

// Army 1 of side 2 falls from 700 and army 2 from 1000, so the second attacker gets 1700 and not
// 10200. His flag of army 1 is lost again when 50 of its men return.
test('those who beat or saved most soldiers decided a battle, and carry the flags of armies that are gone', () => {
  const [unit] = sampleBattle.atker.units;
  const units = [1, 2, 3].map((pos) => {
    return { ...unit!, pos, maxSoldierNum: 1000, curSoldierNum: 1000 };
  });
  const actions: BattleAction[][] = [
    [strike(1, 1), hurt(2, 1, 300), strike(2, 1), hurt(1, 1, 800)],
    [strike(1, 2), hurt(2, 1, 9000), hurt(2, 2, 1200)],
    [strike(1, 3), hurt(1, 1, -500), hurt(2, 3, 100)],
    // Poison is nobody's deed, and the dead come back by that of the enemy.
    [hurt(2, 3, 400)],
    [strike(2, 3), { side: 2, action: ACTION_TYPE_RELIVE, targets: [{ pos: 1, soldiers: 50 }] }],
  ];
  const report = new BattleReport(
    sampleFile({
      atker: { ...sampleBattle.atker, units },
      defenser: { ...sampleBattle.defenser, units },
      rounds: [{ objects: actions }],
      atkerLeft: [],
      defenserLeft: [],
    }),
  );
  // Reduces a deed to place, kind, soldiers and number of flags, so that the order is compared
  // too.
  const told = (side: BattleReport['atker']) =>
    deedsOf(report, side).map(({ unit: { pos }, isRescue, soldiers, trophies }) => {
      return [pos, isRescue, soldiers, trophies.length];
    });
  // The third attacker heals 500 and beats 100, which makes him a rescuer with 500.
  expect(told(report.atker)).toEqual([
    [2, false, 1700, 1],
    [3, true, 500, 0],
    [1, false, 300, 0],
  ]);
  expect(told(report.defenser)).toEqual([
    [1, false, 800, 0],
    [3, true, 50, 0],
  ]);
});
