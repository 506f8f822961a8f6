/*
 * Puts CitySkinBoxItemView on a chest cell of fixed size, for a list to repeat.
 */
import { ChestEntryCell } from '@/modules/main_city/ChestEntryCell';
import { CitySkinBoxItemView } from '@/modules/main_city/CitySkinBoxItemView';

export default (
  <ChestEntryCell name="city_skin_box_item" size={[212, 150]}>
    <CitySkinBoxItemView />
  </ChestEntryCell>
);
