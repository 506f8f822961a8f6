/*
 * Asks for a number in a dialog, with buttons to step it, a box to type it and a button for the
 * maximum. The controls name their handlers as strings, so a handler renamed in code has to be
 * renamed here too.
 */
import { EliteMaxView } from '@/modules/campaign/EliteMaxView';
import {
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  InputBox,
  Note,
  StepButton,
  Well,
} from '@/theme';

/**
 * The frame gets no close button and the backdrop no click, which leaves cancel and confirm as the
 * ways out. Six characters limit typed input to 999999.
 */
export default (
  <node name="elite_max_ui" size="full">
    <EliteMaxView />
    <Dim name="black_bg" />
    <DialogFrame name="bg" size={[620, 340]} close={null}>
      <Well name="bg2" size={[560, 144]} y={30} />
      <node name="count" y={62}>
        <StepButton name="reduce_btn" part="stepMinus" click="onReduce" x={-130} />
        <InputBox
          name="input"
          kind="number"
          align="center"
          maxLength={6}
          size={[110, 44]}
          changed="onTextChange"
          x={-45}
        />
        <StepButton name="add_btn" part="stepPlus" click="onAdd" x={40} />
        <GreenButton small name="max_btn" text="#3965#" size={[84, 44]} click="onMax" x={120} />
      </node>
      <Note name="tips" size={20} width={520} lineHeight={28} y={0} />
      <GreenButton
        name="cancel_btn"
        text="#3944#"
        size={[180, 58]}
        click="cancel"
        x={-128}
        y={-98}
      />
      <GoldButton name="ok_btn" text="#3936#" size={[180, 58]} click="confirm" x={128} y={-98} />
    </DialogFrame>
  </node>
);
