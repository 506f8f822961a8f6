/*
 * Shows the record of the assistant's chores as a sheet over a dimmed screen, with a scrolling
 * list and one button that calls onOk. The view builds on the entry prefab it is handed. The text
 * for an empty record lies at the middle of the list.
 */
import { Picture } from '@/engine';
import { AssistantAutoFinishUI } from '@/modules/assistant/AssistantAutoFinishUI';
import { RECORD } from '@/modules/assistant/officePlaces';
import { PLAIN_INK } from '@/modules/assistant/plainInk';
import { Appear, Dim, GoldButton, ScrollArea, Text, TitlePlaque } from '@/theme';
import entry from './assistant_finish_item';

/**
 * Entries are 76 high without spacing, so five take 380 of the 400 in view.
 */
export default (
  <node name="assistant_finish_view" size="full">
    <AssistantAutoFinishUI _entryPrefab={entry} />
    <Dim />
    <node name="record" size={[RECORD.width, RECORD.height]}>
      <Appear />
      <Picture sizing="custom" path="ui/scenes/assistant/record" />
    </node>
    <TitlePlaque name="title" text="差事录" y={RECORD.height / 2 - 18} />
    <ScrollArea name="scrollItems" size={[728, 400]} spacing={0} y={20} />
    <Text
      name="empty"
      {...PLAIN_INK}
      text="今日尚未办差。勾选木牌，再说一声便好。"
      size={22}
      y={20}
    />
    <GoldButton name="btnOk" text="已阅" size={[180, 58]} y={-218} click="onOk" />
  </node>
);
