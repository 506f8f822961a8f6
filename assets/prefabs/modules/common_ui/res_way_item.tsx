/*
 * Draws one row of the list in res_way_view: an icon without a picture yet, a name, and a button
 * that calls for onGo.
 */
import { ResWayItem } from '@/core/common/ResWayItem';
import { Picture } from '@/engine';
import { ListRow, RedButton, Text } from '@/theme';

export default (
  <ListRow name="res_way_item" size={[500, 76]}>
    <ResWayItem />
    <node name="icon" size={[56, 56]} x={-204}>
      <Picture sizing="custom" />
    </node>
    <Text name="name" size={22} align="left" x={-160} />
    <RedButton name="go_btn" small text="前往" click="onGo" x={176} />
  </ListRow>
);
