/*
 * Builds the full-screen view of generals from three columns: a scrolling list at the left,
 * details in the middle and the soldiers' tab at the right. The root component is given the
 * prefabs for an avatar and a button, and the list and the info node start without children. The
 * row node starts inactive and lies outside the scroll area, so it does not scroll with the
 * details.
 */
import { BlockInput, Layout, Sprite } from '@/engine';
import { MusterGround } from '@/modules/general/arm/MusterGround';
import { GeneralView } from '@/modules/general/older/GeneralView';
import { HeadBar, Note, Panel, Part, RoundButton, ScrollArea, Stripe, Text } from '@/theme';
import armTab from './older/arm_current';
import avatar from './older/general_avatar';
import button from './older/info_button';

/**
 * Content width of the middle column. The scroll area is 10 wider, and the row's title and value
 * sit 12 inside the edges, at -188 and 188.
 */
const WIDTH = 400;

export default (
  <node name="general_view" size="full">
    <GeneralView _preAvatar={avatar} _btnTemplate={button} />
    <BlockInput />
    <MusterGround />
    <node name="general_list" x={-556} y={-30}>
      <Panel size={[140, 636]} />
      <ScrollArea name="list" size={[112, 596]} />
    </node>
    <node name="general_info" x={-206} y={-30}>
      <Panel size={[450, 636]} x={0} />
      <ScrollArea name="scroll" size={[WIDTH + 10, 590]} spacing={10}>
        <node name="avatar_border" size={[WIDTH, 190]}>
          <Part part="ui/kit/cells/6" size={[180, 180]} />
          <node name="avatar" size={[164, 164]}>
            <Sprite sizing="custom" />
          </node>
          <RoundButton name="dun_wu" colour="red" radius={30} icon="太极" caption="顿悟" x={140} />
        </node>
        <node name="info" size={[WIDTH, 0]}>
          <Layout spacing={6} fits />
        </node>
      </ScrollArea>
      <node name="row" size={[WIDTH, 42]} active={false}>
        <Stripe size={[WIDTH, 42]} />
        <Note name="title" align="left" x={12 - WIDTH / 2} />
        <Text name="value" size={22} align="right" x={WIDTH / 2 - 12} />
      </node>
    </node>
    {armTab}
    <HeadBar title="武将总览" y={330} onClose="disposeSelf" />
  </node>
);
