/*
 * Builds the frame of the settings dialog, with an empty column for tabs at the left and an empty
 * area for a panel at the right. The tab and panel prefabs are handed to `SettingView`.
 */
import { Layout } from '@/engine';
import { SettingView } from '@/modules/role_attr/SettingView';
import { DialogFrame, Dim, Note, Well } from '@/theme';
import accountPanel from './setting_account_ui';
import audioPanel from './setting_audio_ui';
import consumePanel from './setting_consume_ui';
import groupTab from './setting_group_ui';
import otherPanel from './setting_other_ui';

/**
 * The panel array has no keys, so keep its order in step with `SettingView`. `right` has the 588
 * by 446 size of the panels and leaves a margin of 12 inside the well.
 */
export default (
  <node name="setting_ui" size="full">
    <SettingView
      _groupTab={groupTab}
      _panelPrefabs={[accountPanel, audioPanel, consumePanel, otherPanel]}
    />
    <Dim />
    <DialogFrame
      name="container"
      size={[900, 580]}
      title="#15082#"
      close="close"
      onClose="disposeSelf"
    >
      <node name="left" size={[172, 0]} anchor={[0.5, 1]} x={-320} y={218}>
        <Layout fits spacing={10} />
      </node>
      <Well size={[612, 470]} x={96} y={-10} />
      <node name="right" size={[588, 446]} x={96} y={-10} />
      <Note name="version" x={-320} y={-234} />
    </DialogFrame>
  </node>
);
