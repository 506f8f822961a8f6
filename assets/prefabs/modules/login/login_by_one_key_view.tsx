import { BlockInput, Layout } from '@/engine';
import { Field } from '@/modules/login/fields';
import { LoginView } from '@/modules/login/LoginView';
import { TitleScene } from '@/modules/login/TitleScene';
import { DialogFrame, GoldButton, GreenButton, Note, RoundButton } from '@/theme';

/** The login of testers, who may name a server's address. */
export default (
  <node name="login_by_one_key_view" size="full">
    <LoginView />
    <BlockInput />
    <TitleScene shaded />
    <DialogFrame name="container" title="#16522#" size={[600, 420]} y={-96} onClose="onBack">
      <Field name="account" caption="#40075#" field="account_text" autofill="username" y={126} />
      <Field
        name="password"
        caption="#16513#"
        field="password_text"
        kind="password"
        autofill="current-password"
        returned="_onLogin"
        y={70}
      />
      <Field
        name="address"
        caption="服务器"
        field="account_text"
        placeholder="地址，可不填"
        y={14}
      />
      <GreenButton name="btnRegister" text="#16525#" x={-100} y={-60} click="onRegister" />
      <GoldButton name="btnLogin" text="#16526#" x={100} y={-60} click="_onLogin" />
      <node name="layout" size={[0, 80]} y={-136}>
        <Layout type="horizontal" fits spacing={40} />
        <RoundButton name="btnLoginWX" icon="chat" caption="#24002#" click="onWX" />
        <RoundButton name="btnLoginQQ" icon="friends" caption="#24000#" click="onQQ" />
        <RoundButton name="btnLoginSina" icon="book" caption="微博" active={false} />
        <RoundButton name="btnLoginGuest" icon="travel" caption="#24011#" click="onGuest" />
        <Note name="loginTips" text="#24028#" width={300} />
      </node>
    </DialogFrame>
  </node>
);
