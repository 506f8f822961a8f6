import { Mask } from '@/engine';
import { FeastFigure } from '@/modules/general/feast/FeastFigure';
import { FeastGuest } from '@/modules/general/feast/FeastGuest';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';

const TABLE = [320, 180] as const;
/** Heights above the table's front edge: where the table hides its guest, and his shoulders. */
const [TOP, SHOULDERS] = [30, 212];

/** A seat at court; its node lies at the table's front edge. Nobody sits there until the `FeastGuest` shows him. */
export const Seat = (place: Place) => (
  <node {...place}>
    <Pic path="ui/scenes/underlings/mat" size={TABLE} y={20} />
    <node name="guest" size={[320, 400]} anchor={[0.5, 0]} y={TOP}>
      <Mask />
      <FeastGuest />
      <FeastFigure height={312} y={SHOULDERS - TOP} />
    </node>
    <Pic path="ui/scenes/underlings/table" size={TABLE} y={20} />
  </node>
);
