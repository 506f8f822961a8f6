/*
 * Lays out the dialog for buying orders: how many are held, what a purchase gives, how often it is
 * possible, and the price above the button. BuyOrderView sits on the root.
 */
import { Picture } from '@/engine';
import { BuyOrderView } from '@/modules/main_city/BuyOrderView';
import { Chip, DialogFrame, Dim, GoldButton, Note, Value, Well } from '@/theme';

/**
 * The texts of held, gain, times and num are left blank here. The icon ends at x -88, so the notes
 * beside it start in one column at -60. Positions inside the cost chip count from the chip's own
 * middle.
 */
export default (
  <node name="buy_order_view" size="full">
    <BuyOrderView />
    <Dim />
    <DialogFrame name="panel" size={[480, 380]} title="购买军令" onClose="disposeSelf">
      <Well size={[420, 130]} y={66}>
        <node size={[84, 84]} x={-130}>
          <Picture sizing="custom" path="images/common/icon/res_14" />
        </node>
      </Well>
      <Note text="现有军令" size={20} align="left" x={-60} y={102} />
      <Value name="held" size={26} align="left" x={36} y={102} />
      <Note name="gain" size={20} align="left" x={-60} y={66} />
      <Note name="times" align="left" x={-60} y={32} />
      <Chip name="cost" size={[180, 38]} y={-38}>
        <Note text="花费" size={20} x={-58} />
        <node size={[34, 34]} x={-14}>
          <Picture sizing="custom" path="images/common/icon/res_2" />
        </node>
        <Value name="num" size={22} x={40} />
      </Chip>
      <GoldButton name="btn_buy" text="购买" size={[180, 58]} y={-122} click="onBuy" />
    </DialogFrame>
  </node>
);
