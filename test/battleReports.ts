/*
 * Builds one small battle report by hand and writes it out with the same form that the client's
 * report code uses. Tests can take the plain object to compare with, or the written file, with
 * some fields changed. Soldiers lost and regained in the steps agree with the numbers left at the
 * end.
 */
import {
  type BattleAction,
  BattleActionType,
  type SingleReport,
  singleReport,
} from '@/utils/BattleReport';
import { writeWhole } from '@/utils/reportForms';

/** Two units a side: a horseman and an archer. */
const side = (name: string): SingleReport['atker'] => ({
  name,
  level: 60,
  decHurt: 1500,
  masterSkill: 1,
  bookId: 2,
  bookRank: 3,
  bookLevel: 4,
  formationId: 1,
  units: [unit(1, 1, '关羽', 11), unit(8, 5, '黄忠', 10)],
});

/**
 * Each unit starts with 900 soldiers, so the defender ends with 900 - 300 = 600 at place 1 and 900
 * - 900 + 200 = 200 at place 8. `side` may use this constant from above because it is called only
 * further down, when the report is built.
 */
const unit = (pos: number, generalId: number, name: string, soldierId: number) => ({
  pos,
  generalId,
  skillId: generalId,
  flag: 0,
  level: 60,
  collectionId: 0,
  name,
  soldierId,
  skillLevel: 1,
  maxSoldierNum: 900,
  curSoldierNum: 900,
});

/** A step of each kind, one of them with several targets and one that no client knows. */
const steps: BattleAction[] = [
  {
    side: 1,
    action: BattleActionType.ACTION_TYPE_ATK,
    targets: [{ pos: 1, skillId: 1, effect: 1 }],
  },
  {
    side: 2,
    action: BattleActionType.ACTION_TYPE_HURT,
    targets: [
      { pos: 1, hurt: 300 },
      { pos: 8, hurt: 900 },
    ],
  },
  {
    side: 2,
    action: BattleActionType.ACTION_TYPE_BUFF,
    targets: [{ type: 6, state: 2, poses: [1] }],
  },
  { side: 1, action: BattleActionType.ACTION_TYPE_MORALE, targets: [{ pos: 1, change: 50 }] },
  { side: 2, action: BattleActionType.ACTION_TYPE_RELIVE, targets: [{ pos: 8, soldiers: 200 }] },
  {
    side: 1,
    action: BattleActionType.ACTION_TYPE_ANIMATION,
    targets: [{ type: 1, param: 0, poses: [1, 8] }],
  },
  {
    side: 1,
    action: BattleActionType.ACTION_TYPE_BUFF2,
    targets: [{ type: 1, state: 1, extra: 3, poses: [1, 8] }],
  },
  { side: 1, action: 0, targets: [] },
];

/** A battle of one round that the attacker wins. */
export const sampleBattle: SingleReport = {
  version: 110,
  kind: 1,
  reportId: '230a0514030945',
  atker: side('刘备'),
  defenser: side('曹操'),
  rounds: [{ objects: [steps, []] }, { objects: [] }],
  atkerLeft: [
    { pos: 1, leftSoldierNum: 900 },
    { pos: 8, leftSoldierNum: 900 },
  ],
  defenserLeft: [
    { pos: 1, leftSoldierNum: 600 },
    { pos: 8, leftSoldierNum: 200 },
  ],
  result: 3,
  rewards: [{ type: 2, id: 0, num: 120 }],
};

/**
 * Changes replace whole fields at the top level: a new `atker` has to be a complete side, and new
 * `rounds` replace all the steps. The sample itself stays as it is.
 */
export const sampleFile = (changes: Partial<SingleReport> = {}) =>
  writeWhole(singleReport, { ...sampleBattle, ...changes });
