/*
 * Builds the sale dialog: the goods, the steps for the count, the result, and two buttons. The
 * number is handled by CountSteps, while TokenSellView on the root answers the buttons. The
 * frame's close button and "cancel" both call disposeSelf, and "confirm" has a handler of its own.
 */
import { Picture } from '@/engine';
import { CountSteps } from '@/modules/warehouse/CountSteps';
import { TokenSellView } from '@/modules/warehouse/TokenSellView';
import { DialogFrame, Dim, GoldButton, GreenButton, Part, Rich, Text, Value } from '@/theme';

/**
 * The root bears the same node name as the view for using several items at once, so the name does
 * not tell the two apart.
 */
export default (
  <node name="on_key_use_and_open_ui" size="full">
    <TokenSellView />
    <Dim name="gray_bg" />
    <DialogFrame
      name="panel"
      size={[620, 400]}
      title="#warehouse.sell#"
      close="close"
      onClose="disposeSelf"
    >
      <node name="goods" x={-130} y={92}>
        <Part part="ui/kit/cells/0" name="border" size={[92, 92]} />
        <node name="avatar" size={[82, 82]}>
          <Picture sizing="custom" />
        </node>
        <node name="info" x={64}>
          <Text name="name" size={24} align="left" width={260} shrink y={18} />
          <Rich name="count" size={20} align="left" y={-18} />
        </node>
      </node>
      <CountSteps y={0} />
      <Value name="result" size={22} y={-54} />
      <GreenButton
        name="cancel"
        text="#9#"
        size={[180, 58]}
        click="disposeSelf"
        x={-128}
        y={-128}
      />
      <GoldButton name="confirm" text="#8#" size={[180, 58]} click="confirm" x={128} y={-128} />
    </DialogFrame>
  </node>
);
