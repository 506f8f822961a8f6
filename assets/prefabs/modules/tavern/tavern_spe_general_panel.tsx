/*
 * Builds the dialog that shows the famous generals as cards in a sideways list, with a notice for
 * when there are none.
 */
import { TavernSpeGeneralPanel } from '@/modules/tavern/TavernSpeGeneralPanel';
import { DialogFrame, Dim, Quiet, ScrollArea } from '@/theme';
import generalItem from './tavern_spe_general_item';

/**
 * Four cards of 276 with gaps of 12 take 1140, just inside the 1148 of the list.
 */
export default (
  <node name="tavern_spe_general_panel" size="full">
    <TavernSpeGeneralPanel _itemPrefab={generalItem} />
    <Dim />
    <DialogFrame name="frame" size={[1200, 570]} y={-14} title="#30012#" close="btnCancel">
      <ScrollArea name="scrollview" horizontal spacing={12} size={[1148, 480]} y={-14} />
      <Quiet name="nobody" text="#dialog.tavern.text38#" />
    </DialogFrame>
  </node>
);
