/*
 * Dialog with a table of top battle reports, whose rows are made from the item prefab. The text
 * named empty is a sibling of the table and lies over the same area.
 */
import { TableView } from '@/core/common/TableView';
import { ArenaTopBattleReportView } from '@/modules/arena/ArenaTopBattleReportView';
import { DialogFrame, Dim, ListArea, Quiet } from '@/theme';
import item from './arena_top_battle_report_item_ui';

/**
 * Rows are 100 high with gaps of 8, so five of them take 532 of the table's 548.
 */
export default (
  <node name="arena_top_battle_report_ui" size="full">
    <ArenaTopBattleReportView />
    <Dim />
    <DialogFrame
      name="board"
      size={[1150, 632]}
      title="#6476#"
      close="close"
      onClose="disposeSelf"
      y={-12}
      fits="table"
    >
      <ListArea name="table" size={[1100, 548]} y={-10}>
        <TableView cell={item} spacing={8} />
      </ListArea>
      <Quiet name="empty" text="#athletics.top.empty#" y={16} />
    </DialogFrame>
  </node>
);
