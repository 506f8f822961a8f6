/*
 * Lays out one property line over two stripes: a title at the left, a value just right of the
 * middle and an addition that ends at the right.
 */
import { GeneralSwornPropertyItem } from '@/modules/general/GeneralSwornPropertyItem';
import { ON_PAPER, Part, Rich, Text } from '@/theme';

const SIZE = [366, 34] as const;
/**
 * 366 / 2 - 12 = 171, so titles start at -171 and additions end at 171.
 */
const EDGE = SIZE[0] / 2 - 12;

export default (
  <node name="general_sworn_property_item" size={SIZE}>
    <GeneralSwornPropertyItem />
    <Part part="ui/kit/stripe" name="bg1" size={SIZE} opacity={40} />
    <Part part="ui/kit/stripe" name="bg2" size={SIZE} opacity={90} />
    <Rich name="title" size={20} color={ON_PAPER.color} align="left" x={-EDGE} />
    <Text name="value" size={20} {...ON_PAPER} align="left" x={28} />
    <Text name="add" size={20} {...ON_PAPER} align="right" x={EDGE} />
  </node>
);
