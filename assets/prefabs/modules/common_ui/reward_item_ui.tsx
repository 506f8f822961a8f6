/*
 * Draws one reward row. The name shrinks to 200 and so ends by x 82, leaving the space up to 180
 * for the right-aligned number.
 */
import { RewardItemView } from '@/core/common/RewardItemView';
import { Picture } from '@/engine';
import { ListRow, Text, Value } from '@/theme';

export default (
  <ListRow name="reward_item_ui" size={[400, 72]}>
    <RewardItemView />
    <node name="spIcon" size={[52, 52]} x={-158}>
      <Picture sizing="custom" />
    </node>
    <Text name="lblName" align="left" width={200} shrink x={-118} />
    <Value name="lblNum" align="right" x={180} />
  </ListRow>
);
