import { EFFECT_TYPE, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { byIdent, writeTable } from './writeTable';

const range = (count: number) => Array.from({ length: count }, (_, index) => index + 1);

// Attribute stones: seven levels for each rate. A stone serves items whose rate lies in its range.
const STONES = [
  { name: '破军石', word: '暴击', effectType: EFFECT_TYPE.CRIT_PROBABILITY },
  { name: '雷霆石', word: '反击', effectType: EFFECT_TYPE.BEAT_BACK_PROBABILITY },
  { name: '磐石', word: '减伤', effectType: EFFECT_TYPE.REDUCTION_PERCENT },
];
const LEVEL_NAMES = ['一', '二', '三', '四', '五', '六', '七'];
const STONE_LIMITS = [0, 11, 21, 31, 46, 61, 81, 101];

const stones = STONES.flatMap(({ name, word, effectType }, kind) =>
  LEVEL_NAMES.map((levelName, index) => {
    const ident = kind * LEVEL_NAMES.length + index + 1;
    const [minLimit, maxLimit] = STONE_LIMITS.slice(index, index + 2);
    return {
      ident,
      name: `${levelName}级${name}`,
      icon: `Item/stone_${ident}.png`,
      content: `注入装备，可提升${word}。适用于${word}值${minLimit}至${maxLimit - 1}的装备。`,
      tip: `提升装备的${word}`,
      qualityType: index + 1,
      level: index + 1,
      effectType,
      compNum: 4,
      compIdent: ident + 1,
      limitLevel: 90 + 20 * index,
      minLimit,
      maxLimit,
      minValue: 1,
      maxValue: 1,
    };
  }),
);
writeTable('AttrStone', { AttStone: byIdent(stones) });

// Stamps: ids 1 to 10 are plain ones of that level, 11 to 20 the etched ones.
const STAMP_LEVELS = 10;
const STAMPS = [
  { type: REWARD_GOODS_TYPE.ATTACK, word: 'attack', base: 20 },
  { type: REWARD_GOODS_TYPE.DEFENSE, word: 'defense', base: 20 },
  { type: REWARD_GOODS_TYPE.PRIVATES, word: 'soul', base: 100 },
];
const etched = STAMPS.map(({ type, word, base }, index) => ({
  ident: index + 1,
  type,
  Level: byIdent(
    [1, 2].flatMap((quality) =>
      range(STAMP_LEVELS).map((level) => ({
        ident: level + (quality - 1) * STAMP_LEVELS,
        level,
        quality,
        icon: `etched_${word}_${quality}_${level}.png`,
        value: Math.round(base * level ** 1.5 * (quality === 2 ? 1.6 : 1)),
      })),
    ),
  ),
}));
writeTable('Etched', { Etched: byIdent(etched) });

// Degrading costs twice the step below less the own step, so the jade must grow slowly.
const etchedCosts = range(STAMP_LEVELS).map((level) => ({
  ident: level,
  upgradeLevel: level,
  jade: 20 + 10 * level,
  coin: 20000 * level ** 2,
}));
writeTable('EtchedUpgradeCost', { Cost: byIdent(etchedCosts) });

// What an intensify level adds, by quality and kind of item; jewelry gives soldiers.
const JEWELRY = 7;
const intensify = range(7).flatMap((qualityType) =>
  range(JEWELRY).map((itemType) => ({
    ident: (qualityType - 1) * JEWELRY + itemType,
    qualityType,
    itemType,
    increase: [1, 2, 4, 6, 10, 16, 24][qualityType - 1] * (itemType === JEWELRY ? 5 : 1),
  })),
);
writeTable('Intensify', { Type: byIdent(intensify) });

const flagLevels = range(10).map((level) => ({
  ident: level,
  successRate: 105 - 8 * level,
  injureRate: Math.max(0, 4 * (level - 3)),
  costCloth: 10 * level ** 2,
  upgradeEffect: 100 + 15 * level,
}));
writeTable('BattleFlagUpgrade', { Level: byIdent(flagLevels) });
