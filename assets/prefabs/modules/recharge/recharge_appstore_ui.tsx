/*
 * Builds a dimmed dialog whose list already holds six copies of one tile. Three tiles of 226 take
 * 678 of the 694 width and two rows of 210 take 420 of the 428 height, which leaves little room
 * for gaps.
 */
import { RechargeAppstoreView } from '@/modules/recharge/RechargeAppstoreView';
import { DialogFrame, Dim, ScrollArea, Well } from '@/theme';
import storeItem from './recharge_appstore_item';

export default (
  <node name="recharge_appstore_ui" size="full">
    <RechargeAppstoreView />
    <Dim />
    <DialogFrame
      name="panel"
      size={[780, 540]}
      title="#60300#"
      titleName="lblTitle"
      close="close_btn"
      onClose="onClickClose"
      fits="svListView"
    >
      <Well size={[732, 452]} y={-10} />
      <ScrollArea name="svListView" size={[694, 428]} layout="rows" y={-10}>
        {storeItem}
        {storeItem}
        {storeItem}
        {storeItem}
        {storeItem}
        {storeItem}
      </ScrollArea>
    </DialogFrame>
  </node>
);
