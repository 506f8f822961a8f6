import { ChestEntryCell } from '@/modules/city_shape/ChestEntryCell';
import { MasterAvatarBoxItemView } from '@/modules/master/MasterAvatarBoxItemView';

export default (
  <ChestEntryCell name="master_avatar_box_item" size={[140, 140]} icon={[120, 120]}>
    <MasterAvatarBoxItemView />
  </ChestEntryCell>
);
