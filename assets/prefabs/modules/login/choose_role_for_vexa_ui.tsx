/*
 * Lets the player choose a role from a horizontal list of cards and enter with it.
 */
import { Layout } from '@/engine';
import { ChooseRoleForVexaView } from '@/modules/login/ChooseRoleForVexaView';
import { DialogFrame, Dim, GoldButton, Note, ScrollArea } from '@/theme';
import roleRow from './choose_role_for_vexa_item_ui';

/**
 * The body starts without cards, and the view receives their prefab as _preRoleRow. Closing simply
 * disposes of the window, and entering is the one action in the row below.
 */
export default (
  <node name="choose_role_for_vexa_ui" size="full">
    <ChooseRoleForVexaView _preRoleRow={roleRow} />
    <Dim />
    <DialogFrame name="container" title="选择角色" size={[860, 640]} onClose="disposeSelf">
      <Note text="#3309#" size={20} y={256} />
      <ScrollArea name="body" horizontal size={[800, 440]} spacing={24} padding={12} y={16} />
      <node name="layout" size={[0, 58]} y={-256}>
        <Layout type="horizontal" fits spacing={60} />
        <GoldButton name="entry" text="#3307#" size={[200, 58]} click="onEntry" />
      </node>
    </DialogFrame>
  </node>
);
