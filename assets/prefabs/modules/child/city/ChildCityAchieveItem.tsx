/*
 * Shows an achievement with its icon on the left, title and status on the upper line and content
 * below. The title shrinks beyond 94, which keeps 67 free for the right-aligned status.
 */
import { Sprite } from '@/engine';
import { ChildCityAchieveItem } from '@/modules/child/city/ChildCityAchieveItem';
import { INK, ListRow, Rich, Text } from '@/theme';

export default (
  <node name="ChildCityAchieveItem" size={[240, 72]}>
    <ChildCityAchieveItem />
    <ListRow name="bg" size={[240, 72]} />
    <node name="icon" size={[58, 52]} x={-83}>
      <Sprite sizing="custom" />
    </node>
    <Text name="titleText" width={94} shrink align="left" x={-47} y={14} />
    <Text name="status" size={19} align="right" x={114} y={14} />
    <Rich name="content" size={20} color={INK.sand} align="left" x={-47} y={-15} />
  </node>
);
