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

/** The colour of a country over the upper part of the screen. */
export function CountryGlow() {
  return <Part part="ui/kit/tipGlow" name="glow" size={[2200, 1000]} opacity={140} />;
}
