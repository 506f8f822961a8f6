/*
 * Lays out one task row: name and progress above the divider, up to two rewards below it, and the
 * state of the task at the right. NewTaskItem fills in the texts and pictures by node name.
 */
import { Picture } from '@/engine';
import { NewTaskItem } from '@/modules/new_task/NewTaskItem';
import { Divider, GoldButton, INK, Note, Part, RedButton, Stamp, Text } from '@/theme';

/**
 * A readonly tuple because of as const, so the root spreads it into a fresh array for its size.
 */
const SIZE = [578, 74] as const;

/** Reward of a task: a picture and its number. */
const Reward = ({ place, x }: { place: number; x: number }) => (
  <>
    <node name={`reward_${place}`} size={[34, 34]} x={x} y={-17}>
      <Picture sizing="custom" />
    </node>
    <Text
      name={`reward_value_${place}`}
      size={19}
      color={INK.gold}
      align="left"
      width={70}
      shrink
      x={x + 22}
      y={-17}
    />
  </>
);

/**
 * The claimed stamp and both buttons occupy x = 208, so no more than one of them should be visible
 * at a time; only the stamp starts hidden. Rewards are numbered from 0, and a number begins 22
 * right of its picture: place 0 has its picture at -194 and its number from -172 to at most -102,
 * clear of the next picture at -70.
 */
export default (
  <node name="new_task_item" size={[...SIZE]}>
    <NewTaskItem />
    <Part part="ui/kit/listRow" name="board" size="full" />
    <Divider name="line" width={380} x={-78} y={1} />
    <node name="txt_layer">
      <Text name="task_name" size={21} align="left" width={300} shrink x={-256} y={19} />
      <Text name="progress_txt" size={19} color={INK.gold} align="right" x={112} y={19} />
      <Note name="reward" text="#1701#" size={18} align="left" x={-256} y={-17} />
      <Reward place={0} x={-194} />
      <Reward place={1} x={-70} />
    </node>
    <node name="finshbg" x={208} active={false}>
      <Stamp name="finish_icon" text="已领取" />
    </node>
    <GoldButton name="get_reward_btn" small text="#885#" size={[132, 50]} x={208} click="onDraw" />
    <RedButton name="go_btn" small text="#5335#" size={[132, 50]} x={208} click="onGo" />
  </node>
);
