/*
 * Shows a web page in a dialog, with one button to close it.
 */
import { WebFrame } from '@/engine';
import { ShowAgreemengView } from '@/modules/login/ShowAgreemengView';
import { DialogFrame, Dim, GoldButton } from '@/theme';

/**
 * The web area ends at y -224 and the button begins at -239, so the page doesn't cover it.
 */
export default (
  <node name="agreement_show_view" size="full">
    <ShowAgreemengView />
    <Dim />
    <DialogFrame name="container" title="#23339#" close={null} size={[1000, 640]}>
      <node name="webView" size={[952, 500]} y={26}>
        <WebFrame />
      </node>
      <GoldButton name="btnOK" text="#8#" size={[180, 58]} y={-268} click="disposeSelf" />
    </DialogFrame>
  </node>
);
