import { CurrencyNodes } from '@/core/common/CurrencyNodes';
import { BlockInput } from '@/engine';
import { CommonActivityView } from '@/modules/activity/CommonActivityView';
import { EntryBoard, HeadBar, ScrollArea, Text, WindowGround } from '@/theme';
import button from './common_activity_btn_item_ui';
import row from './common_activity_reward_item_ui';

/** The panels fill the whole window; the list and the head bar lie on them. */
export default (
  <node name="common_activity_view" size="full">
    <CommonActivityView _preActivityBtn={button} preRewardRow={row} />
    <BlockInput />
    <WindowGround />
    <node name="container" size="full">
      <node name="right">
        <Text text="#activity.none#" size={24} outline={4} x={100} />
      </node>
      <node name="right_empty" size="full" />
      <EntryBoard name="left">
        <ScrollArea name="list" size={[226, 650]} spacing={0} y={-5} />
      </EntryBoard>
    </node>
    <HeadBar title="#activity.title#" close="close" onClose="disposeSelf">
      <CurrencyNodes />
    </HeadBar>
  </node>
);
