import { BlockInput } from '@/engine';
import { RechargeView } from '@/modules/recharge/RechargeView';
import { DialogFrame, Dim, ScrollArea, Well } from '@/theme';
import rechargeItem from './recharge_item';

export default (
  <node name="recharge_ui" size="full">
    <RechargeView _itemPrefab={rechargeItem} />
    <BlockInput />
    <Dim name="background" />
    <DialogFrame
      name="panel"
      size={[740, 520]}
      title="#60300#"
      titleName="lblTitle"
      close="close_btn"
      onClose="onClickClose"
    >
      <Well size={[692, 424]} y={-10} />
      <ScrollArea name="svListView" size={[660, 400]} y={-10} />
    </DialogFrame>
  </node>
);
