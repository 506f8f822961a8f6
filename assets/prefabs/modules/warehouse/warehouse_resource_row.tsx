/*
 * Builds one section of the treasury: a plaque at the left and a block of cells at the right, with
 * shelf boards behind them. WarehouseResourceRowView receives both prefabs, the cell and the
 * board.
 */
import { Align, BRUSH_FONT, Label, Layout, Picture } from '@/engine';
import { CELL, PLAQUE } from '@/modules/warehouse/treasuryPlaces';
import { WarehouseResourceRowView } from '@/modules/warehouse/WarehouseResourceRowView';
import cell from './warehouse_resource_row_item_ui';
import shelf from './warehouse_resource_shelf';

/**
 * Width of one full line of cells, without the strip for the plaque.
 */
const WIDTH = CELL.width * CELL.inRow;

/**
 * Boards and body start with no height and are anchored at the top, so further lines extend
 * downwards. Both are pinned right, and their order puts boards behind, the ornament next and
 * cells in front. The plaque ends at 4 + PLAQUE - 12, which leaves 8 before the first cell.
 */
export default (
  <node name="warehouse_resource_row" size={[PLAQUE + WIDTH, CELL.height]}>
    <WarehouseResourceRowView _preResourceRow={cell} _board={shelf} />
    <node name="boards" size={[WIDTH, 0]} anchor={[0.5, 1]}>
      <Layout type="vertical" />
      <Align top={0} right={0} />
    </node>
    <node name="ornament" size={[CELL.width - 10, 92]} color={0xb0a090}>
      <Picture sizing="custom" />
      <Align bottom={26} right={10} />
    </node>
    <node name="body" size={[WIDTH, 0]} anchor={[0.5, 1]}>
      <Layout type="rows" fits />
      <Align top={0} right={0} />
    </node>
    <node name="plaque" size={[PLAQUE - 12, 96]}>
      <Picture sizing="custom" path="ui/scenes/treasury/plaque" />
      <Align top={4} left={4} />
      <node name="name" y={-3}>
        <Label
          fontFamily={BRUSH_FONT}
          fontSize={28}
          lineHeight={32}
          gradient={[0xfff7d2, 0xf6d78d, 0xd09a48]}
          outlineWidth={4}
          outlineColor={0x2d0806}
        />
      </node>
    </node>
  </node>
);
