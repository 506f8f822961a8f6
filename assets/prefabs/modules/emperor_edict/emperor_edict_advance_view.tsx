/*
 * Offers the advanced rank of the edict: a scrolling grid of rewards, the cost and the button that
 * buys it. The reward cell is passed as an element for EmperorEdictAdvanceView to use as its
 * template. The cost has no text here.
 */
import { EmperorEdictAdvanceView } from '@/modules/emperor_edict/EmperorEdictAdvanceView';
import { RewardCell } from '@/modules/emperor_edict/RewardCell';
import { DialogFrame, Dim, Note, RedButton, ScrollArea, Value, Well } from '@/theme';

/**
 * The well is a separate node behind the list and shares its y of 10, so the two must be moved
 * together.
 */
export default (
  <node name="emperor_edict_advance_view" size="full">
    <EmperorEdictAdvanceView _rewardItem={<RewardCell />} />
    <Dim />
    <DialogFrame name="panel" size={[620, 440]} title="进阶诏赏" onClose="disposeSelf">
      <Note text="每级添两份赏赐，已到的等级一并补发" size={20} y={142} />
      <Well size={[572, 214]} y={10} />
      <ScrollArea
        name="reward_list"
        layout="rows"
        size={[544, 200]}
        spacing={10}
        padding={8}
        y={10}
      />
      <Value name="lb_cost_info" size={28} x={-120} y={-156} />
      <RedButton name="btn_buy" text="开启进阶" size={[200, 58]} x={90} y={-156} click="onBuy" />
    </DialogFrame>
  </node>
);
