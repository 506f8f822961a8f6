/*
 * Builds the dialog for turning one kind of jade into the other. Its amount can be typed or
 * changed by the less, add and max buttons.
 */
import { PurpleToOrange } from '@/modules/businessman/PurpleToOrange';
import {
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  InputBox,
  Part,
  StepButton,
  Text,
} from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Buttons share the handler onButton and differ by the word after the colon; closing the frame
 * sends the same cancel as the cancel button. Typing goes to onTyped instead. The field takes at
 * most 7 characters, so 9999999 is the largest number that can be typed.
 */
export default (
  <node name="purple_to_orange" size="full">
    <PurpleToOrange />
    <Dim />
    <DialogFrame
      name="bg"
      size={[580, 380]}
      title="#superbusiness.toOrange#"
      onClose="onButton:cancel"
    >
      <Pic path="images/common/icon/res_15" size={[92, 92]} x={-96} y={92} />
      <Part part="ui/kit/arrow" size={[60, 40]} y={92} />
      <Pic path="images/common/icon/res_16" size={[92, 92]} x={96} y={92} />
      <StepButton name="less" part="stepMinus" click="onButton:less" x={-120} y={10} />
      <InputBox
        name="exchange_num"
        kind="number"
        align="center"
        size={[140, 44]}
        maxLength={7}
        changed="onTyped"
        x={-20}
        y={10}
      />
      <StepButton name="add" part="stepPlus" click="onButton:add" x={80} y={10} />
      <GreenButton
        small
        name="max"
        text="#max#"
        size={[84, 44]}
        click="onButton:max"
        x={156}
        y={10}
      />
      <Text name="tips" width={500} y={-48} />
      <GreenButton
        name="cancel"
        text="#2863#"
        size={[170, 56]}
        click="onButton:cancel"
        x={-116}
        y={-122}
      />
      <GoldButton
        name="sure"
        text="#1317#"
        size={[170, 56]}
        click="onButton:sure"
        x={116}
        y={-122}
      />
    </DialogFrame>
  </node>
);
