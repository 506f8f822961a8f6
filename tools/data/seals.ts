/*
 * Writes three tables: the ordinary seals, the senior seals that are each made up of two of them,
 * and the experience for their levels. Ordinary seals are copied almost as they stand in the text,
 * while the numbers of a senior seal are computed from its rank, which is its id less 1000. Values
 * that change with level are packed into one string with "|" between them. The constants must
 * stand above the writeTable calls, which run as the module loads; the two helper functions may
 * stand below, being hoisted.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { byIdent, writeTable } from './second/writeTable';

/** Ordinary seals: id, name, lord's level, price | task, its size | effects: type, value and, of those that improve one, the technology. */
const SEALS = `
1 讨逆印 1 50 | 通关任意战役20次 20 | 1:30
2 征西印 20 80 | 通关任意战役60次 60 | 1:60 2:30
3 镇东印 30 120 | 在竞技场获胜30次 30 | 2:80
4 平南印 40 160 | 训练武将100次 100 | 3:60
5 安北印 50 200 | 宴请武将100次 100 | 4:60
6 鹰扬印 60 260 | 强化装备200次 200 | 5:60
7 虎威印 70 320 | 攻占世界资源10次 10 | 6:60
8 折冲印 80 400 | 通关试炼塔50层 50 | 1:100 7:200
9 建威印 90 500 | 洗炼装备100次 100 | 11:0.02
10 奋武印 100 600 | 通关精英副本30次 30 | 12:0.02
11 扬烈印 110 700 | 拜访酒馆200次 200 | 13:0.02
12 定远印 120 800 | 出海贸易50次 50 | 14:0.02
13 破虏印 130 900 | 群英会获胜20次 20 | 15:0.02
14 骠骑印 140 1000 | 国战杀敌100次 100 | 16:0.02
15 司农印 60 300 | 收获农田200次 200 | 7:300 1:0.05@1
16 督造印 60 300 | 生产货物200次 200 | 2:50 3:0.05@2
`;

/** Senior seals: id, name, the two seals within | effect types of the four slots | those that grow with every ten levels. */
const SENIOR_SEALS = `
1001 骁骑大印 1 2 | 1 2 11 0 | 1 2
1002 车骑大印 3 4 | 3 4 13 0 | 3 4
1003 卫将军印 5 6 | 5 6 15 0 | 5 6
1004 大将军印 8 9 | 1 3 5 11 | 1 3
1005 大司马印 10 12 | 2 4 6 12 | 2 4
1006 天策上将印 13 14 | 1 5 13 15 | 1 5
`;

/**
 * Sets the length of the value strings, the number of bonuses and the rows of experience alike, so
 * a change of the configured maximum reshapes all three.
 */
const LEVELS = CommonConfig.SINGLE_MEDAL_MAX_LEVEL;
const LEVELS_PER_BONUS = 10;
/**
 * Typed as number[] so that includes accepts the plain numbers read from the text.
 */
const PERCENT_TYPES: number[] = [
  EFFECT_TYPE.PHYSICS_ATTACK_PERCENT,
  EFFECT_TYPE.PHYSICS_DEFENSE_PERCENT,
  EFFECT_TYPE.PLAN_ATTACK_PERCENT,
  EFFECT_TYPE.TACTICS_ATTACK_PERCENT,
];

const lines = (table: string) =>
  table
    .trim()
    .split('\n')
    .map((line) => line.split(' | '));
const numbers = (text: string) => text.split(' ').map(Number);
const listed = (count: number, at: (index: number) => number) =>
  Array.from({ length: count }, (_, index) => at(index)).join('|');

writeTable('Medal', {
  Medal: byIdent(
    lines(SEALS).map(([head, task, effects]) => {
      const [ident, name, level, cost] = head.split(' ');
      // The task may hold no space, as the count is the word after it. That count repeats the
      // number in the words, so change both together.
      const [desc, count] = task.split(' ');
      return {
        ident: Number(ident),
        name,
        icon: `Medal/medal_${ident}.png`,
        level: Number(level),
        cost: Number(cost),
        Condition: [{ desc, count: Number(count) }],
        Effects: [{ Effect: effects.split(' ').map(readEffect) }],
      };
    }),
  ),
});

function readEffect(text: string) {
  // Splits at either sign: "1:0.05@1" gives type 1, value 0.05, technology 1, and "1:30" leaves
  // the technology at 0.
  const [effectType, value, techId = 0] = text.split(/[:@]/).map(Number);
  return { effectType, value, techId };
}

writeTable('SeniorMedal', {
  SeniorMedal: byIdent(
    lines(SENIOR_SEALS).map(([head, slots, growing]) => {
      const [ident, name, mm1, mm2] = head.split(' ');
      const [actType, actType2] = numbers(growing);
      const rank = Number(ident) - 1000;
      // One bonus per ten levels, rising evenly: with step 5 a seal of rank 3 gets 15|30|45 and so
      // on.
      const bonuses = (step: number) =>
        listed(LEVELS / LEVELS_PER_BONUS, (index) => step * rank * (index + 1));
      // flatMap removes just one layer of arrays, so the name and value pairs survive for
      // Object.fromEntries.
      const columns = numbers(slots).flatMap((type, index) => [
        [`attrType${index + 1}`, type],
        [`effectValue${index + 1}`, slotValue(type, rank)],
      ]);
      return {
        ident: Number(ident),
        name,
        icon: `Medal/medal_${ident}.png`,
        mm1: Number(mm1),
        mm2: Number(mm2),
        ...Object.fromEntries(columns),
        actType,
        actAttr: bonuses(5),
        actType2,
        actAttr2: bonuses(4),
      };
    }),
  ),
});

/**
 * Returns 0 for an empty slot, one fixed fraction for a percentage (0.03 at rank 1), and otherwise
 * a string with a value per level: rank 2 begins 40|48|56.
 */
function slotValue(type: number, rank: number): number | string {
  if (!type) return 0;
  if (PERCENT_TYPES.includes(type)) return 0.02 + rank / 100;
  return listed(LEVELS, (index) => rank * (20 + 4 * index));
}

// One row fewer than there are levels, as the last has nothing to rise to. Keys count from 0,
// where 5 is needed; key 10 needs 5 + 25 = 30.
writeTable('JunYinEXP', {
  Effect: Object.fromEntries(
    Array.from({ length: LEVELS - 1 }, (_, index) => [
      index,
      { exp: 5 + Math.floor(index ** 1.4) },
    ]),
  ),
});
