/*
 * Lays out one row with an icon, a name above a description and a stamp in the upper right corner;
 * icon, name and description carry no content here.
 */
import { Picture } from '@/engine';
import { PayViewItemView } from '@/modules/recharge/PayViewItemView';
import { ListRow, Note, Stamp, Text } from '@/theme';

export default (
  <ListRow name="pay_item_ui" size={[370, 76]}>
    <PayViewItemView />
    <node name="spIcon" size={[48, 48]} x={-148}>
      <Picture sizing="custom" />
    </node>
    <Text name="lblName" align="left" x={-112} y={15} />
    <Note name="lblDesc" align="left" width={284} shrink x={-112} y={-15} />
    <Stamp name="spNew" text="新" size={[36, 32]} x={158} y={16} />
  </ListRow>
);
