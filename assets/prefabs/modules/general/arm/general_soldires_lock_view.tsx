/*
 * A dialog for entering the greatest number of troops a general takes into battle, with a number
 * box between a tip and a note, and buttons to cancel or confirm.
 */
import { GeneralSoldiersLockPopView } from '@/modules/general/arm/GeneralSoldiersLockPopView';
import { DialogFrame, Dim, GoldButton, GreenButton, InputBox, Note, Text } from '@/theme';

const BUTTON = [180, 58] as const;

/**
 * The box calls onType both on each change and at the end of editing, so that handler has to cope
 * with a half-typed or empty entry.
 */
export default (
  <node name="general_soldires_lock_view" size="full">
    <GeneralSoldiersLockPopView />
    <Dim />
    <DialogFrame name="container" size={[560, 340]} title="兵力限制" close={null}>
      <Text name="lbTip" size={20} y={84} />
      <InputBox
        name="editbox"
        kind="number"
        size={[240, 50]}
        align="center"
        y={24}
        changed="onType"
        ended="onType"
      />
      <Note text="出战时最多带这么多兵力，填上限则不设限" y={-30} />
      <GreenButton
        name="btnCancel"
        text="#9#"
        size={BUTTON}
        x={-112}
        y={-100}
        click="disposeSelf"
      />
      <GoldButton name="btnSure" text="#8#" size={BUTTON} x={112} y={-100} click="onSure" />
    </DialogFrame>
  </node>
);
