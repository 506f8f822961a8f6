/*
 * Lays out the rename dialog: a text box for the new name, a chip with the cost, and a cancel and
 * a confirm button. Cancelling and closing both call `disposeSelf`, while confirming calls
 * `onSure`.
 */
import { Picture } from '@/engine';
import { ChangeName } from '@/modules/role_attr/ChangeName';
import { RoleChangeNameView } from '@/modules/role_attr/RoleChangeNameView';
import {
  Chip,
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  INK,
  InputBox,
  Note,
  Text,
  Value,
} from '@/theme';

/**
 * `free` and `price` sit in the same chip at the same spot and neither is switched off here, so
 * they overlap until one is hidden. `price` groups caption, icon and amount so that they can be
 * toggled as one.
 */
export default (
  <node name="role_change_name_view" size="full">
    <RoleChangeNameView />
    <Dim />
    <DialogFrame name="container" size={[600, 380]} title="改名" onClose="disposeSelf">
      <node name="changeName">
        <ChangeName />
        <Note text="主公欲以何名行走天下？" size={20} y={110} />
        <InputBox name="nameBox" size={[380, 50]} align="center" maxLength={12} y={56} />
        <Chip size={[220, 40]} y={-22}>
          <Text name="free" text="本次免费" color={INK.gain} />
          <node name="price">
            <Note text="花费" size={20} x={-64} />
            <node size={[34, 34]} x={-18}>
              <Picture sizing="custom" path="images/common/icon/res_2" />
            </node>
            <Value name="cost" size={22} x={36} />
          </node>
        </Chip>
        <GreenButton text="#9#" size={[180, 58]} x={-120} y={-118} click="disposeSelf" />
        <GoldButton name="sureBtn" text="#8#" size={[180, 58]} x={120} y={-118} click="onSure" />
      </node>
    </DialogFrame>
  </node>
);
