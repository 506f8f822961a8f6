/*
 * Lays out one reward as an icon and a line of text, for RewardDialogItem to fill. Text longer
 * than 310 shrinks, which keeps it inside the row.
 */
import { Picture } from '@/engine';
import { RewardDialogItem } from '@/modules/daily_reward/RewardDialogItem';
import { ListRow, Text } from '@/theme';

export default (
  <ListRow name="reward_dialog_item" size={[430, 66]}>
    <RewardDialogItem />
    <node name="spIcon" size={[56, 56]} x={-172}>
      <Picture sizing="custom" />
    </node>
    <Text name="lbDesc" size={24} outline={3} align="left" width={310} shrink x={-124} />
  </ListRow>
);
