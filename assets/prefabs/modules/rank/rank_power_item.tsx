/*
 * One row of rank_power_ui: an icon, a title with its rate over a bar, and a button that calls
 * onGo.
 */
import { Sprite } from '@/engine';
import { RankPowerItem } from '@/modules/rank/RankPowerItem';
import { Bar, ListRow, Note, RedButton, Text } from '@/theme';

/**
 * The bar spans -186 to 126, the edges of title and rate.
 */
export default (
  <ListRow name="rank_power_item" size={[560, 84]}>
    <RankPowerItem />
    <node name="icon" size={[66, 66]} x={-234}>
      <Sprite sizing="custom" />
    </node>
    <Text name="title" size={22} align="left" x={-186} y={18} />
    <Note name="rate" size={20} align="right" x={126} y={18} />
    <Bar name="bar" width={312} x={-30} y={-16} />
    <RedButton small text="#power.up.go#" size={[112, 50]} x={208} click="onGo" />
  </ListRow>
);
