/*
 * One achievement with its goal, reward and progress. The bar, the take button and the taken stamp
 * share the right end of the row, around x 230 to 240, so showing more than one would make them
 * overlap.
 */
import { ArenaAchievementRowView } from '@/modules/arena/ArenaAchievementRowView';
import { Bar, GoldButton, ListRow, Note, Stamp, Text, Value } from '@/theme';

export default (
  <ListRow name="arena_achievement_row" size={[660, 84]}>
    <ArenaAchievementRowView />
    <Text name="name" size={22} align="left" x={-314} y={18} />
    <Note name="goal" size={20} align="left" width={230} shrink x={-196} y={17} />
    <Value name="reward" size={20} align="left" width={420} shrink x={-314} y={-18} />
    <Bar name="bar" width={150} height={18} text="" x={230} />
    <GoldButton
      small
      name="btnTake"
      text="#athletics.take#"
      size={[120, 46]}
      x={240}
      click="onTake"
    />
    <Stamp name="taken" text="已领取" x={240} />
  </ListRow>
);
