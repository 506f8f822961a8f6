/*
 * Builds a login window whose dialog stacks three panels in one place: login by SMS code, login by
 * password and one-key registration. The SMS panel starts active and the other two start inactive,
 * so code has to switch the nodes when the tabs call onMode. Each panel node carries its own
 * component next to the fields and buttons it belongs with. The agreement and the choice of login
 * type lie outside the panels, so switching panels leaves them on screen.
 */
import { BlockInput } from '@/engine';
import { Agreement } from '@/modules/login/Agreement';
import { Field, SmsCodeField } from '@/modules/login/fields';
import { LoginByAccountView } from '@/modules/login/LoginByAccountView';
import { LoginOnekeyRegisterPanel } from '@/modules/login/LoginOnekeyRegisterPanel';
import { LoginPSWPanel } from '@/modules/login/LoginPSWPanel';
import { LoginSMSPanel } from '@/modules/login/LoginSMSPanel';
import { PhoneFields } from '@/modules/login/PhoneFields';
import { TitleScene } from '@/modules/login/TitleScene';
import {
  DialogFrame,
  GoldButton,
  GreenButton,
  Note,
  Radio,
  RadioGroup,
  RoundButton,
  TopTabs,
  Value,
  Well,
} from '@/theme';

/**
 * Names repeat between the panels: two fields are bound to editboxAccount and two buttons are
 * named btnLogin, so a lookup by name must start from the right panel node. The SMS account takes
 * digits, at most 11 characters, while the password panel's account sets neither limit. A handler
 * string can carry an argument after a colon, so btnDaSk calls onLoginType with DASK. The radio
 * with isChecked, APPSTORE, is the choice at the start. The Well comes before the panels so that
 * it is drawn behind them.
 */
export default (
  <node name="LoginByAccountUI" size="full">
    <LoginByAccountView />
    <BlockInput />
    <TitleScene shaded />
    <DialogFrame
      name="container"
      title="#24015#"
      titleName="lblTitle"
      size={[640, 420]}
      y={-96}
      onClose="onBack"
    >
      <TopTabs
        name="New ToggleContainer"
        names={['toggle1', 'toggle2', 'toggle3']}
        texts={['#24007#', '#24008#', '#16510#']}
        check="onMode"
        x={-130}
        y={148}
      />
      <Well name="ui_a_bg1" size={[592, 214]} y={10} />
      <node name="nodeSMSLogin" y={10}>
        <LoginSMSPanel />
        <PhoneFields />
        <Field
          caption="#16511#"
          field="editboxAccount"
          kind="digits"
          autofill="tel-national"
          maxLength={11}
          y={64}
        />
        <SmsCodeField y={8} />
        <GreenButton name="btnCancel" text="#16516#" x={-100} y={-60} click="onBack" />
        <GoldButton name="btnLogin" text="#16526#" x={100} y={-60} click="onLogin" />
      </node>
      <node name="nodePSWLogin" y={10} active={false}>
        <LoginPSWPanel />
        <Field caption="#40075#" field="editboxAccount" autofill="username" y={64} />
        <Field
          caption="#16513#"
          field="editboxPassword"
          kind="password"
          autofill="current-password"
          returned="onReturn"
          y={8}
        />
        <GreenButton name="btnRegister" text="#16525#" x={-100} y={-60} click="onRegister" />
        <GoldButton name="btnLogin" text="#16526#" x={100} y={-60} click="onLogin" />
      </node>
      <node name="nodeOnekeyRegister" y={10} active={false}>
        <LoginOnekeyRegisterPanel />
        <Note text="#40075#" size={20} align="right" x={-80} y={64} />
        <Value name="labelAccount" size={24} align="left" x={-56} y={64} />
        <Note text="#16513#" size={20} align="right" x={-80} y={16} />
        <Value name="labelPwd" size={24} align="left" x={-56} y={16} />
        <GoldButton
          name="btnOnekeyRegister"
          text="#23381#"
          size={[220, 58]}
          y={-60}
          click="onRegister"
        />
      </node>
      <node name="layout3" y={-132}>
        <Agreement />
      </node>
      <node name="layoutLoginType" y={-178}>
        <Note name="lblLoginTips" text="#24026#" align="right" x={-90} />
        <RadioGroup>
          <Radio name="btnPhone" text="苹果" isChecked check="onLoginType:APPSTORE" x={-60} />
          <Radio name="btnDaSk" text="发行" check="onLoginType:DASK" x={50} />
          <Radio name="btnVexa" text="平台" check="onLoginType:VEXA" x={160} />
        </RadioGroup>
        <RoundButton name="btnHelp" icon="help" radius={20} x={262} click="onHelp" />
      </node>
    </DialogFrame>
  </node>
);
