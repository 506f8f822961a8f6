import { CommonMenuBtn } from '@/core/common/CommonMenuBtn';
import { CommonView } from '@/core/common/CommonView';
import { BlockInput, Button } from '@/engine';
import { CommonHead } from '@/modules/common_ui/CommonHead';
import { Part, RedDot, ScrollArea, Text, WindowFrame, WindowGround } from '@/theme';

/** The panels of the tabs lie inside the frame: 1224 × 568 pixels round the middle of "container". */
export default (
  <node name="common_window_ui" size="full">
    <CommonView />
    <BlockInput />
    <WindowGround />
    <ScrollArea name="btn_group" horizontal size={[1240, 50]} padding={6} y={269}>
      <Part part="ui/kit/tabs/top" name="btn_0" size={[122, 50]}>
        <CommonMenuBtn />
        <Button click="onTab" />
        <Text name="label" size={24} outline={3} width={106} shrink y={2} />
        <RedDot x={54} y={17} active={false} />
      </Part>
    </ScrollArea>
    <WindowFrame name="frame" />
    <node name="container" size={[1224, 568]} y={-50} />
    <CommonHead />
  </node>
);
