import { CommonHead } from '@/core/common/CommonHead';
import { CommonMenuBtn } from '@/core/common/CommonMenuBtn';
import { CommonView } from '@/core/common/CommonView';
import { BlockInput } from '@/engine';
import { ScrollArea, TabButton, WindowFrame, WindowGround } from '@/theme';

/**
 * The panels of the tabs lie inside the frame: 1224 × 568 pixels round the middle of "container". One that paints a
 * place of its own covers the frame; tabs and head bar stay on top.
 */
export default (
  <node name="common_window_ui" size="full">
    <CommonView />
    <BlockInput />
    <WindowGround />
    <WindowFrame name="frame" />
    <node name="container" size={[1224, 568]} y={-50} />
    <ScrollArea name="btn_group" horizontal size={[1240, 50]} padding={6} margin={70} y={269}>
      <TabButton name="btn_0" click="onTab">
        <CommonMenuBtn />
      </TabButton>
    </ScrollArea>
    <CommonHead />
  </node>
);
