import { BRUSH_FONT, Label, Sprite } from '@/engine';
import { Wave } from '@/theme';
import type { Place } from '@/theme/place';
import { Trophy } from './Trophy';

/** A taken flag; its node stands at the foot of the pole, its cloth flies to the left. */
export const TrophyNodes = (place: Place) => (
  <node {...place}>
    <Trophy />
    <Wave of="angle" by={2} every={2.2} />
    <node name="cloth" size={[150, 270]} scale={[-1, 1]} x={-61} y={127}>
      <Sprite sizing="custom" />
    </node>
    <node name="letter" x={-38} y={146} color={0xfdeec4}>
      <Label fontFamily={BRUSH_FONT} fontSize={44} outlineWidth={5} outlineColor={0x1a0b07} />
    </node>
  </node>
);
