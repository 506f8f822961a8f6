import { BRUSH_FONT, Label } from '@/engine';
import { Part } from '@/theme';
import type { Place } from '@/theme/place';

/** Seal on the name of an enemy that only teams can fight. */
export const TeamSeal = (place: Place) => (
  <Part part="ui/kit/seal" name="team" size={[28, 28]} color={0x7ad0c0} {...place}>
    <node color={0xfbe3b8}>
      <Label fontFamily={BRUSH_FONT} fontSize={21} text="队" />
    </node>
  </Part>
);
