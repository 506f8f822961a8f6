/*
 * Shows a large picture on a dimmed screen with a close button and a box for not showing it again
 * today. The component finds its parts by the paths given here, so moving or renaming those nodes
 * means changing the paths too.
 */
import { Sprite } from '@/engine';
import { PatfaceView } from '@/modules/activity/PatfaceView';
import { Appear, CheckBox, CloseButton, Dim, Part, Text } from '@/theme';

/**
 * The waiting text comes before the picture and so lies beneath it. The frame is 16 larger than
 * the picture each way, 8 on every side.
 */
export default (
  <node name="patface_view" size="full">
    <PatfaceView _btnClose="board/btnClose" _toggleNotShow="toggle" _sprPic="board/picture" />
    <Dim />
    <node name="board" size={[960, 540]} y={24}>
      <Appear />
      <Part part="ui/kit/well" size="full" />
      <Text text="#patface.coming#" size={24} />
      <node name="picture" size={[960, 540]}>
        <Sprite sizing="custom" />
      </node>
      <Part part="ui/kit/pictureFrame" size={[976, 556]} />
      <CloseButton name="btnClose" x={472} y={262} />
    </node>
    <CheckBox
      name="toggle"
      text="#patface.not.today#"
      outline={4}
      x={-70}
      y={-290}
      textWidth={190}
      check="checkNotShow"
    />
  </node>
);
