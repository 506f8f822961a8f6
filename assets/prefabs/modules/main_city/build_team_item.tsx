/*
 * Lays out one row of the building queue, with a name, a time and a button to speed it up.
 */
import { BuildTeamItem } from '@/modules/main_city/BuildTeamItem';
import { ListRow, RedButton, Text } from '@/theme';

/**
 * The x of 183 is half of the queue panel's width of 366, which centres the row there.
 */
export default (
  <ListRow name="build_team_item" size={[330, 52]} x={183}>
    <BuildTeamItem />
    <Text name="name" align="left" x={-150} />
    <Text name="time" align="left" x={-48} />
    <RedButton small name="speed_btn" text="加速" size={[84, 40]} x={112} click="onSpeedUp" />
  </ListRow>
);
