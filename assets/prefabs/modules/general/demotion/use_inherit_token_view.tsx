/*
 * Lays out the dialog in which two generals are picked, left and right, above a list of returned
 * items. Both banners call the same handler, `onChoose`, with 0 for the left and 1 for the right.
 * The returned-item prefab goes to UseInheritTokenView, while `scroll` is empty here.
 */
import { Button, Mask, Picture, Sprite } from '@/engine';
import { UseInheritTokenView } from '@/modules/general/demotion/UseInheritTokenView';
import {
  DialogFrame,
  Dim,
  GoldButton,
  Heading,
  INK,
  Note,
  Part,
  RoundButton,
  ScrollArea,
  Text,
  Well,
} from '@/theme';
import returned from './inherit_return_item';

/**
 * Outer size of the framed scene. The mask is 14 smaller both ways, 938 by 286, so the frame
 * overlaps its edge by 7 on each side. The 1240 wide picture at x 150 begins at -470, just past
 * the mask's edge at -469; moving it further right would uncover a strip.
 */
const [WIDTH, SHOWN] = [952, 300];

interface SideProps {
  /**
   * Becomes the node name. Both banners have children with the same names, so this parent is what
   * tells `left/head` from `right/head`.
   */
  name: 'left' | 'right';
  x: number;
  /**
   * Handler name, with its argument after the colon.
   */
  click: string;
}

/** A banner for the general of one side; a tap chooses him. */
const Side = ({ name, x, click }: SideProps) => (
  <node name={name} size={[190, 254]} x={x} y={120}>
    <node size={[190, 254]}>
      <Picture sizing="custom" path="ui/scenes/stage/banner" />
    </node>
    <Note text="#19204#" size={20} color={INK.heading} y={40} />
    <node name="border" size={[116, 116]} y={38}>
      <Sprite sizing="custom" />
    </node>
    <node name="head" size={[104, 104]} y={38}>
      <Sprite sizing="custom" />
    </node>
    <Text name="name" size={24} outline={4} y={-40} />
    <Text name="level" size={20} color={INK.gold} outline={3} y={-68} />
    <Button click={click} />
  </node>
);

export default (
  <node name="use_inherit_token_view" size="full">
    <UseInheritTokenView _returnItem={returned} />
    <Dim />
    <DialogFrame name="container" size={[1000, 640]} title="#19200#" onClose="disposeSelf">
      <node size={[WIDTH - 14, SHOWN - 14]} y={124}>
        <Mask />
        <node size={[1240, 580]} x={150} y={-112}>
          <Picture sizing="custom" path="ui/scenes/stage/terrace" />
        </node>
      </node>
      <Part part="ui/kit/pictureFrame" size={[WIDTH, SHOWN]} y={124} />
      <Side name="left" x={-200} click="onChoose:0" />
      <Side name="right" x={200} click="onChoose:1" />
      <node size={[110, 80]} y={130}>
        <Picture sizing="custom" path="ui/scenes/insight/next" />
      </node>
      <Heading text="#19203#" width={WIDTH - 20} y={-50} />
      <Note name="returnTips" size={19} align="right" x={424} y={-50} />
      <RoundButton name="notice" radius={17} icon="说明" x={452} y={-50} click="onNotice" />
      <Well size={[WIDTH, 150]} y={-148} />
      <ScrollArea name="scroll" size={[WIDTH - 24, 134]} layout="rows" spacing={8} y={-148} />
      <GoldButton name="confirm" text="#19201#" size={[200, 58]} y={-266} click="onInheritClick" />
    </DialogFrame>
  </node>
);
