/*
 * Builds one book of the list, with its picture, stars, level and three marks: set, missing and
 * chosen.
 */
import { Picture, Toggle } from '@/engine';
import { MalitaryBook_Item } from '@/modules/military_book/MilitaryBook_Item';
import { INK, Part, Plate, Seal, Stars, Text } from '@/theme';

/**
 * The chosen frame is 14 larger than the item both ways, so it reaches 7 beyond each edge, within
 * the list's gap of 20. A pressScale of 1 keeps the item's size under a press.
 */
export default (
  <node name="MilitaryBook_Item" size={[150, 158]}>
    <MalitaryBook_Item />
    <Toggle pressScale={1} />
    <Picture sizing="custom" path="ui/scenes/books/place" />
    <node name="book" size={[116, 116]} y={14}>
      <Picture sizing="custom" />
    </node>
    <Stars name="stars" value={0} size={22} y={-62} />
    <Text name="level" size={22} outline={4} align="left" x={-66} y={62} />
    <Seal name="isSet" text="装" size={[30, 30]} x={56} y={58} />
    <Plate name="isHaveSp" size={[92, 32]} y={14}>
      <Text text="#military.missing#" size={19} color={INK.sand} />
    </Plate>
    <Part part="ui/kit/cellSelected" name="isChoose" size={[164, 172]} />
  </node>
);
