/*
 * Lays out one group of avatars, a heading above a body of cells. Root and body start with height
 * 0, and their fitting layouts let them grow with the cells.
 */
import { Layout } from '@/engine';
import { RoleAvatarGroupView } from '@/modules/role_attr/RoleAvatarGroupView';
import { INK, Part, Rich } from '@/theme';
import avatarItem from './role_avatar_item_ui';
import buyItem from './role_buy_avatar_item_ui';

/**
 * Shared by root, header and body; the title starts 16 inside the left edge, at -344.
 */
const WIDTH = 720;

export default (
  <node name="role_avatar_group_ui" size={[WIDTH, 0]}>
    <RoleAvatarGroupView _avatarItem={avatarItem} _buyItem={buyItem} />
    <Layout fits spacing={10} />
    <Part part="ui/kit/heading" name="header" size={[WIDTH, 32]}>
      <Rich name="title" size={22} color={INK.heading} align="left" x={16 - WIDTH / 2} />
    </Part>
    <node name="body" size={[WIDTH, 0]}>
      <Layout type="rows" fits spacing={13} />
    </node>
  </node>
);
