/*
 * Offers the ways to log in: a large button for the phone and a row of round buttons for the
 * others. Each button names its handler, and OtherLogins sits on the row's own node, beside the
 * Layout that arranges the buttons.
 */
import { BlockInput, Layout } from '@/engine';
import { LoginFirstView } from '@/modules/login/LoginFirstView';
import { OtherLogins } from '@/modules/login/OtherLogins';
import { TitleScene } from '@/modules/login/TitleScene';
import { DialogFrame, Divider, GoldButton, Note, RoundButton } from '@/theme';

/**
 * The row starts with width 0 because its Layout fits it to the buttons, 52 apart, so they need no
 * x of their own. With close={null} the player has to choose one of the logins.
 */
export default (
  <node name="LoginFirstUI" size="full">
    <LoginFirstView />
    <BlockInput />
    <TitleScene shaded />
    <DialogFrame name="container" title="#16526#" close={null} size={[560, 350]} y={-86}>
      <Note name="lblTips" text="#24010#" size={20} y={112} />
      <GoldButton name="btnLoginByPhone" text="#24009#" size={[280, 64]} y={54} click="onPhone" />
      <Divider name="ui_a_bg1" width={440} y={-4} />
      <node name="layout" size={[0, 100]} y={-74}>
        <OtherLogins />
        <Layout type="horizontal" fits spacing={52} />
        <RoundButton name="btnGuest" icon="travel" caption="#24011#" click="onGuest" />
        <RoundButton name="btnAccount" icon="account" caption="#16522#" click="onAccount" />
        <RoundButton name="btnQQ" icon="friends" caption="#24000#" click="onQQ" />
        <RoundButton name="btnWX" icon="chat" caption="#24002#" click="onWX" />
        <RoundButton name="btnFacebook" icon="book" caption="Facebook" click="onFacebook" />
      </node>
    </DialogFrame>
  </node>
);
