/*
 * Draws the board under one line of cells, as one repeatable piece.
 */
import { Picture } from '@/engine';
import { CELL } from '@/modules/warehouse/treasuryPlaces';

/**
 * Must equal the width of the row's block of cells.
 */
const WIDTH = CELL.width * CELL.inRow;

/**
 * The board is 28 high, so the 14 sets its lower edge on the bottom of the line.
 */
export default (
  <node name="warehouse_resource_shelf" size={[WIDTH, CELL.height]}>
    <node name="board" size={[WIDTH, 28]} y={14 - CELL.height / 2}>
      <Picture sizing="custom" path="ui/scenes/treasury/board" />
    </node>
  </node>
);
