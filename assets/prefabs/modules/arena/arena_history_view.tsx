/*
 * Fight history dialog: a table using the report item as its cell, and a message for an empty
 * history whose button closes the view.
 */
import { TableView } from '@/core/common/TableView';
import { ArenaHistoryReportView } from '@/modules/arena/ArenaHistoryReportView';
import { DialogFrame, Dim, ListArea, Quiet } from '@/theme';
import item from './arena_history_report_item_ui';

/**
 * Five rows of 100 with gaps of 8 take 532 of the table's 548.
 */
export default (
  <node name="arena_history_view" size="full">
    <ArenaHistoryReportView />
    <Dim />
    <DialogFrame
      name="board"
      size={[1150, 632]}
      title="#60317#"
      close="close"
      onClose="disposeSelf"
      y={-12}
      fits="table"
    >
      <ListArea name="table" size={[1100, 548]} y={-10}>
        <TableView cell={item} spacing={8} />
      </ListArea>
      <Quiet
        name="empty"
        text="#athletics.history.empty#"
        way="#quiet.fight#"
        click="disposeSelf"
        y={16}
      />
    </DialogFrame>
  </node>
);
