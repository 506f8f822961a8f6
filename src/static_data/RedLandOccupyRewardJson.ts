import type { RewardRow } from './RewardRow';
import { StaticDataInfo } from './StaticDataInfo';

/** What an occupancy from `minOcc` to `maxOcc` brings. */
interface OccupancyRow {
  minOcc: number;
  maxOcc: number;
  Reward: RewardRow[];
}

/** What the lands that a legion occupies bring to its members. */
export class RedLandOccupyRewardJson extends StaticDataInfo<{ Occupancy: OccupancyRow[] }> {
  static readonly FILE_NAME = 'RedLandOccupyReward';

  getRewardByOccupy(occupancy: number): RewardRow[] | null {
    const holds = (row: OccupancyRow) => row.minOcc <= occupancy && occupancy <= row.maxOcc;
    return this._data.Occupancy.find(holds)?.Reward ?? null;
  }
}
