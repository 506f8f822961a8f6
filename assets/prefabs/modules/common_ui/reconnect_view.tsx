/*
 * Shows one line of text on a small panel over a dimmed screen, with no button.
 */
import { ReconnectUI } from '@/modules/common_ui/ReconnectUI';
import { Dim, Panel, Text } from '@/theme';

export default (
  <node name="reconnect_view" size="full">
    <ReconnectUI />
    <Dim />
    <Panel name="bg" size={[420, 110]}>
      <Text name="text" size={24} align="left" x={-150} />
    </Panel>
  </node>
);
