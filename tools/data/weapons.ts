import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { byIdent, writeTable } from './second/writeTable';

/**
 * Exclusive weapons: id, name | general (his number at the highest quality), country (0: any) | attack
 * type | the effect types of the three slots | the skills of the two tracks, first and better.
 */
const WEAPONS = `
1 青龙偃月刀 | 502 1 | 1 | 27 28 7 | 1 46
2 丈八蛇矛 | 503 1 | 1 | 28 27 7 | 2 46
3 龙胆亮银枪 | 504 1 | 1 | 28 27 7 | 3 44
4 朱雀羽扇 | 506 1 | 3 | 29 27 7 | 4 48
5 养由基弓 | 507 1 | 1 | 28 27 7 | 5 47
6 倚天剑 | 521 3 | 3 | 27 29 7 | 13 45
7 观星罗盘 | 522 3 | 3 | 29 27 7 | 18 48
8 黄龙钩镰刀 | 523 3 | 1 | 28 27 7 | 15 46
9 遗计锦囊 | 529 3 | 3 | 29 27 7 | 19 48
10 古锭刀 | 545 2 | 1 | 28 27 7 | 28 46
11 焦尾琴剑 | 543 2 | 3 | 29 27 7 | 25 48
12 烈火书卷 | 544 2 | 3 | 29 27 7 | 26 48
13 白虎剑 | 542 2 | 2 | 27 28 7 | 30 45
14 方天画戟 | 561 0 | 1 | 28 27 7 | 37 46
15 凤仪双刃 | 562 0 | 2 | 29 28 7 | 38 35
`;

/** Weapons that belong to no general: those of the player's children, and one for whom no drawing is known. */
const OTHERS = `
101 承影 | 0 0 | 1 | 28 27 7 | 11 46 | 1
102 纯钧 | 0 0 | 2 | 27 28 7 | 24 45 | 1
103 湛卢 | 0 0 | 3 | 29 27 7 | 21 48 | 1
`;

const RANKS = 6;
const LEVELS = 10;
const range = (count: number, from = 0) =>
  Array.from({ length: count }, (_, index) => index + from);
const lines = (table: string) => table.trim().split('\n');

/** The drawing that stands in for any other, and the ids of drawings and of their pieces. */
const COMMON_DRAWING = 2;
const PIECES = 4;
const drawingOf = (weapon: number) => 10 + weapon;
const pieceOf = (weapon: number, piece: number) => 100 + 10 * weapon + piece;

const weapons = [...lines(WEAPONS), ...lines(OTHERS)].map((line) => {
  const [head, owner, attackType, slots, skills, weaponType = 0] = line.split(' | ');
  const [ident, name] = head.split(' ');
  const [generalId, country] = owner.split(' ').map(Number);
  const [attr1, attr2, attr3] = slots.split(' ').map(Number);
  const [first, second] = skills.split(' ').map(Number);
  const skill = (level: number, skillId: number, skillPos: number) => ({
    ident: level,
    cost: 0,
    skillId,
    skillIcon: `SkillIcon/skill_${skillId}.png`,
    skillPos,
  });
  return {
    ident: Number(ident),
    name,
    desc: `神兵「${name}」，与主将心意相通。`,
    uiMovie: `ExWeapon/${ident}`,
    icon: `ExWeapon/${ident}.png`,
    weaponType: Number(weaponType),
    generalId,
    drawingId: weaponType ? 0 : drawingOf(Number(ident)),
    attackType: Number(attackType),
    attr1,
    attr2,
    attr3,
    country,
    Rank: range(RANKS, 1).map((rank) => ({
      ident: rank,
      unlockCost: rank,
      movie: `ExWeapon/${ident}_${rank}`,
      // The first track wakes with the weapon, the second at its third rank.
      Level: rank === 1 ? [skill(0, first, 1)] : rank === 3 ? [skill(0, second, 2)] : [],
    })),
  };
});
writeTable('ExclusiveWeapon', { Weapon: byIdent(weapons) });

writeTable('ExclusiveWeaponStruct', {
  Rank: byIdent(
    range(RANKS, 1).map((ident) => ({
      ident,
      unlockCost: ident * 5,
      Level: range(LEVELS).map((level) => ({ ident: level, cost: level * ident * 10 })),
    })),
  ),
});

/** What the effects of each attack type raise. */
const ATTACK_TYPES: Record<number, EFFECT_TYPE[]> = {
  1: [EFFECT_TYPE.PHYSICS_ATTACK, EFFECT_TYPE.PHYSICS_DEFENSE],
  2: [EFFECT_TYPE.TACTICS_ATTACK, EFFECT_TYPE.TACTICS_DEFENSE],
  3: [EFFECT_TYPE.PLAN_ATTACK, EFFECT_TYPE.PLAN_DEFENSE],
};
const steps = (rowOf: (rank: number, level: number) => object, levels: number) => ({
  Rank: Object.fromEntries(
    range(RANKS, 1).map((rank) => [
      rank,
      { Level: Object.fromEntries(range(levels).map((level) => [level, rowOf(rank, level)])) },
    ]),
  ),
});

writeTable('ExclusiveWeaponAttrs', {
  Attr: [
    steps(
      (rank) => ({
        Attr: [
          { effectType: 1, value: 10 * rank },
          { effectType: 2, value: 5 * rank },
          { effectType: 3, value: 200 * rank },
        ],
      }),
      1,
    ),
  ],
  Eff: Object.fromEntries(
    Object.entries(ATTACK_TYPES).map(([type, [attack, defense]]) => [
      type,
      steps(
        (rank, level) => ({
          Eff: [{ effectType: level % 2 ? defense : attack, value: 15 * rank + 2 * level }],
        }),
        LEVELS,
      ),
    ]),
  ),
});

/** Kinds of drawings: of one weapon, the common one, pieces of the common one, pieces. */
const [OWN, COMMON, COMMON_PIECE, PIECE] = [1, 2, 3, 4];
const commonPieces = range(PIECES, 3);
const drawings = [
  {
    ident: COMMON_DRAWING,
    name: '通用神兵图纸',
    icon: 'Item/drawing_common.png',
    desc: '可代替任意神兵的图纸。',
    type: COMMON,
    needDrawing: commonPieces.join(','),
    needCost: 100,
  },
  ...commonPieces.map((ident, index) => ({
    ident,
    name: `通用图纸残片·${'甲乙丙丁'[index]}`,
    icon: `Item/drawing_common_${index + 1}.png`,
    desc: '集齐四张残片，可合成通用神兵图纸。',
    type: COMMON_PIECE,
  })),
  ...weapons
    .filter((weapon) => !weapon.weaponType)
    .flatMap(({ ident, name }) => [
      {
        ident: drawingOf(ident),
        name: `${name}图纸`,
        icon: `Item/drawing_${ident}.png`,
        desc: `记载「${name}」锻造之法，用于激活与突破。`,
        type: OWN,
        needDrawing: range(PIECES, 1)
          .map((piece) => pieceOf(ident, piece))
          .join(','),
        needCost: 50,
      },
      ...range(PIECES, 1).map((piece) => ({
        ident: pieceOf(ident, piece),
        name: `${name}残片·${'甲乙丙丁'[piece - 1]}`,
        icon: `Item/drawing_${ident}_${piece}.png`,
        desc: `集齐四张残片，可合成「${name}图纸」。`,
        type: PIECE,
      })),
    ]),
];
writeTable('ExclusiveWeaponDrawing', { Drawing: byIdent(drawings) });
