/*
 * Lays out one wide row of the report, with a picture at the left and a title above its text in
 * the middle. The stamp "finishIcon" and the note "missed" share the place at x 250, so they
 * overlap unless one of them is hidden.
 */
import { BRUSH_FONT, Label } from '@/engine';
import { ChildCityQuarterResultItem } from '@/modules/child/city/ChildCityQuarterResultItem';
import { INK, ListRow, Note, Rich, Stamp } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Used for the item and its background alike. A width of 700 leaves 12 units spare in the 712 wide
 * list of the report.
 */
const SIZE = [700, 132] as const;

/** Incident of the quarter, with its result and its gains. */
export default (
  <node name="ChildCityQuarterResultItem" size={SIZE}>
    <ChildCityQuarterResultItem />
    <ListRow name="row" size={SIZE} />
    <Pic name="icon" path="" size={[118, 105]} x={-278} />
    <node name="title" anchor={[0, 0.5]} color={INK.gold} x={-200} y={34}>
      <Label fontFamily={BRUSH_FONT} fontSize={34} outlineWidth={5} outlineColor={0x1a0b07} />
    </node>
    <Rich name="content" color={INK.sand} align="left" lineHeight={34} x={-198} y={-24} />
    <Stamp name="finishIcon" text="达成" size={[76, 44]} scale={1.5} x={250} />
    <Note name="missed" text="#wifeandson.city.achiment1#" size={22} color={INK.dim} x={250} />
  </node>
);
