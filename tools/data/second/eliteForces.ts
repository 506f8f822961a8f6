/*
 * Writes the elite forces, their training levels and the costs of raising their skills. Forces are
 * parsed once, and the first two tables are both built from that list, sharing trainedRates so
 * that the base row equals training level 0. Skills are tied to forces purely by position in
 * forceSkills, while the skill costs are the same for all forces.
 */
import { COUNTRY_TYPE, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { forceSkills, rowIdsOf } from '../gradedSkills';
import { byIdent, writeTable } from './writeTable';

/** The material that pays all training, and the first of those that raise skills. */
const TRAINING_BOOK = 72;
/**
 * Nine materials follow from here, three for each slot, so ids 73 to 81 are taken.
 */
const FIRST_SKILL_SCROLL = 73;
const TOP_LEVEL = 20;
/** How far each skill slot goes. */
const SLOT_LEVELS = [5, 4, 4];

/** Id, name, country, soldier as which it fights, level | six rates | description. */
const FORCES = `
1 白耳精兵 SHU 205 240 | 1.1 1.2 1.1 1.2 0.9 1 | 昭烈帝亲卫，白羽为饰，临阵不退。
2 无当飞军 SHU 106 250 | 1.3 1 1 1 0.9 1 | 南中劲卒，翻山越岭如履平地。
3 丹阳锐卒 WU 204 240 | 1.2 1.1 1.1 1 0.9 1 | 丹阳山险民勇，好武习战。
4 解烦卫 WU 306 250 | 1.1 1 1 1.1 1.2 1.1 | 吴侯精选之士，左右两部，宿卫征伐。
5 虎豹骑 WEI 406 240 | 1.4 1 1.2 1 0.8 0.9 | 天下骁锐，百人将补之。
6 青州兵 WEI 206 250 | 1.1 1.2 1 1.2 0.9 1 | 黄巾降卒精锐，悍不畏死。
7 陷阵营 QUN 105 240 | 1.2 1.3 1.1 1.1 0.8 0.9 | 七百余兵，号为千人，每战必克。
8 先登死士 QUN 305 250 | 1.3 0.9 1.2 0.9 1.1 0.9 | 强弩八百，专破铁骑。
`;

/**
 * In the order of the six rates in FORCES; they are matched by index.
 */
const RATES = [
  'strengthAtkRate',
  'strengthDefRate',
  'leaderAtkRate',
  'leaderDefRate',
  'intellectAtkRate',
  'intellectDefRate',
];

const forces = FORCES.trim()
  .split('\n')
  .map((line) => {
    const [head, rates, desc] = line.split(' | ');
    // The country must be spelled as in COUNTRY_TYPE: the cast below hides a wrong name from the
    // compiler, and the result would be undefined.
    const [ident, name, country, soldier, level] = head.split(' ');
    return {
      ident: Number(ident),
      name,
      country: COUNTRY_TYPE[country as keyof typeof COUNTRY_TYPE],
      soldier: Number(soldier),
      level: Number(level),
      rates: rates.split(' ').map(Number),
      desc,
    };
  });

/** What training adds to each rate. */
const trainedRates = (rates: number[], level: number) =>
  Object.fromEntries(
    rates.map((rate, index) => [RATES[index], Math.round(rate * (100 + 4 * level)) / 100]),
  );

// Force number index owns the three skills from index * 3 on. The second force's first slot takes
// the fourth skill, with rows 216 to 220. A force inserted in the middle therefore needs its
// skills inserted at the same place.
writeTable('EliteForce', {
  EliteForce: byIdent(
    forces.map((force, index) => ({
      ident: force.ident,
      name: force.name,
      Content: [{ content: force.desc }],
      openLv: force.level,
      connectSoldier: force.soldier,
      campId: force.country,
      exclusiveItems: '',
      ...trainedRates(force.rates, 0),
      ...Object.fromEntries(
        SLOT_LEVELS.flatMap((_, slot) => [
          [
            `skillId${slot + 1}`,
            rowIdsOf(forceSkills[index * SLOT_LEVELS.length + slot]).join('|'),
          ],
          [`skillIcon${slot + 1}`, `SkillIcon/elite_${force.ident}_${slot + 1}.png`],
        ]),
      ),
    })),
  ),
});

/**
 * Each force takes 21 ids, levels 0 to 20, so the second begins at 22. A rate of 1.1 at level 10
 * becomes 1.1 * 140 / 100 = 1.54.
 */
const levels = forces.flatMap((force, index) =>
  Array.from({ length: TOP_LEVEL + 1 }, (_, level) => ({
    ident: index * (TOP_LEVEL + 1) + level + 1,
    eliteForceId: force.ident,
    level,
    needTime: 60 * (level + 1),
    Reward: [
      { costType: REWARD_GOODS_TYPE.ELITE_FORCE1, value: TRAINING_BOOK, num: 5 * (level + 1) },
    ],
    ...trainedRates(force.rates, level),
  })),
);
writeTable('EliteForceLvUp', { Level: byIdent(levels) });

/**
 * Flattens the slots into 13 pairs, whose position gives the row id.
 */
const slots = SLOT_LEVELS.flatMap((count, pos) =>
  Array.from({ length: count }, (_, index) => ({ pos, level: index + 1 })),
);
// The scroll changes with level % 3: slot 0 uses 74, 75, 73, then 74 and 75 again. The needed
// training level peaks at 16, within TOP_LEVEL; raising SLOT_LEVELS must keep it so.
writeTable('EliteForceSkill', {
  Skill: byIdent(
    slots.map(({ pos, level }, index) => ({
      ident: index + 1,
      pos,
      level,
      needLevel: pos * 2 + (level - 1) * 4,
      Reward: [
        {
          costType: REWARD_GOODS_TYPE.ELITE_FORCE2,
          value: FIRST_SKILL_SCROLL + pos * 3 + (level % 3),
          num: 5 * level,
        },
      ],
    })),
  ),
});
