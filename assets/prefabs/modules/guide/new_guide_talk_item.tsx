/*
 * Shows a guide's speech on a board with a portrait. The full-screen background blocks input to
 * what lies below and turns a tap into `onTap`.
 */
import { BlockInput, Button, Picture } from '@/engine';
import { NewGuideTalkItem } from '@/modules/guide/NewGuideTalkItem';
import { Part, Rich } from '@/theme';

/**
 * The text runs from -230 to 430, which keeps it clear of the arrow at 455.
 */
export default (
  <node name="new_guide_talk_item" size="full" active={false}>
    <NewGuideTalkItem />
    <node name="bg" size="full">
      <BlockInput />
      <Button click="onTap" />
    </node>
    <Part part="ui/kit/panelPlain" name="talkBg" size={[1000, 170]} y={-255}>
      <node name="headIcon" x={-400} size={[300, 405]}>
        <Picture sizing="custom" />
        <Part part="ui/kit/pictureFrame" size={[312, 417]} />
      </node>
      <Rich name="richtext" size={24} align="left" x={-230} width={660} lineHeight={36} />
      <Part part="ui/kit/arrow" name="more" angle={-90} scale={0.7} x={455} y={-50} />
    </Part>
  </node>
);
