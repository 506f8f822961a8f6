import { ChestEntryCell } from '@/modules/city_shape/ChestEntryCell';
import { CitySkinBoxItemView } from '@/modules/city_shape/CitySkinBoxItemView';

export default (
  <ChestEntryCell name="city_skin_box_item" size={[212, 150]}>
    <CitySkinBoxItemView />
  </ChestEntryCell>
);
