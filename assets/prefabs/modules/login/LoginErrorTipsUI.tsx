/*
 * Shows a fixed list of likely reasons for a failed login and the ways to get help.
 */
import { LoginErrorTipsView } from '@/modules/login/LoginErrorTipsView';
import { DialogFrame, Dim, GoldButton, Text } from '@/theme';

/**
 * Each entry becomes one line when joined with '\n'; the numbering is part of the text.
 */
const LINES = [
  '登录错误，可能存在以下问题：',
  '1. 账号不存在或密码错误',
  '2. 账号非iOS版本专属账号',
  '如需帮助，请联系客服：',
  '1. 电话：400-000-0000',
  '2. QQ: 10000000',
];

/**
 * The frame has no close button, so btnOK closes the window through disposeSelf.
 */
export default (
  <node name="LoginErrorTipsUI" size="full">
    <LoginErrorTipsView />
    <Dim />
    <DialogFrame name="container" title="登录错误" close={null} size={[620, 420]}>
      <Text name="loginTips" text={LINES.join('\n')} align="left" lineHeight={34} x={-210} y={40} />
      <GoldButton name="btnOK" text="确定" size={[180, 58]} y={-142} click="disposeSelf" />
    </DialogFrame>
  </node>
);
