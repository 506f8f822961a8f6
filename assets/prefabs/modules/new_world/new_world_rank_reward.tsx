/*
 * Lays out the reward dialog of the war, with the baiting picture on the left and two lists on the
 * right. The component at the root receives both row prefabs, one for ranks and one for scores.
 * The two lists have the same place, size and node name, so they can be told apart only through
 * their parent panels, and just one of these may be active. The rank panel starts active, and the
 * tabs call _changeTabContent by its name.
 */
import { Mask } from '@/engine';
import { Bait } from '@/modules/new_world/rank/Bait';
import { NewClass } from '@/modules/new_world/rank/NewWorldRankRewardUI';
import { DialogFrame, Dim, Note, Part, ScrollArea, TopTabs, Value, Wave } from '@/theme';
import { Pic } from '@/theme/Pic';
import rankItem from './rank/new_world_rank_reward_item';
import scoreItem from './rank/new_world_rank_score_item';

/** Size of the picture, and the tip of the fishing rod from its middle. */
const [WIDTH, HEIGHT] = [360, 480];
/**
 * Measured from the middle of the 360 by 480 picture, so the tip lies 71 from the right edge (180
 * - 109) and 25 below the upper one (240 - 215). The chest is anchored at the middle of its top
 * and therefore hangs from this point, down to 215 - 343 = -128.
 */
const ROD = { x: 109, y: 215 };

/** Rewards of the war. The picture shows a defender who baits a climber with the next reward. */
export default (
  <node name="new_world_rank_reward" size="full">
    <NewClass _rankItem={rankItem} _scoreItem={scoreItem} />
    <Dim />
    <DialogFrame name="board" size={[1190, 620]} y={-22} title="#1736#" onClose="disposeSelf">
      <node name="bait" size={[WIDTH, HEIGHT]} x={-386} y={26}>
        <Bait />
        <node name="view" size="full">
          <Mask />
          <Pic name="scene" path="" size={[WIDTH, HEIGHT]} />
          <node name="line" {...ROD}>
            <Pic path="ui/scenes/war_rank/chest" size={[171, 343]} anchor={[0.5, 1]}>
              <Wave by={5} every={2} />
            </Pic>
          </node>
        </node>
        <Part part="ui/kit/pictureFrame" size={[WIDTH + 16, HEIGHT + 16]} />
      </node>
      <Note text="我的积分" align="left" x={-562} y={-256} />
      <Value name="integral" text="0" size={26} align="left" width={130} shrink x={-474} y={-255} />
      <Note text="排名" align="left" x={-322} y={-256} />
      <Value name="rank" text="-" size={26} align="left" x={-274} y={-255} />
      <TopTabs
        name="tabs"
        names={['btn_rank', 'btn_score']}
        texts={['#17222#', '#17223#']}
        check="_changeTabContent"
        x={-118}
        y={254}
      />
      <node name="rank_panal">
        <ScrollArea name="svg" size={[756, 460]} spacing={10} margin={14} x={196} y={-16} />
      </node>
      <node name="score_panal" active={false}>
        <ScrollArea name="svg" size={[756, 460]} spacing={10} margin={14} x={196} y={-16} />
      </node>
      <Note name="when" width={700} shrink x={196} y={-270} />
    </DialogFrame>
  </node>
);
