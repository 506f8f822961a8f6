/*
 * Computes four tables from formulas and writes them as soon as the module loads. The two level
 * tables join without a gap, because the senior one starts just above the last ordinary level.
 */
import { EFFECT_TYPE, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { byIdent, writeTable } from './second/writeTable';

/** Ordinary feasts lead to this army level, senior ones from there to the last. */
const FEAST_LEVEL = 200;
const SENIOR_LEVEL = 320;
/** The senior level from which rarer food is served. */
const RARE_LEVEL = 300;

/**
 * Both ends are included: range(1, 3) gives 1, 2, 3.
 */
const range = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, index) => from + index);

// Level 0 has a row too. Level 10 gives 200 troops and 220 exp.
writeTable('ArmiesLevel', {
  Effect: Object.fromEntries(
    range(0, FEAST_LEVEL).map((level) => [
      level,
      { level, troop: level * 20, exp: Math.round(20 + 4 * level ** 1.7) },
    ]),
  ),
});

const { PEARL, JADE, CENSER, KAOSHANG, AMBER, SAPPHIRE, LANGYA_JADE, JIU_XI } = REWARD_GOODS_TYPE;
const { LEADER, ATTACK, MENTAL } = EFFECT_TYPE;

writeTable('SeniorArmiesLevel', {
  Level: range(FEAST_LEVEL + 1, SENIOR_LEVEL).map((level) => {
    const foods =
      level > RARE_LEVEL ? [AMBER, SAPPHIRE, LANGYA_JADE, JIU_XI] : [PEARL, JADE, CENSER, KAOSHANG];
    // The step starts again at 1 when the rarer foods begin, so the price falls there: level 300
    // costs 110, 55, 37 and 28 of the common foods, level 301 only 11, 6, 4 and 3 of the rare
    // ones.
    const step = level - (level > RARE_LEVEL ? RARE_LEVEL : FEAST_LEVEL);
    const [first, ...others] = foods;
    return {
      level,
      // Each hundred lord's levels open a hundred senior levels.
      levelLimit: level > RARE_LEVEL ? RARE_LEVEL : FEAST_LEVEL,
      Effect: [[LEADER, ATTACK, MENTAL][level % 3]].map((effectType) => ({ effectType, value: 2 })),
      Cost: [
        { costType: first, value: 10 + step },
        ...others.map((costType, index) => ({
          costType,
          value: Math.ceil((10 + step) / (index + 2)),
        })),
      ],
    };
  }),
});

// Rank 1 asks for city level 110 and no purple, rank 10 for 290 and five.
writeTable('PointGeneralLvUp', {
  Requirement: byIdent(
    range(1, 10).map((ident) => ({
      ident,
      effectAttack: ident * 2,
      effectDefense: ident * 2,
      cityLv: 90 + 20 * ident,
      purpleNum: Math.floor(ident / 2),
      Reward: [
        { costType: REWARD_GOODS_TYPE.COIN, value: 50000 * ident ** 2 },
        { costType: REWARD_GOODS_TYPE.IRON_VOUCHER, value: 5 * ident },
      ],
    })),
  ),
});

/**
 * Positions count from 1 in the order of the levels given.
 */
const posts = (levels: number[]) => levels.map((level, index) => ({ level, pos: index + 1 }));
writeTable('InheritActivation', {
  Generals: { 1: { ident: 1, ActivationPos: posts([100, 120, 140, 170, 200]) } },
  Counsellors: { 2: { ident: 2, ActivationPos: posts([110, 130, 160, 190, 220]) } },
});
