import { BuildEnum } from '@/core/enum/BuildEnum';
import type { CastleBuildingRow } from '@/static_data/CastleMap';
import { SHARE_OF_POINT } from './lordSkills';

type Effort = Pick<CastleBuildingRow, 'buildTime' | 'coefficient' | 'cost'>;

/** Queues for builders by VIP level; higher levels have as many as the last one. */
const QUEUES = [3, 4, 4, 5, 5, 6, 6, 7, 7, 8, 8];

/** The silver for a level of a building. */
export const priceOfLevel = (
  { coefficient, cost }: Omit<Effort, 'buildTime'>,
  level: number,
): number => Math.floor((coefficient * level ** 2 * 10) / (100 + level) + cost);

/** For how many seconds a level keeps a queue busy, by the points of the lord's skill for it. */
export const timeOfLevel = (
  { buildTime, coefficient }: Omit<Effort, 'cost'>,
  level: number,
  points: number,
): number => (buildTime + 4 * coefficient * level ** 2) / (1 + SHARE_OF_POINT * points);

export const queuesAtVip = (vipLevel: number): number =>
  QUEUES[Math.min(vipLevel, QUEUES.length - 1)];

/** First VIP level with that number of queues; 0 if there is none. */
export const vipForQueues = (queues: number): number => Math.max(0, QUEUES.indexOf(queues));

/** Buildings that rise by themselves, each with another one. */
export const LEADERS: Partial<Record<BuildEnum, BuildEnum>> = {
  [BuildEnum.COIN_STORE]: BuildEnum.MAIN_CITY,
  [BuildEnum.BARN]: BuildEnum.MAIN_CITY,
  [BuildEnum.MINT]: BuildEnum.NAVY_HALL,
};
