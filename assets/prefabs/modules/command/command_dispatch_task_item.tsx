/*
 * A list row for one task, with its name, wanted types, rewards and riders laid over a picture of
 * the road. The strip is shifted by -458, so x = 458 is the middle of the row and 826 lies near
 * its right end. preNode offers the dispatch button, while doNode holds the chance, the progress
 * bar and the buttons to recall or take. Both put their buttons around x = 826, and recallBtn and
 * getBtn share one place exactly, so showing two of them together would stack them.
 */
import { BRUSH_FONT, Label } from '@/engine';
import { CommandDispatchTaskItem } from '@/modules/command/dispatch/CommandDispatchTaskItem';
import { Rider } from '@/modules/command/dispatch/Rider';
import { TaskRiders } from '@/modules/command/dispatch/TaskRiders';
import { Bar, GoldButton, GreenButton, INK, Note, Part, RedButton, Text } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Serves both the type pictures and the riders. The pictures stand at 188, 224, 260 and 296, so
 * the last ends at 312, shortly before the chance text at 322. The rider nodes get no place here
 * and start at the strip's left end.
 */
const SLOTS = [0, 1, 2, 3];

/** A task on its own road. Places are counted from the left end of the strip. */
export default (
  <node name="command_dispatch_task_item" size={[920, 126]}>
    <CommandDispatchTaskItem />
    <node name="strip" x={-458}>
      <Part part="ui/kit/panelPlain" size={[920, 126]} x={458} />
      <Pic name="road" path="" size={[916, 122]} x={458} />
      <node name="nameLb" anchor={[0, 0.5]} x={22} y={28}>
        <Label fontFamily={BRUSH_FONT} fontSize={34} outlineWidth={5} outlineColor={0x1a0b07} />
      </node>
      <node name="typeLayout">
        {SLOTS.map((slot) => (
          <Pic name={`btn${slot}`} path="" size={[32, 32]} x={188 + slot * 36} y={28} />
        ))}
      </node>
      <node name="rewardsLayout">
        <node name="node0" x={44} y={-25}>
          <Pic path="images/material/book_72" size={[54, 54]} />
          <Text name="lb" size={22} align="left" x={30} y={-1} />
        </node>
        <node name="node1" x={152} y={-25}>
          <Pic path="images/material/jrbd_020" size={[54, 54]} />
          <Text name="lb" size={22} align="left" x={30} y={12} />
          <Note name="lb0" size={19} align="left" x={30} y={-14} />
        </node>
      </node>
      <node name="riders">
        <TaskRiders />
        {SLOTS.map((slot) => (
          <node name={`node${slot}`}>
            <Rider />
            <Pic name="head" path="" size={[62, 62]} y={9} />
            <Pic name="horse" path="" size={[88, 56]} x={4} y={-28} />
          </node>
        ))}
      </node>
      <Pic
        name="chest"
        path="images/Item/chest_1208"
        size={[92, 92]}
        x={540}
        y={-10}
        active={false}
      />
      <node name="preNode" x={826}>
        <RedButton
          small
          name="commandBtn"
          text="#command.dispatch.go#"
          size={[140, 50]}
          click="onDispatch"
        />
      </node>
      <node name="doNode">
        <Text name="chance" size={20} color={INK.gold} outline={4} align="left" x={322} y={28} />
        <Text name="lb" size={20} x={826} y={39} />
        <Bar name="pb" width={150} x={826} y={16} />
        <GreenButton
          small
          name="recallBtn"
          text="#command.dispatch.recall#"
          size={[140, 50]}
          click="onRecall"
          x={826}
          y={-24}
        />
        <GoldButton
          small
          name="getBtn"
          text="#command.dispatch.take#"
          size={[140, 50]}
          click="onReward"
          x={826}
          y={-24}
        />
      </node>
    </node>
  </node>
);
