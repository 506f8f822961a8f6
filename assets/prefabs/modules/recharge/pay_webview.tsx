/*
 * Shows a web frame inside a panel over a dimmed page; 1072 by 612 within 1120 by 660 leaves a
 * border of 24 all round.
 */
import { WebFrame } from '@/engine';
import { PayWebView } from '@/modules/recharge/PayWebView';
import { CloseButton, Dim, Panel } from '@/theme';

export default (
  <node name="pay_webview" size="full">
    <PayWebView />
    <Dim />
    <Panel name="panel" size={[1120, 660]}>
      <node name="webview" size={[1072, 612]}>
        <WebFrame />
      </node>
      <CloseButton name="btn_exit" click="onClickClose" x={550} y={320} />
    </Panel>
  </node>
);
