/*
 * Shows the reward dialog of the holy battle, with two tabs over one scrolling list.
 * `HolyBattleRewardView` gets the row prefab and the paths of the tabs' red points.
 */
import { HolyBattleRewardView } from '@/modules/holy_battle/HolyBattleRewardView';
import { DialogFrame, Dim, PictureFrame, ScrollArea, TopTabs } from '@/theme';
import { Pic } from '@/theme/Pic';
import row from './holy_battle_task_item_ui';

/**
 * The position counts: entry 0 is tied to `btn_0` and entry 1 to `btn_1` in the red point paths.
 */
const TABS = ['任务', '成就'];

export default (
  <node name="holy_battle_reward_ui" size="full">
    <HolyBattleRewardView
      _rowPrefab={row}
      _redPoints={TABS.map((_, index) => `panel/tabs/btn_${index}/red_point`)}
    />
    <Dim />
    <DialogFrame name="panel" size={[1110, 566]} y={-22} title="圣战奖励" onClose="disposeSelf">
      <PictureFrame picture="ui/scenes/holy_battle/niche" size={[316, 436]} x={-372} y={6} />
      <Pic path="images/HolyBattle/guard_5" size={[748, 616]} x={-372} y={34} />
      <TopTabs name="tabs" texts={TABS} x={-127} y={230} check="onTab" />
      <ScrollArea name="list" size={[730, 452]} x={162} y={-26} spacing={10} padding={8} />
    </DialogFrame>
  </node>
);
