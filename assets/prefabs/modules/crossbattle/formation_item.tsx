/*
 * Lays out one formation place: a faint empty cell with a border, a draggable general icon and a
 * name over it.
 */
import { Sprite } from '@/engine';
import { FormationGeneralDrag } from '@/modules/crossbattle/fight/FormationGeneralDrag';
import { FormationItem } from '@/modules/crossbattle/fight/FormationItem';
import { Part, Text } from '@/theme';

/**
 * Shared by the root, the ground and the border so they coincide.
 */
const SIZE = [104, 104] as const;

/**
 * The shade is flipped upside down and covers the icon's lower half, behind the name. As a child
 * of the icon it moves and hides with it.
 */
export default (
  <node name="formation_item" size={SIZE}>
    <FormationItem />
    <Part part="ui/kit/cellEmpty" name="bg" size={SIZE} opacity={150} />
    <node name="border" size={SIZE}>
      <Sprite sizing="custom" />
    </node>
    <node name="icon" size={[92, 92]}>
      <Sprite sizing="custom" />
      <FormationGeneralDrag />
      <Part part="ui/kit/shade" size={[96, 48]} y={-24} scale={[1, -1]} />
    </node>
    <Text name="name" size={20} width={98} shrink outline={5} y={-37} />
  </node>
);
