/*
 * Shows the ranking in a dialog: fixed column titles above a scroll area, with the row prefab
 * handed to EightTroopsRankView. The note for an empty ranking starts inactive and lies at the
 * middle of the scroll area.
 */
import { EightTroopsRankView } from '@/modules/eight_troops/EightTroopsRankView';
import { DialogFrame, Dim, Note, Quiet, ScrollArea } from '@/theme';
import row from './eight_troops_rank_item';

/**
 * The first four x values repeat those in the rank row and must move with them. The last, 312,
 * lies between the row's flag at 284 and country name at 330.
 */
const COLUMNS = [
  ['名次', -346],
  ['主公', -196],
  ['区服', 20],
  ['等级', 180],
  ['国家', 312],
] as const;

export default (
  <node name="eight_troops_rank_view" size="full">
    <EightTroopsRankView _rankItem={row} />
    <Dim />
    <DialogFrame name="panel" size={[840, 600]} title="#50100#" onClose="onClose">
      {COLUMNS.map(([text, x]) => (
        <Note text={text} size={21} x={x} y={236} />
      ))}
      <ScrollArea name="scroll" size={[784, 480]} spacing={2} y={-24} />
      <Quiet name="empty" text="#eightTroops.rank.empty#" scale={0.78} y={-24} active={false} />
    </DialogFrame>
  </node>
);
