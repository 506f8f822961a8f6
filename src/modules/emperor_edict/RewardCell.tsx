/*
 * Frames an EdictReward with a padlock and a tick, both inactive at first. The padlock follows the
 * size: at 84 it sits at x -30 and y 30.
 */
import { ItemFrame, Part } from '@/theme';
import type { Place } from '@/theme/place';
import { EdictReward } from './EdictReward';

interface RewardCellProps extends Place {
  size?: number;
}

/** Cell for an `EdictReward`. */
export const RewardCell = ({ size = 84, ...place }: RewardCellProps) => (
  <ItemFrame size={size} {...place}>
    <EdictReward />
    <Part
      part="ui/kit/padlock"
      name="sp_lock"
      size={[24, 28]}
      active={false}
      x={12 - size / 2}
      y={size / 2 - 12}
    />
    <Part part="ui/kit/tick" name="ui_tick_1" size={[44, 38]} active={false} />
  </ItemFrame>
);
