import { BRUSH_FONT, Label, Sprite } from '@/engine';
import { Wave } from '@/theme';
import type { Place } from '@/theme/place';

/** A flag that sways round its foot: the sprite "cloth", and on it the "letter" of who stands there. */
export const Banner = ({ name = 'flag', ...place }: Place) => (
  <node name={name} {...place}>
    <Wave of="angle" />
    <node name="cloth" anchor={[0.16, 0.04]}>
      <Sprite />
    </node>
    <node name="letter" x={24} y={84} color={0xfdeec4}>
      <Label fontFamily={BRUSH_FONT} fontSize={36} outlineWidth={4} />
    </node>
  </node>
);
