/*
 * Shows the office of the assistant: the secretary with her speech bubble behind a table at the
 * left, the board with the list of chores, and buttons for the record and for starting the work.
 * The list is filled from the tally prefab, and the start button also carries the component
 * FinishRun.
 */
import { CommonHead } from '@/core/common/CommonHead';
import { onScreen } from '@/core/common/onScreen';
import { SuperScrollView } from '@/core/common/SuperScrollView';
import { BlockInput, Picture } from '@/engine';
import { AssistantUI } from '@/modules/assistant/AssistantUI';
import { FinishRun } from '@/modules/assistant/FinishRun';
import { BOARD, RIM, SECRETARY, TABLE, TALLY } from '@/modules/assistant/officePlaces';
import { Secretary } from '@/modules/assistant/Secretary';
import { GoldButton, ListArea, RoundButton, SpeechBubble, Wave } from '@/theme';
import tally from './assistant_item';

/**
 * Edges of the board in screen points, where y grows downwards, so its height is bottom - top.
 */
const { left, right, top, bottom } = BOARD;

/**
 * The secretary hangs at a fifth of her height, so about 99 of 496 lie below the table line; the
 * table is drawn after her and hides them. The list stays inside the rim on all sides.
 */
export default (
  <node name="assistant_view" size="full">
    <AssistantUI />
    <BlockInput />
    <node size={[1600, 900]}>
      <Picture sizing="custom" path="ui/scenes/assistant/office" />
    </node>
    <node name="secretary" {...onScreen(SECRETARY, TABLE)}>
      <Secretary />
      <node name="figure" size={[336, 496]} anchor={[0.5, 0.2]}>
        <Picture sizing="custom" path="ui/scenes/assistant/secretary" />
        <Wave of="scaleY" by={0.0025} />
      </node>
      <SpeechBubble name="bubble" size={[306, 104]} x={106} y={440} />
    </node>
    <node size={[640, 240]} {...onScreen(160, TABLE + 90)}>
      <Picture sizing="custom" path="ui/scenes/assistant/table" />
    </node>
    <ListArea
      name="scrollItems"
      size={[right - left - 2 * RIM - 8, bottom - top - 2 * RIM]}
      layout="rows"
      spacing={TALLY.gap}
      {...onScreen((left + right) / 2, (top + bottom) / 2)}
    >
      <SuperScrollView pfItemTemplate={tally} />
    </ListArea>
    <RoundButton
      name="btnRecord"
      icon="卷轴"
      caption="差事录"
      {...onScreen(76, 650)}
      click="onRecord"
    />
    <GoldButton
      name="btnAuto"
      text="开始办差"
      size={[250, 66]}
      {...onScreen(292, 658)}
      click="onAuto"
    >
      <FinishRun />
    </GoldButton>
    <node name="head_ui" size="full">
      <CommonHead title="助手" />
    </node>
  </node>
);
