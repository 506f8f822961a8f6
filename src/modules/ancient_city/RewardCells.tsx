/*
 * Draws a centred row of item frames, all hidden at first, under a node with a RewardStrip, which
 * later shows as many as there are rewards.
 */
import { CommonRewardItem } from '@/core/common/CommonRewardItem';
import { ItemFrame } from '@/theme';
import type { Place } from '@/theme/place';
import { RewardStrip } from './RewardStrip';

interface RewardCellsProps extends Place {
  /**
   * Three cells of size 54 have a step of 62 and stand at -62, 0 and 62.
   */
  count: number;
  size?: number;
  /** Distance of two cells. */
  step?: number;
}

/** Room for some rewards side by side, the middle at 0. */
export const RewardCells = ({ count, size = 54, step = size + 8, ...place }: RewardCellsProps) => (
  <node {...place}>
    <RewardStrip />
    {Array.from({ length: count }, (_, index) => (
      <ItemFrame
        name={`cell_${index}`}
        size={size}
        quality={4}
        x={(index - (count - 1) / 2) * step}
        active={false}
      >
        <CommonRewardItem />
      </ItemFrame>
    ))}
  </node>
);
