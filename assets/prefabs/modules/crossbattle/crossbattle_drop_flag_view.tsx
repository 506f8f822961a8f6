/*
 * Shows dropped flags in a low window; the flags node is the empty parent for them, and the row
 * template goes to DropFlagView.
 */
import { DropFlagView } from '@/modules/crossbattle/drops/DropFlagView';
import { DropWindow } from '@/modules/crossbattle/drops/DropWindow';
import frame from '../common_ui/common_first_ui_item';
import npc from './drop_npc_item';

export default (
  <node name="crossbattle_drop_flag_view" size="full">
    <DropFlagView _commonFirstUI={frame} _npcPfb={npc} />
    <DropWindow size={[800, 200]}>
      <node name="flags" y={-8} />
    </DropWindow>
  </node>
);
