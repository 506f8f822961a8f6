/*
 * Lays out one exchange offer: the goods on the left, an arrow with the rate above it, and the
 * goods on the right.
 */
import { Button, Sprite } from '@/engine';
import { MaterialItem } from '@/modules/businessman/MaterialItem';
import { ListRow, Note, Part, Text, Value } from '@/theme';

/**
 * Shared by the row and its select overlay, so the overlay covers the row exactly.
 */
const SIZE = [572, 84] as const;

/**
 * Both sides have the same child names, so a lookup must go through left or right.
 */
const Goods = ({ name, x }: { name: string; x: number }) => (
  <node name={name} x={x}>
    <node name="icon" size={[68, 68]} x={-72}>
      <Sprite sizing="custom" />
    </node>
    <Text name="name" align="left" width={128} shrink x={-30} y={14} />
    <Note text="#superbusiness.held#" size={18} align="left" x={-30} y={-16} />
    <Text name="num" size={18} align="left" width={80} shrink x={14} y={-16} />
  </node>
);

export default (
  <node name="material_item" size={SIZE}>
    <MaterialItem />
    <Button pressScale={1} />
    <ListRow size={SIZE} />
    <ListRow name="select" kind="selected" size={SIZE} active={false} />
    <Goods name="left" x={-162} />
    <Part part="ui/kit/arrow" size={[44, 30]} y={-14} />
    <Value name="scale" size={22} y={18} />
    <Goods name="right" x={158} />
  </node>
);
