import { Picture } from '@/engine';
import { Part } from '@/theme';
import type { Place } from '@/theme/place';

/** A country's lord, as large as the screen is high. */
export function LordPortrait(place: Place) {
  return (
    <node name="zhugong" size={[452, 610]} {...place}>
      <Picture sizing="custom" />
      <Part part="ui/kit/pictureFrame" size={[468, 626]} />
    </node>
  );
}
