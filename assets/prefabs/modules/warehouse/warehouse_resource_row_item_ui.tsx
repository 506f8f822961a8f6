/*
 * Lays out one cell of the treasury, with frame, icon, count and name. The button sits on the
 * root, so a click on the name counts as well.
 */
import { Button, Picture } from '@/engine';
import { CELL } from '@/modules/warehouse/treasuryPlaces';
import { WarehouseResourceRowItemView } from '@/modules/warehouse/WarehouseResourceRowItemView';
import { CellSelection, Part, Text } from '@/theme';

/**
 * Side of the frame; the count's place is reckoned from it.
 */
const SIZE = 92;
/**
 * Lifts the frame to make room for the name: its lower edge is at 13 - 46 = -33, the name at -48.
 */
const Y = 13;

/**
 * The count is right-aligned and ends at x 40, 6 inside the frame, at y -20.
 */
export default (
  <node name="warehouse_resource_row_item_ui" size={[CELL.width, CELL.height]}>
    <WarehouseResourceRowItemView />
    <Part part="ui/kit/cellEmpty" name="quality" size={[SIZE, SIZE]} y={Y} />
    <node name="icon" size={[81, 81]} y={Y}>
      <Picture sizing="custom" />
    </node>
    <Text name="count" size={19} align="right" outline={4} x={SIZE / 2 - 6} y={Y - SIZE / 2 + 13} />
    <Text name="name" size={18} width={CELL.width - 8} shrink outline={4} y={-48} />
    <CellSelection name="select" size={SIZE} y={Y} active={false} />
    <Button click="actClick" />
  </node>
);
