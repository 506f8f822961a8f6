import { NewWorldOccupancyItem } from '@/modules/new_world/city/NewWorldOccupancyItem';
import { Stripe, Text, Value } from '@/theme';

export default (
  <node name="new_world_occupancy_item" size={[500, 56]}>
    <NewWorldOccupancyItem />
    <Stripe name="ground" size={[500, 56]} />
    <Text name="name" size={22} align="left" width={330} shrink x={-230} />
    <Value name="percent" size={22} align="right" x={230} />
  </node>
);
