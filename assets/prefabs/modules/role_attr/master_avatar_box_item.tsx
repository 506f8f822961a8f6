/*
 * Gives the chest cell of the main city this module's view, with a 120 icon in 140.
 */
import { ChestEntryCell } from '@/modules/main_city/ChestEntryCell';
import { MasterAvatarBoxItemView } from '@/modules/role_attr/MasterAvatarBoxItemView';

export default (
  <ChestEntryCell name="master_avatar_box_item" size={[140, 140]} icon={[120, 120]}>
    <MasterAvatarBoxItemView />
  </ChestEntryCell>
);
