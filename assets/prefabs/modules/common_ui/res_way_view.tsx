/*
 * Shows a resource with its icon, owned amount and description above a list, whose cells are made
 * from the row prefab given to TableView.
 */
import { ResWayView } from '@/core/common/ResWayView';
import { TableView } from '@/core/common/TableView';
import { BlockInput, Picture } from '@/engine';
import { DialogFrame, Dim, ListArea, Note, Part, Text, Well } from '@/theme';
import wayItem from './res_way_item';

/**
 * The frame's "fits" and the list's name share the spelling "scrool" and must change together. A
 * cell is 76 high with 8 between, so a list of 298 shows three whole cells (244) and part of a
 * fourth.
 */
export default (
  <node name="res_way_view" size="full">
    <ResWayView />
    <Dim name="bg" />
    <DialogFrame
      name="panel"
      size={[580, 520]}
      titleName="res_name"
      close="close_btn"
      onClose="disposeSelf"
      fits="scrool"
    >
      <BlockInput />
      <Part part="ui/kit/cells/0" name="res_cell" size={[84, 84]} x={-212} y={168}>
        <node name="res_icon" size={[64, 64]}>
          <Picture sizing="custom" />
        </node>
      </Part>
      <Note text="拥有" align="left" x={-150} y={194} />
      <Text name="res_count" size={22} align="left" x={-104} y={194} />
      <Note name="res_desc" align="left" width={400} lineHeight={26} x={-150} y={154} />
      <Well size={[532, 322]} y={-48} />
      <ListArea name="scrool" size={[500, 298]} y={-48}>
        <TableView cell={wayItem} spacing={8} />
      </ListArea>
    </DialogFrame>
  </node>
);
