import type { RewardRow } from './RewardRow';
import { StaticDataInfo } from './StaticDataInfo';

/** Reward for an occupancy from `minOcc` to `maxOcc`. */
interface OccupancyRow {
  minOcc: number;
  maxOcc: number;
  Reward: RewardRow[];
}

/** Rewards of a legion's members for its lands. */
export class RedLandOccupyRewardJson extends StaticDataInfo<{ Occupancy: OccupancyRow[] }> {
  static readonly FILE_NAME = 'RedLandOccupyReward';

  getRewardByOccupy(occupancy: number): RewardRow[] | null {
    const holds = (row: OccupancyRow) => row.minOcc <= occupancy && occupancy <= row.maxOcc;
    return this._data.Occupancy.find(holds)?.Reward ?? null;
  }
}
