import { BRUSH_FONT, Label, Picture, type PrefabContent, Sprite } from '@/engine';
import { NamePlate, Pulse } from '@/theme';

interface HouseProps {
  name: string;
  /** The names of what is not the same at every house: the ring round the player's own, and the dome of peace. */
  ring: string;
  dome: string;
  plate: string;
  children: PrefabContent;
}

/** City of a lord, drawn for the smallest scale of the map, two thirds. */
export const House = ({ name, ring, dome, plate, children }: HouseProps) => (
  <node name={name} size={[156, 140]} scale={1.5}>
    <node name={ring} size={[170, 84]} y={-8} active={false}>
      <Picture sizing="custom" path="ui/scenes/marks/ring/gold" />
      <Pulse />
    </node>
    <node name="icon" y={12} scale={0.7}>
      <Sprite />
    </node>
    <node name={dome} size={[172, 110]} y={18} active={false}>
      <Picture sizing="custom" path="ui/scenes/area/dome" />
    </node>
    <node name="flag" size={[38, 59]} x={-62} y={24}>
      <Picture sizing="custom" />
      <node name="flag_name" x={2} y={12} color={0xfff3cf}>
        <Label fontFamily={BRUSH_FONT} fontSize={23} outlineWidth={3} outlineColor={0x2d0806} />
      </node>
    </node>
    <NamePlate name={plate} level="" width={180} y={-50} />
    {children}
  </node>
);
