/*
 * Reward dialog with three side tabs that report to onTab, a title and a time, a scroll area for
 * the rows and three rich texts at the bottom. The row prefab is handed over as _preRewardItem and
 * brings its own cell prefab along.
 */
import { TournamentRewardView } from '@/modules/tournament/TournamentRewardView';
import { DialogFrame, Dim, INK, Rich, ScrollArea, SideTabs, Text } from '@/theme';
import row from './tournament_draw_reward_item_ui';

/**
 * Captions paired by position with the names daily, integral and rank below; a change of order has
 * to be made in both lists.
 */
const TABS = ['每日', '段位', '排名'];

export default (
  <node name="tournament_reward_ui" size="full">
    <TournamentRewardView _preRewardItem={row} />
    <Dim />
    <DialogFrame name="container" size={[940, 600]} title="#60320#" close="close" x={50} y={-14}>
      <SideTabs
        name="buttons"
        texts={TABS}
        names={['daily', 'integral', 'rank']}
        check="onTab"
        x={-534}
        y={210}
      />
      <node name="body">
        <Text name="title" size={24} color={INK.heading} align="left" x={-430} y={236} />
        <Rich name="time" align="right" x={430} y={236} />
        <ScrollArea name="rewards" size={[880, 430]} y={0} />
        <node name="bottom" y={-252}>
          <Rich name="rank" align="left" x={-430} />
          <Rich name="integral" />
          <Rich name="highest" align="right" x={430} />
        </node>
      </node>
    </DialogFrame>
  </node>
);
