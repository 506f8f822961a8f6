import { BRUSH_FONT, Label, Picture, Sprite } from '@/engine';
import { NewWorldBuildingItem } from '@/modules/new_world/city/NewWorldBuildingItem';
import { NamePlate, Part, Pulse, Wave } from '@/theme';

/** Drawn for a map at its smallest, where everything on it is two thirds as large. */
export default (
  <node name="new_world_building_item" size={[156, 140]} scale={1.5}>
    <NewWorldBuildingItem />
    <node name="eff" size={[170, 84]} y={-8} active={false}>
      <Picture sizing="custom" path="ui/scenes/marks/ring/gold" />
      <Pulse />
    </node>
    <node name="icon" y={12} scale={0.7}>
      <Sprite />
    </node>
    <node name="defendIcon" size={[172, 110]} y={18} active={false}>
      <Picture sizing="custom" path="ui/scenes/area/dome" />
    </node>
    <node name="flag" size={[38, 59]} x={-62} y={24}>
      <Picture sizing="custom" />
      <node name="flag_name" x={2} y={12} color={0xfff3cf}>
        <Label fontFamily={BRUSH_FONT} fontSize={23} outlineWidth={3} outlineColor={0x2d0806} />
      </node>
    </node>
    <Part part="ui/kit/triangle" name="arrow" scale={1.5} y={84} active={false}>
      <Wave of="y" by={5} every={1.2} />
    </Part>
    <NamePlate name="server_name_bg" level="" width={180} y={-50} />
  </node>
);
