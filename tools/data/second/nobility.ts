/*
 * Computes the levels of nobility from 0 to 26 and writes them, with their rewards, as two tables.
 */
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { byIdent, writeTable } from './writeTable';

const TOP_LEVEL = 26;

/** What reaching a level brings; defending cities is paid in merit of its own. */
const rewardOf = (level: number) => [
  { costType: REWARD_GOODS_TYPE.GOLD, value: 20 + 5 * level },
  { costType: REWARD_GOODS_TYPE.EXPLOIT, value: 100 * (level + 1) },
  { costType: REWARD_GOODS_TYPE.ORANGE_JADE, value: 2 * (level + 1) },
];

const levels = Array.from({ length: TOP_LEVEL + 1 }, (_, level) => level);
writeTable('NobilityData', {
  Levels: [
    {
      Level: byIdent(
        levels.map((level) => ({
          ident: level,
          needExp: 100 * (level + 1) ** 2,
          Reward: rewardOf(level),
        })),
      ),
    },
  ],
});
// Runs one ahead of the levels: the rows are 1 to 27, and row 1 holds what level 1 brings, 25 gold
// among it.
writeTable('NobilityReward', {
  NobilityReward: byIdent(
    levels.map((level) => ({ ident: level + 1, Reward: rewardOf(level + 1) })),
  ),
});
