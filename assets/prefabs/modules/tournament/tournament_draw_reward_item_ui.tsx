/*
 * Wide reward row with a title, a body for reward cells and a place for its state at the right
 * end. The cell prefab goes to the component as _preRewardItem.
 */
import { Layout, Sprite } from '@/engine';
import { TournamentDrawRewardItemView } from '@/modules/tournament/TournamentDrawRewardItemView';
import { GoldButton, ListRow, Note, Rich, Stamp, Text } from '@/theme';
import item from './reward_item2_ui';

/**
 * The two titles overlap on the left, and get, got and uncompleted share x 350, so each group is a
 * set of alternatives. The body fits five cells, 5 * 76 + 4 * 12 = 428 of 500; six would need 516.
 */
export default (
  <ListRow name="tournament_draw_reward_item_ui" size={[860, 92]}>
    <TournamentDrawRewardItemView _preRewardItem={item} />
    <Rich name="title" align="left" lineHeight={30} x={-410} />
    <node name="title_2" x={-360}>
      <node name="bg" size={[76, 76]}>
        <Sprite sizing="custom" />
      </node>
      <Text name="num" size={26} outline={4} y={10} />
    </node>
    <node name="body" size={[500, 76]}>
      <Layout type="horizontal" spacing={12} />
    </node>
    <node name="btns" x={350}>
      <GoldButton small name="get" text="#16017#" size={[120, 48]} click="_onDrawReward" />
      <Stamp name="got" text="#tournament.got#" size={[110, 44]} />
      <Note name="uncompleted" text="#tournament.uncompleted#" />
    </node>
  </ListRow>
);
