/*
 * Shows the daily activities as tiles in a council tent, with an adviser who speaks from a tile of
 * his own. DailyActivityView gets the tile prefab and the empty item_list to fill.
 */
import { CommonHead } from '@/core/common/CommonHead';
import { onScreen } from '@/core/common/onScreen';
import { BlockInput, Layout, Mask, Picture } from '@/engine';
import { DailyActivityView } from '@/modules/daily/DailyActivityView';
import { Adviser } from '@/modules/new_task/Adviser';
import { CouncilTent } from '@/modules/new_task/CouncilTent';
import { Panel, Part, SpeechBubble } from '@/theme';
import item from './daily_item_ui';

/**
 * Four tiles of 296 with gaps of 16 take 1232 of the list's 1236, and two rows take 596 of 620.
 * The adviser's panel has a tile's size and the place of the eighth, so seven tiles leave him
 * free.
 */
export default (
  <node name="daily_activity_view" size="full">
    <DailyActivityView _dailyItem={item} />
    <BlockInput />
    <CouncilTent />
    <node name="adviser" {...onScreen(1108, 529)}>
      <Adviser />
      <Panel size={[296, 290]} />
      <node name="view" size={[280, 274]}>
        <Mask />
        <Part part="ui/kit/nightHills" size={[500, 280]} />
        <node name="figure" size={[310, 405]} x={18} y={-18}>
          <Picture sizing="custom" />
        </node>
      </node>
      <SpeechBubble name="speech" label="talk" size={[276, 82]} y={-96} />
    </node>
    <node name="item_list" size={[1236, 620]} anchor={[0.5, 1]} {...onScreen(640, 78)}>
      <Layout type="rows" spacing={16} />
    </node>
    <CommonHead title="#5338#" />
  </node>
);
