/*
 * Draws one row of the ranking: medal or place, name, share bar and percentage. The medal and the
 * place have the same centre, so they are alternatives for the same spot.
 */
import { NewWorldOccupancyItem } from '@/modules/new_world/city/NewWorldOccupancyItem';
import { Bar, ListRow, Text, Value } from '@/theme';
import { Pic } from '@/theme/Pic';

export default (
  <ListRow name="new_world_occupancy_item" size={[520, 64]}>
    <NewWorldOccupancyItem />
    <Pic name="medal" path="" size={[40, 46]} x={-226} />
    <Text name="place" size={22} x={-226} />
    <Text name="name" size={23} align="left" width={170} shrink x={-190} />
    <Bar name="share" width={150} height={16} x={66} />
    <Value name="percent" size={22} align="right" x={240} />
  </ListRow>
);
