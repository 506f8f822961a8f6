/*
 * A dialog for setting how many tokens to spend on a shorter wait. Minus and plus stand 76 to
 * either side of the number, a further button goes to the maximum, and a line beneath has room for
 * the time.
 */
import { CommandSpeedPopView } from '@/modules/command/army/CommandSpeedPopView';
import {
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  INK,
  Note,
  Plate,
  StepButton,
  Text,
} from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Closing the frame and pressing cancel both name disposeSelf, so either leaves in the same way;
 * only confirm names _sureClickEvent.
 */
export default (
  <node name="command_level_speed_view" size="full">
    <CommandSpeedPopView />
    <Dim />
    <DialogFrame
      name="container"
      size={[560, 400]}
      title="#command.hurry.title#"
      onClose="disposeSelf"
    >
      <Pic path="images/material/token_83" size={[120, 120]} x={-176} y={70} />
      <Note name="countLb" size={20} x={-176} y={-6} />
      <StepButton name="delBtn" part="stepMinus" click="_delClickEvent" x={-50} y={72} />
      <Plate name="lbSp" size={[96, 46]} x={26} y={72}>
        <Text name="lb" size={26} color={INK.gold} />
      </Plate>
      <StepButton name="addBtn" part="stepPlus" click="_addClickEvent" x={102} y={72} />
      <GreenButton
        small
        name="maxBtn"
        text="最大"
        size={[90, 46]}
        click="_maxClickEvent"
        x={184}
        y={72}
      />
      <Text name="timeLb" size={22} align="left" x={-74} y={4} />
      <GreenButton name="cancel" text="#9#" x={-100} y={-120} click="disposeSelf" />
      <GoldButton name="confirm" text="#8#" x={100} y={-120} click="_sureClickEvent" />
    </DialogFrame>
  </node>
);
