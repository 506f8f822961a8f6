/*
 * Lays out one row for an event: a name in brush lettering at the upper left, a tick at the upper
 * right and a description below. The divider sits one unit from the middle of the description, so
 * moving one of them means moving the other.
 */
import { BRUSH_FONT, Label } from '@/engine';
import { ChildCityAffairsTaskItem } from '@/modules/child/city/ChildCityAffairsTaskItem';
import { Divider, INK, ListRow, Part, Rich } from '@/theme';

/**
 * Shared by the root and its background so that the row fills the item. The width of 344 leaves 8
 * units spare in the 352 wide list of the affairs dialog.
 */
const SIZE = [344, 138] as const;

/** Event of the city in this quarter. */
export default (
  <node name="ChildCityAffairsTaskItem" size={SIZE}>
    <ChildCityAffairsTaskItem />
    <ListRow name="row" size={SIZE} />
    <node name="name" anchor={[0, 0.5]} x={-152} y={40}>
      <Label fontFamily={BRUSH_FONT} fontSize={30} outlineWidth={5} outlineColor={0x1a0b07} />
    </node>
    <Part part="ui/kit/tick" name="tick" color={0x7ef0a0} scale={1.2} x={144} y={38} />
    <Rich name="desc" color={INK.gold} align="left" width={310} lineHeight={40} x={-150} y={-22} />
    <Divider width={304} y={-21} />
  </node>
);
