/*
 * Builds a number dialog with a stepper, a rich-text tip and two buttons. The root is named
 * adjust_num_new_ui, unlike the module's path, so a search by node name needs that spelling.
 */
import { AdjustNumNewView } from '@/core/common/AdjustNumNewView';
import { DialogFrame, Dim, GoldButton, GreenButton, Rich, Stepper } from '@/theme';

/**
 * The node "tips_parent" carries the height of -22, so the tip itself stays at its parent's
 * origin.
 */
export default (
  <node name="adjust_num_new_ui" size="full">
    <AdjustNumNewView />
    <Dim name="gray_bg" />
    <DialogFrame name="bg" size={[620, 320]} title="选择数量" close={null}>
      <Stepper
        name="stepper"
        onAdd="onAdd"
        onReduce="onReduce"
        onMax="onMax"
        changed="onTextChange"
        x={-45}
        y={46}
      />
      <node name="tips_parent" y={-22}>
        <Rich name="tip" width={540} />
      </node>
      <GreenButton name="cancel" text="#9#" size={[180, 58]} click="cancel" x={-128} y={-95} />
      <GoldButton name="confirm" text="#8#" size={[180, 58]} click="confirm" x={128} y={-95} />
    </DialogFrame>
  </node>
);
