/*
 * Adds a plate near the foot of the shared AvatarCell to mark the one in use; it starts inactive.
 */
import { AvatarCell } from '@/modules/role_attr/AvatarCell';
import { Part, Text } from '@/theme';

export default (
  <AvatarCell name="role_avatar_item_ui">
    <Part part="ui/kit/levelPlate" name="inUse" size={[86, 30]} y={-52} active={false}>
      <Text text="使用中" size={18} outline={3} />
    </Part>
  </AvatarCell>
);
