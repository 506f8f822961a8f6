import { BRUSH_FONT, Label, Picture, Sprite } from '@/engine';
import { AreaBuildItem } from '@/modules/area/AreaBuildItem';
import { NamePlate, Pulse } from '@/theme';

/** Drawn for a map at its smallest, where everything on it is two thirds as large. */
export default (
  <node name="AreaBuildingItem" size={[156, 140]} scale={1.5}>
    <AreaBuildItem />
    <node name="own" size={[170, 84]} y={-8} active={false}>
      <Picture sizing="custom" path="ui/scenes/marks/ring/gold" />
      <Pulse />
    </node>
    <node name="icon" y={12} scale={0.7}>
      <Sprite />
    </node>
    <node name="dome" size={[172, 110]} y={18} active={false}>
      <Picture sizing="custom" path="ui/scenes/area/dome" />
    </node>
    <node name="flag" size={[38, 59]} x={-62} y={24}>
      <Sprite sizing="custom" />
      <node name="flag_name" x={2} y={12} color={0xfff3cf}>
        <Label fontFamily={BRUSH_FONT} fontSize={23} outlineWidth={3} outlineColor={0x2d0806} />
      </node>
    </node>
    <NamePlate name="plate" level="" width={180} y={-50} />
  </node>
);
