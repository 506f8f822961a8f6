/*
 * Builds the dialog for choosing an avatar: a scrolling list of cells, a line of tips, and buttons
 * to buy and to confirm. The cell prefab goes to SuperScrollView inside the list, not to
 * RoleAvatarView.
 */
import { SuperScrollView } from '@/core/common/SuperScrollView';
import { RoleAvatarView } from '@/modules/role_attr/RoleAvatarView';
import {
  CloseButton,
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  ListArea,
  Text,
  Well,
} from '@/theme';
import avatarItem from './role_avatar_item_ui';

/**
 * The frame draws no close button because content holds its own, which calls disposeSelf. The
 * buttons below mirror each other at x = -128 and 128.
 */
export default (
  <node name="role_avatar_ui" size="full">
    <RoleAvatarView />
    <Dim />
    <DialogFrame name="container" size={[820, 580]} title="#70010#" close={null}>
      <node name="content">
        <CloseButton name="close" x={400} y={280} click="disposeSelf" />
        <Well size={[764, 396]} y={46} />
        <ListArea name="body" size={[720, 376]} y={46} layout="rows" spacing={13}>
          <SuperScrollView pfItemTemplate={avatarItem} />
        </ListArea>
        <Text name="tips" size={18} lineHeight={25} color={0x66ff00} y={-172} />
        <GreenButton name="buy" text="#5502#" size={[180, 58]} x={-128} y={-226} click="onBuy" />
        <GoldButton
          name="confirm"
          text="#1696#"
          size={[180, 58]}
          x={128}
          y={-226}
          click="onConfirm"
        />
      </node>
    </DialogFrame>
  </node>
);
