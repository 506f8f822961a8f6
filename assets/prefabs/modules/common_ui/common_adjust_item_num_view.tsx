/*
 * Builds the purchase dialog by handing FirstFrame two groups of nodes. The middle holds the item,
 * the number stepper and the tip; the foot holds the cost above cancel and confirm. The component
 * that works them stands on the root, outside the frame.
 */
import { CommonAdjustItemNumView } from '@/core/common/CommonAdjustItemNumView';
import { FirstFrame } from '@/core/common/FirstFrame';
import { Picture } from '@/engine';
import { Chip, Dim, GoldButton, GreenButton, ItemFrame, Note, Rich, Stepper, Value } from '@/theme';

/**
 * The value of _editNum is a node path. Of its steps only "num_bg", the stepper, is named here, so
 * renaming the stepper would break the path, as would other names inside FirstFrame or Stepper.
 */
export default (
  <node name="common_adjust_item_num_view" size="full">
    <CommonAdjustItemNumView _editNum="bg/mid_parent/num_bg/num_editbox" />
    <Dim name="gray_bg" />
    <FirstFrame
      size={[620, 460]}
      title="购买"
      middle={
        <>
          <ItemFrame name="icon_parent" y={126} />
          <Note name="buy_times" text="购买数量" size={20} x={-200} y={42} />
          <Stepper
            name="num_bg"
            onAdd="onAddClick"
            onReduce="onReduceClick"
            onMax="onMaxClick"
            changed="onTextChange"
            y={42}
          />
          <node name="tips_parent" y={-14}>
            <Rich name="tip" width={540} />
          </node>
        </>
      }
      foot={
        <>
          <Chip name="cost" size={[190, 38]} y={64}>
            <node name="cost_icon" size={[34, 34]} x={-60}>
              <Picture sizing="custom" path="images/common/icon/res_2" />
            </node>
            <Value name="cost_value" size={22} x={18} />
          </Chip>
          <GreenButton name="cancel" text="#9#" size={[180, 58]} click="onCancelClick" x={-128} />
          <GoldButton name="confirm" text="#8#" size={[180, 58]} click="onConfirmClick" x={128} />
        </>
      }
    />
  </node>
);
