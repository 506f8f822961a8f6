/*
 * Shows avatar groups in a scroll list exactly as wide as one group, 720. The list starts empty,
 * and the group prefab is handed to RoleBuyAvatarView.
 */
import { RoleBuyAvatarView } from '@/modules/role_attr/RoleBuyAvatarView';
import { DialogFrame, Dim, ScrollArea, Well } from '@/theme';
import group from './role_avatar_group_ui';

export default (
  <node name="role_buy_avatar_view" size="full">
    <RoleBuyAvatarView _groupPrefab={group} />
    <Dim />
    <DialogFrame
      name="container"
      size={[820, 560]}
      title="典藏头像"
      onClose="disposeSelf"
      fits="list"
    >
      <Well size={[764, 478]} y={-14} />
      <ScrollArea name="list" size={[720, 456]} y={-14} spacing={18} />
    </DialogFrame>
  </node>
);
