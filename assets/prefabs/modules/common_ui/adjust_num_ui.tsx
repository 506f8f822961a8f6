/*
 * Builds a dialog for choosing a number, with a minimum button, a stepper, a tip and two buttons.
 * Handlers are given by name as strings, so renaming a method means changing it here too.
 */
import { AdjustNumView } from '@/core/common/AdjustNumView';
import { DialogFrame, Dim, GoldButton, GreenButton, Stepper, Text } from '@/theme';

/**
 * The lower buttons are 180 wide at x -128 and 128, which leaves 76 between them.
 */
export default (
  <node name="adjust_num_ui" size="full">
    <AdjustNumView />
    <Dim name="gray_bg" />
    <DialogFrame name="bg" size={[620, 320]} title="选择数量" close={null}>
      <GreenButton small name="min" text="最小" size={[78, 42]} click="onMin" x={-155} y={46} />
      <Stepper
        name="stepper"
        onAdd="onAdd"
        onReduce="onReduce"
        onMax="onMax"
        changed="onTextChange"
        y={46}
      />
      <Text name="tip" width={540} y={-22} />
      <GreenButton name="cancel" size={[180, 58]} click="cancel" x={-128} y={-95} />
      <GoldButton name="confirm" size={[180, 58]} click="confirm" x={128} y={-95} />
    </DialogFrame>
  </node>
);
