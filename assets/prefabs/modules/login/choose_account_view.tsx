/*
 * Lets the player choose a role from a horizontal list, then enter with it or make it the default.
 */
import { BlockInput, Layout } from '@/engine';
import { ChooseAccountView } from '@/modules/login/ChooseAccountView';
import { DialogFrame, GoldButton, GreenButton, Note, ScrollArea, WindowGround } from '@/theme';
import roleRow from './choose_account_item';

/**
 * The list body is empty here; the view receives the card prefab as _preRoleRow to fill it.
 * Closing goes through onBack rather than straight to disposeSelf.
 */
export default (
  <node name="choose_account_view" size="full">
    <ChooseAccountView _preRoleRow={roleRow} />
    <BlockInput />
    <WindowGround />
    <DialogFrame name="container" title="选择角色" size={[1080, 660]} y={-14} onClose="onBack">
      <Note text="#3309#" size={20} y={274} />
      <ScrollArea name="body" horizontal size={[1020, 490]} spacing={24} padding={12} y={10} />
      <node name="layout" size={[0, 58]} y={-276}>
        <Layout type="horizontal" fits spacing={60} />
        <GreenButton name="set_default" text="#3308#" size={[180, 58]} click="onSetDefault" />
        <GoldButton name="entry" text="#3307#" size={[200, 58]} click="onEntry" />
      </node>
    </DialogFrame>
  </node>
);
