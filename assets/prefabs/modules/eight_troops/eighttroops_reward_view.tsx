/*
 * Lists the damage rewards in a scroll area, with a button below that takes them in one go.
 * EightTroopsRewardView gets the row prefab, which in turn carries its own cell template.
 */
import { EightTroopsRewardView } from '@/modules/eight_troops/EightTroopsRewardView';
import { DialogFrame, Dim, GoldButton, ScrollArea } from '@/theme';
import row from './eight_troops_reward_list_item';

export default (
  <node name="eighttroops_reward_view" size="full">
    <EightTroopsRewardView _rewardListItem={row} />
    <Dim />
    <DialogFrame name="panel" size={[800, 600]} title="破阵奖励" onClose="onClose">
      <ScrollArea name="scroll" size={[744, 440]} y={26} />
      <GoldButton name="one_key" text="一键领取" size={[220, 58]} y={-246} click="onOneKeyReward" />
    </DialogFrame>
  </node>
);
