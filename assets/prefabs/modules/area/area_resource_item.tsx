import { Animator, BRUSH_FONT, Button, Label, Picture, Sprite, tween } from '@/engine';
import { AreaResourceItem } from '@/modules/area/AreaResourceItem';
import { Part, Plate, Pulse, Seal, Text } from '@/theme';
import { FitAround } from '@/theme/FitAround';

export default (
  <node name="area_resource_item" size={[140, 110]}>
    <AreaResourceItem />
    <node name="item">
      <Sprite />
      <Button click="onClick" />
    </node>
    <node name="flag" size={[36, 56]} x={-46} y={36} active={false}>
      <Picture sizing="custom" path="ui/scenes/area/flag/qun" />
      <node name="flag_name" x={2} y={11} color={0xfff3cf}>
        <Label fontFamily={BRUSH_FONT} fontSize={25} outlineWidth={3} outlineColor={0x2d0806} />
      </node>
    </node>
    <node name="name_bg" scale={1.28} y={-50} active={false}>
      <Plate name="plate" size={[80, 28]}>
        <FitAround around="player_name" room={24} />
      </Plate>
      <Text name="player_name" size={19} width={170} shrink />
    </node>
    <node name="arrow" y={58} active={false}>
      <Part part="ui/kit/triangle" scale={1.6} />
      <Pulse />
    </node>
    <node name="plunder" x={54} y={34} active={false}>
      <Seal text="倍" size={[34, 34]} />
      <Pulse />
    </node>
    <node name="plunder_cd" size={[150, 96]} y={6} active={false}>
      <Picture sizing="custom" path="ui/scenes/area/dome" />
      <Pulse />
    </node>
    <node name="plundering" size={[92, 92]} y={20} active={false}>
      <Picture sizing="custom" path="ui/sign/征战" />
      <Animator
        defaultClip="plunder"
        motions={{
          plunder: (node) => {
            node.scale = 0.4;
            node.opacity = 255;
            return tween(node).to(0.35, { scale: 1.25 }).to(0.55, { scale: 1, opacity: 0 });
          },
        }}
      />
    </node>
  </node>
);
