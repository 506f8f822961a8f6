/*
 * Lays out one square general cell with a frame, an icon, a name and a corner seal.
 */
import { Sprite } from '@/engine';
import { CrossBattleGeneralItem } from '@/modules/crossbattle/fight/CrossBattleGeneralItem';
import { ListGeneralDrag } from '@/modules/crossbattle/fight/ListGeneralDrag';
import { Part, Seal, Text } from '@/theme';

/**
 * Side of the cell; the 84 icon leaves 6 on each side.
 */
const SIZE = 96;
/**
 * The 24 seal reaches 33 + 12 = 45, so it stays 3 inside the edge at 48.
 */
const CORNER = 33;

export default (
  <node name="crossbattle_general_item" size={[SIZE, SIZE]}>
    <CrossBattleGeneralItem />
    <Part part="ui/kit/cellEmpty" name="quality" size={[SIZE, SIZE]} />
    <node name="icon" size={[84, 84]}>
      <Sprite sizing="custom" />
      <ListGeneralDrag />
    </node>
    <Text name="name" size={19} width={90} shrink outline={4} y={-33} />
    <Seal name="placed" text="阵" size={[24, 24]} x={-CORNER} y={CORNER} />
  </node>
);
