/*
 * One place in the resource valley: a clickable picture with optional marks around it for
 * ownership, workers and plundering. Apart from the picture, the direct child nodes start
 * inactive, so AreaResourceItem must switch on those that apply. The root's scale undoes the
 * stretch of the points node in area_resource_view: with an across of 2, a place at x 100 moves to
 * 200 while its picture keeps its width.
 */
import { Animator, BRUSH_FONT, Button, Label, Picture, Sprite, tween } from '@/engine';
import { AreaResourceItem } from '@/modules/area/AreaResourceItem';
import { VALLEY } from '@/modules/area/valley';
import { Part, Plate, Pulse, Seal, Text, Wave } from '@/theme';
import { FitAround } from '@/theme/FitAround';
import { Pic } from '@/theme/Pic';

/**
 * Ends in a slash because file names are appended directly.
 */
const SCENE = 'ui/scenes/area_resource/';
const GROUND = [190, 130] as const;

/** The table's places are stretched over the valley, and the points are not. */
export default (
  <node name="area_resource_item" scale={[1 / VALLEY.across, 1 / VALLEY.up]}>
    <AreaResourceItem />
    <Pic name="ring" path={`${SCENE}ring`} size={[224, 130]} y={6} active={false} />
    <node name="item" y={8}>
      <Sprite />
      <Button click="onClick" />
    </node>
    <Pic name="workers" path="" size={GROUND} y={8} active={false}>
      <Wave of="x" by={1.4} every={1.6} />
    </Pic>
    <node name="plunder_cd" size={[140, 90]} y={16} active={false}>
      <Picture sizing="custom" path="ui/scenes/area/dome" />
      <Pulse />
    </node>
    <node name="name_bg" x={12} y={-40} active={false}>
      <Plate name="plate" size={[80, 30]}>
        <FitAround around="player_name" room={42} />
      </Plate>
      <Text name="player_name" size={19} width={150} shrink outline={3} x={7} />
    </node>
    <node name="flag" size={[38, 59]} x={-36} y={-28} active={false}>
      <Picture sizing="custom" path="ui/scenes/area/flag/wu" />
      <node name="flag_name" x={2} y={12} color={0xfff3cf}>
        <Label fontFamily={BRUSH_FONT} fontSize={24} outlineWidth={3} outlineColor={0x2d0806} />
      </node>
    </node>
    <node name="arrow" y={72} active={false}>
      <Part part="ui/kit/triangle" scale={1.6} />
      <Pulse />
    </node>
    <node name="plunder" x={48} y={44} active={false}>
      <Seal text="倍" size={[32, 32]} />
      <Pulse />
    </node>
    <node name="plundering" size={[92, 92]} y={20} active={false}>
      <Picture sizing="custom" path="ui/sign/征战" />
      <Animator
        defaultClip="plunder"
        motions={{
          // Plays as the default clip and lasts 0.35 + 0.55 = 0.9 seconds.
          plunder: (node) => {
            // A finished run leaves the node at scale 1 and opacity 0, so both values are reset
            // first; otherwise a replay would stay invisible.
            node.scale = 0.4;
            node.opacity = 255;
            // Grows past full size to 1.25, then settles to 1 while fading out.
            return tween(node).to(0.35, { scale: 1.25 }).to(0.55, { scale: 1, opacity: 0 });
          },
        }}
      />
    </node>
  </node>
);
