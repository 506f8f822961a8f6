/*
 * Lays out one task of the edict: description, progress, rewards and, at the right, the buttons
 * for its state. The buttons overlap by design, so EmperorEdictTaskItem has to show a fitting set.
 * The icon with its number starts inactive outside reward_list, whose spacing of 110 leaves room
 * for a number beside each 50-pixel icon.
 */
import { Layout, Picture } from '@/engine';
import { EmperorEdictTaskItem } from '@/modules/emperor_edict/EmperorEdictTaskItem';
import { GoldButton, GreenButton, INK, Part, RedButton, Stamp, Text } from '@/theme';

/**
 * The one-key button spans x 312 to 562, just the room that refresh (312 to 432) and goto (442 to
 * 562) take together. The stamp for a taken reward has the same middle as btn_get.
 */
export default (
  <node name="emperor_edict_task_item" size={[1164, 72]}>
    <EmperorEdictTaskItem />
    <Part part="ui/kit/listRow" name="board" size="full" />
    <Text name="describe" size={22} align="left" width={240} shrink x={-560} />
    <Text
      name="label_progress"
      size={22}
      color={INK.gold}
      align="left"
      width={150}
      shrink
      x={-306}
    />
    <node name="reward_list" anchor={[0, 0.5]} x={-150}>
      <Layout type="horizontal" fits spacing={110} />
    </node>
    <node name="reward_icon" size={[50, 50]} active={false}>
      <Picture sizing="custom" />
      <Text name="reward_num" size={21} color={INK.gold} align="left" x={32} />
    </node>
    <GoldButton name="btn_get" small text="#885#" size={[140, 52]} x={492} />
    <RedButton name="btn_one_key_finish" small text="一键完成" size={[250, 50]} x={437} />
    <GreenButton name="btn_refresh" small text="刷新" size={[120, 50]} x={372} />
    <RedButton name="btn_goto" small text="#5335#" size={[120, 50]} x={502} />
    <node name="sp_geted" size={[92, 40]} x={492} active={false}>
      <Stamp name="stamp" text="已领取" />
    </node>
  </node>
);
