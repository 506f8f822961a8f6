/*
 * Lays out one dropped item as a cell of 66.
 */
import { Sprite } from '@/engine';
import { KnightTowerDropItem } from '@/modules/knight_tower/KnightTowerDropItem';
import { Part, Text } from '@/theme';

/**
 * The shade is turned upside down by its negative scale. It comes after the icon and before the
 * text, so the number stays readable on any picture.
 */
export default (
  <node name="drop_item" size={[66, 66]}>
    <KnightTowerDropItem />
    <Part part="ui/kit/cells/4" name="ground" size={[66, 66]} />
    <node name="item_icon" size={[56, 56]}>
      <Sprite sizing="custom" />
    </node>
    <Part part="ui/kit/shade" name="num_bg" size={[60, 26]} scale={[1, -1]} y={-19} />
    <Text
      name="item_name_txt"
      size={20}
      align="right"
      outline={4}
      width={60}
      shrink
      x={29}
      y={-21}
    />
  </node>
);
