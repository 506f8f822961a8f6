/*
 * Builds a dialog for editing a message, with one input and two buttons. ChangeLeaveMsgUI hears of
 * the text through onEditEnd and of the confirmation through onSure.
 */
import { ChangeLeaveMsgUI } from '@/modules/new_world/city/ChangeLeaveMsgUI';
import { DialogFrame, Dim, GoldButton, GreenButton, InputBox, Note } from '@/theme';

/**
 * Cancel and the close button both call disposeSelf, so neither passes through onSure. Input is
 * limited to 28 characters.
 */
export default (
  <node name="change_leave_msg_ui" size="full">
    <ChangeLeaveMsgUI />
    <Dim />
    <DialogFrame
      name="panel"
      size={[620, 320]}
      title="#area.changeMsg#"
      close="btnClose"
      onClose="disposeSelf"
    >
      <Note text="#newWorld.house.prompt#" size={20} y={78} />
      <InputBox name="editbox" size={[540, 54]} maxLength={28} ended="onEditEnd" y={18} />
      <GreenButton
        name="btnCancel"
        text="#button.cancel#"
        size={[180, 58]}
        x={-120}
        y={-86}
        click="disposeSelf"
      />
      <GoldButton
        name="btnSure"
        text="#button.sure#"
        size={[180, 58]}
        x={120}
        y={-86}
        click="onSure"
      />
    </DialogFrame>
  </node>
);
