/*
 * Asks the player to confirm before going on as a guest, with a button to cancel, one to agree and
 * one for help.
 */
import { LoginGuestTipsView } from '@/modules/login/LoginGuestTipsView';
import { DialogFrame, Dim, GoldButton, GreenButton, RoundButton, Text } from '@/theme';

/**
 * Cancel only disposes of the window, while btnOK goes through onOK. The two buttons mirror each
 * other at x -128 and 128.
 */
export default (
  <node name="LoginGuestTipsUI" size="full">
    <LoginGuestTipsView />
    <Dim />
    <DialogFrame name="container" title="#24027#" close={null} size={[620, 340]}>
      <Text name="loginTips" text="#24028#" size={22} width={500} lineHeight={36} y={44} />
      <GreenButton
        name="btnCancel"
        text="#9#"
        size={[180, 58]}
        x={-128}
        y={-100}
        click="disposeSelf"
      />
      <GoldButton name="btnOK" text="#8#" size={[180, 58]} x={128} y={-100} click="onOK" />
      <RoundButton name="btnHelp" icon="help" radius={20} x={268} y={130} click="onHelp" />
    </DialogFrame>
  </node>
);
