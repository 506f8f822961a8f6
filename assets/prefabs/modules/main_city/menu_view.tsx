/*
 * Lays out the fixed overlay of the main city: shaded edges, the top-left bar, round buttons and
 * an empty place for gifts, with MenuView on the root node. The two lower corner bars are separate
 * prefabs handed to MenuView by reference, so they are not nodes of this tree. Align ties the
 * pieces here to screen edges.
 */
import { Align, Layout } from '@/engine';
import { LeftTopBarNode } from '@/modules/main_city/LeftTopBarNode';
import { MenuView } from '@/modules/main_city/MenuView';
import { Part, RedDot, RoundButton } from '@/theme';
import leftBottomBar from './left_bottom_bar';
import rightBottomBar from './right_bottom_bar';

/**
 * The lower shade is the upper one with a y scale of -1, so one picture serves both edges. The
 * midBottomBar row has width 0 and a left anchor: its layout fits the width to the buttons, so it
 * grows rightward from 19.
 */
export default (
  <node name="menu_view" size="full">
    <MenuView _rightBottomPrefab={rightBottomBar} _leftBottomPrefab={leftBottomBar} />
    <Part part="ui/kit/shade" name="bg_top" size={[1280, 110]}>
      <Align left={0} right={0} top={0} />
    </Part>
    <Part part="ui/kit/shade" name="bg_under" size={[1280, 110]} scale={[1, -1]}>
      <Align left={0} right={0} bottom={0} />
    </Part>
    <Part part="ui/kit/chip" name="bg_year" size={[106, 30]}>
      <Align left={298} top={58} />
    </Part>
    <LeftTopBarNode hasTasks />
    <node name="midBottomBar" size={[0, 58]} anchor={[0, 0.5]}>
      <Align left={19} top={195} />
      <Layout type="horizontal" fits spacing={26} />
      <RoundButton name="add_point_btn" colour="green" radius={29} icon="提升" caption="加点">
        <RedDot x={20} y={20} />
      </RoundButton>
      <RoundButton
        name="btnRedBag"
        colour="red"
        radius={29}
        icon="ui/scenes/city-buttons/packet"
        caption="红包"
        active={false}
      />
    </node>
    <RoundButton
      name="targetTaskBtn"
      colour="blue"
      radius={29}
      icon="目标"
      caption="目标"
      active={false}
    >
      <Align left={19} top={290} />
      <RedDot x={20} y={20} active={false} />
    </RoundButton>
    <node name="pushGiftPosNode">
      <Align left={48} top={410} />
    </node>
    <RoundButton name="eyeBtn" radius={20}>
      <Align left={28} bottom={212} />
      <Part part="ui/kit/eyeOpen" name="icon" size={[26, 22]} />
    </RoundButton>
  </node>
);
