import { BRUSH_FONT, Label, Sprite } from '@/engine';
import type { Place } from '@/theme/place';
import { LordFlag } from './LordFlag';

/** The flag of a lord, for either team; its node stands at the foot of the pole. */
export function LordFlagNodes({ name = 'flag', ...place }: Place) {
  return (
    <node name={name} {...place}>
      <LordFlag />
      <node name="cloth" size={[76, 128]} x={14} y={50}>
        <Sprite sizing="custom" />
      </node>
      <node name="letter" x={17} y={61} color={0xfdeec4}>
        <Label fontFamily={BRUSH_FONT} fontSize={26} outlineWidth={4} outlineColor={0x2d0806} />
      </node>
    </node>
  );
}
