/*
 * Builds a modal pop-up whose view component receives the material item prefab, while "layout",
 * between title and button, starts with a Layout and no items. The frame's close and the button
 * name the same handler, disposeSelf.
 */
import { Layout } from '@/engine';
import { CommandResetRewardPopView } from '@/modules/command/army/CommandResetRewardPopView';
import { DialogFrame, Dim, GoldButton } from '@/theme';
import item from './command_material_item';

export default (
  <node name="command_reset_reward_view" size="full">
    <CommandResetRewardPopView _itemPrefab={item} />
    <Dim />
    <DialogFrame name="container" size={[480, 320]} title="#command.refund#" onClose="disposeSelf">
      <node name="layout" y={34}>
        <Layout type="horizontal" fits spacing={16} />
      </node>
      <GoldButton name="sureBtn" text="#8#" y={-104} click="disposeSelf" />
    </DialogFrame>
  </node>
);
