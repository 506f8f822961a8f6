/*
 * Asks for consent to the privacy and agreement texts before the game goes on, with links that
 * open each of them.
 */
import { BlockInput, Layout } from '@/engine';
import { TextLink } from '@/modules/login/Agreement';
import { LoginAgreementView } from '@/modules/login/LoginAgreementView';
import { TitleScene } from '@/modules/login/TitleScene';
import { DialogFrame, GoldButton, GreenButton, Note, Text } from '@/theme';

/**
 * Shown as one paragraph that wraps at the width of 540.
 */
const TEXT =
  '欢迎来到三国！我们只收集登录、存档和安全所必需的信息，不会提供给无关的第三方。开始之前，请阅读以下文件。';

/**
 * There is no close button, so the player must either refuse or agree. The links and the Note
 * between them form one row that the Layout fits and centres.
 */
export default (
  <node name="login_agreement_view" size="full">
    <LoginAgreementView />
    <BlockInput />
    <TitleScene shaded />
    <DialogFrame name="container" title="隐私保护" close={null} size={[640, 380]} y={-96}>
      <Text text={TEXT} width={540} lineHeight={34} y={74} />
      <node name="links" size={[0, 40]} y={-28}>
        <Layout type="horizontal" fits spacing={2} />
        <TextLink name="button_privacy" text="#23338#" click="onPrivacy" />
        <Note text="#23341#" />
        <TextLink name="button_agreement" text="#23339#" click="onAgreement" />
      </node>
      <GreenButton name="btnRefuse" text="不同意" x={-110} y={-112} click="onRefuse" />
      <GoldButton name="btnAgree" text="同 意" x={110} y={-112} click="onAgree" />
    </DialogFrame>
  </node>
);
