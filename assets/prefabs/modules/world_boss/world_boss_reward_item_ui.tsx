/*
 * Lays out one square reward cell: the quality frame, the icon within it and the count in the
 * lower right corner.
 */
import { Picture } from '@/engine';
import { WorldBossRewardItemView } from '@/modules/world_boss/WorldBossRewardItemView';
import { Part, Text } from '@/theme';

/**
 * Side of the cell; the count follows from it and ends at x 30, at a height of 13 - 33 = -20.
 */
const EDGE = 66;

export default (
  <node name="world_boss_reward_item_ui" size={[EDGE, EDGE]}>
    <WorldBossRewardItemView />
    <Part part="ui/kit/cells/2" name="quality" size={[EDGE, EDGE]} />
    <node name="icon" size={[EDGE * 0.88, EDGE * 0.88]}>
      <Picture sizing="custom" />
    </node>
    <Text
      name="count"
      size={18}
      outline={4}
      align="right"
      width={EDGE}
      shrink
      x={EDGE / 2 - 3}
      y={13 - EDGE / 2}
    />
  </node>
);
