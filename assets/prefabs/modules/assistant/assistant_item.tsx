/*
 * Shows one chore as a wooden tally with a title and a short description, a check box at the left
 * and a sign or settings button at the right. The toggle covers only its own node of 286 by 76,
 * not the whole tally, which keeps the settings button free for its own tap.
 */
import { Layout, Picture, Toggle } from '@/engine';
import { AssistantItem } from '@/modules/assistant/AssistantItem';
import { TALLY } from '@/modules/assistant/officePlaces';
import { PLAIN_INK } from '@/modules/assistant/plainInk';
import { Part, RoundButton, Stamp, Text } from '@/theme';

/**
 * Size of both the node and its board, so the picture always fills the tally.
 */
const SIZE = [TALLY.width, TALLY.height] as const;
/**
 * Left edge counted from the middle, so -LEFT is the right edge. The texts start 70 in from it,
 * and the box stands at LEFT + 147 - 109, 38 in.
 */
const LEFT = -TALLY.width / 2;
/** The sign of the chore, or the button for its settings. */
const SIGN = -LEFT - 50;

/** Chore on a tally. A tap switches it, except at the right end, which opens its settings. */
export default (
  <node name="assistant_item" size={SIZE}>
    <AssistantItem />
    <node name="board" size={SIZE}>
      <Picture sizing="custom" path="ui/scenes/assistant/tally" />
    </node>
    <node name="icon" size={[72, 72]} x={SIGN} y={-5} color={0x7a5230} opacity={110}>
      <Picture sizing="custom" />
    </node>
    <Text name="lbTitle" {...PLAIN_INK} size={25} align="left" x={LEFT + 70} y={10} />
    <node name="layoutItems" size={[0, 28]} anchor={[0, 0.5]} x={LEFT + 70} y={-20}>
      <Layout type="horizontal" spacing={8} />
      <Text name="about" {...PLAIN_INK} color={0x5c3820} size={20} align="left" />
    </node>
    <node name="toggle" size={[286, 76]} x={LEFT + 147} y={-4}>
      <Part part="ui/kit/checkBox" name="box" x={-109} />
      <Part part="ui/kit/tick" name="checkmark" x={-109} y={2} />
      <Toggle check="onToggle" pressScale={1} />
    </node>
    <Stamp name="nodeFinish" text="已办" x={SIGN - 56} y={-4} active={false} />
    <RoundButton name="btnSetting" radius={22} icon="设置" x={SIGN + 10} y={-6} click="onSetting" />
    <node name="shine" size={[110, 110]} x={SIGN} />
  </node>
);
