/*
 * Builds one row of the occupied-cities list, with picture, name, occupancy and score as named
 * children for LegionOccupyItem on the row.
 */
import { Sprite } from '@/engine';
import { LegionOccupyItem } from '@/modules/new_world/legion/LegionOccupyItem';
import { ListRow, Text, Value } from '@/theme';

/**
 * The height of 70 is also what the city dialog multiplies by its number of visible rows.
 */
export default (
  <ListRow name="legion_occupy_item" size={[584, 70]}>
    <node name="city" scale={0.36} x={-236}>
      <Sprite />
    </node>
    <Text name="lbName" size={22} align="left" x={-176} />
    <Text name="lbOccupancy" size={21} x={106} />
    <Value name="lbScore" size={22} x={226} />
    <LegionOccupyItem />
  </ListRow>
);
