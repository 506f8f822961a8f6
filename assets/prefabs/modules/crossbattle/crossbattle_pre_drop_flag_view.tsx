/*
 * Previews the drops in a tall window with a scrolling list; the area is 740 wide, so the 720 wide
 * rows of drop_npc_item leave 10 on each side.
 */
import { DropWindow } from '@/modules/crossbattle/drops/DropWindow';
import { PreDropFlagView } from '@/modules/crossbattle/drops/PreDropFlagView';
import { ScrollArea } from '@/theme';
import frame from '../common_ui/common_first_ui_item';
import npc from './drop_npc_item';

export default (
  <node name="crossbattle_pre_drop_flag_view" size="full">
    <PreDropFlagView _commonFirstUI={frame} _npcPfb={npc} />
    <DropWindow size={[800, 600]}>
      <ScrollArea name="scroll" size={[740, 520]} y={-12} />
    </DropWindow>
  </node>
);
