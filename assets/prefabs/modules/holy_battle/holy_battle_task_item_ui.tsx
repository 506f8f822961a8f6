/*
 * Draws one row of the reward list in three states: waiting, ready and got. Each state name occurs
 * twice, once for the ground beneath the texts and once for what stands in the last column, so a
 * state must be switched in both places. The task's name, description and goods lie outside these
 * nodes and belong to all three states.
 */
import { Layout } from '@/engine';
import { HolyBattleTaskItem } from '@/modules/holy_battle/HolyBattleTaskItem';
import { RewardCell } from '@/modules/holy_battle/RewardCell';
import { GoldButton, INK, Note, OfferState, Pulse, Stamp, Text, Value } from '@/theme';
import { Pic } from '@/theme/Pic';

const OFFERS = 'ui/scenes/offers/';
const BOARD = [700, 80] as const;
/**
 * Larger than the board by 26 and 25, so the light spills about 13 beyond the row on each side.
 */
const GLOWING = [726, 105] as const;
/** Position of the third column with the button, the stamp or the progress. */
const END = 250;

/**
 * `nodeReward` is 150 wide, which holds two cells of 66 with the gap of 12 (144).
 */
export default (
  <node name="holy_battle_task_item_ui" size={BOARD}>
    <HolyBattleTaskItem _rewardPrefab={<RewardCell size={66} />} />
    <Pic name="waiting" path={`${OFFERS}rowWaiting`} size={BOARD} />
    <Pic name="got" path={`${OFFERS}rowGot`} size={BOARD} />
    <node name="ready">
      <Pic path={`${OFFERS}rowLight`} size={GLOWING}>
        <Pulse />
      </Pic>
      <Pic path={`${OFFERS}rowReady`} size={GLOWING} />
    </node>
    <Text name="lblTaskName" size={24} outline={3} align="left" x={-326} y={15} />
    <Note name="lblTaskDesc" size={20} align="left" x={-326} y={-17} />
    <node name="goods">
      <node name="nodeReward" size={[150, 66]} x={75}>
        <Layout type="horizontal" spacing={12} />
      </node>
    </node>
    <node name="ready">
      <GoldButton name="btnReward" text="#60113#" size={[136, 54]} x={END} click="onClickReward" />
    </node>
    <node name="got">
      <Stamp name="spGrtReward" text="已领取" x={END} />
    </node>
    <node name="waiting">
      <Value name="lblTaskProgress" size={24} x={END} y={14} />
      <Text name="spNotFinish" text="未达成" size={20} color={INK.sand} x={END} y={-16} />
    </node>
    <OfferState />
  </node>
);
