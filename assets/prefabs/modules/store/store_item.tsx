/*
 * One cell of the store grid, with a shelf board along its lower edge. Its overlays for count,
 * level, lock, news and waiting time are placed from the edges of the square.
 */
import { Button, Picture, Sprite } from '@/engine';
import { StoreItemLogic } from '@/modules/store/StoreItemLogic';
import { CELL } from '@/modules/store/storePlaces';
import { CellSelection, Part, RedDot, Text } from '@/theme';

/**
 * Side of the square, which is smaller than the grid cell from storePlaces.
 */
const SIZE = 76;
/**
 * Half the side, 38, so num lies at x = 38 - 6 = 32 and level at -32.
 */
const EDGE = SIZE / 2;

/**
 * waiting and buy lie almost at the same height, and selected starts inactive.
 */
export default (
  <node name="store_item" size={[CELL.width, CELL.height]}>
    <StoreItemLogic />
    <node name="board" size={[CELL.width, 16]} y={8 - CELL.height / 2}>
      <Picture sizing="custom" path="ui/scenes/store/board" />
    </node>
    <Part part="ui/kit/cellEmpty" name="quality" size={[SIZE, SIZE]} y={5} />
    <node name="icon" size={[68, 68]} y={5}>
      <Sprite sizing="custom" />
    </node>
    <Text name="num" size={17} align="right" outline={4} x={EDGE - 6} y={18 - EDGE} />
    <Text name="level" size={16} align="left" outline={4} x={6 - EDGE} y={EDGE - 9} />
    <Part part="ui/kit/padlock" name="bound" size={[16, 19]} x={EDGE - 12} y={EDGE - 9} />
    <RedDot name="new" x={EDGE - 4} y={EDGE} />
    <node name="waiting" y={18 - EDGE}>
      <Part part="ui/kit/shade" size={[SIZE - 6, 26]} scale={[1, -1]} />
      <Text name="time" size={15} outline={4} y={-2} />
    </node>
    <Text name="buy" text="#store.lock#" size={18} outline={4} y={19 - EDGE} />
    <CellSelection name="selected" size={SIZE} y={5} active={false} />
    <Button click="onTap" />
  </node>
);
