/*
 * Lays out one row of an achievement list, with an icon at the left and two lines of text beside
 * it.
 */
import { Sprite } from '@/engine';
import { ChildAchievementListItem } from '@/modules/child/achievement/ChildAchievementListItem';
import { INK, ListRow, Rich, Text } from '@/theme';

/**
 * Both texts start at x -176, which is 14 to the right of the icon's edge at -222 + 32 = -190.
 */
export default (
  <ListRow name="ChildAchievementListItem" size={[540, 80]}>
    <ChildAchievementListItem />
    <node name="icon" size={[64, 64]} x={-222}>
      <Sprite sizing="custom" />
    </node>
    <Text name="name" size={22} color={INK.gold} align="left" x={-176} y={16} />
    <Rich name="desc" size={20} align="left" x={-176} y={-16} />
  </ListRow>
);
