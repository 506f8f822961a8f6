/*
 * Lays out one investment as a row: its goods on the left, and on the right either the button with
 * the price or the stamp that it is bought.
 */
import { Layout, Picture } from '@/engine';
import { InvestMoneyItem } from '@/modules/investment/InvestMoneyItem';
import { INK, OfferRow, RedButton, Stamp, Text, Value } from '@/theme';

/**
 * `waiting` and `got` share the place at x 290. The rewards are anchored at their left end, so the
 * fitted layout grows to the right from -86, clear of the name, which shrinks to end at -102.
 */
export default (
  <OfferRow name="InvestMoneyItem">
    <InvestMoneyItem />
    <node name="goods">
      <node name="sign" size={[60, 60]} x={-268}>
        <Picture sizing="custom" path="" />
      </node>
      <Text name="name" size={24} outline={4} align="left" width={130} shrink x={-232} y={14} />
      <Text name="days" size={18} color={INK.sand} outline={3} align="left" x={-232} y={-16} />
      <node name="rewards" anchor={[0, 0.5]} x={-86}>
        <Layout type="horizontal" fits spacing={8} />
      </node>
    </node>
    <node name="waiting">
      <RedButton name="buy" text="#invest.buy#" size={[142, 50]} x={290} y={12} click="onBuy" />
      <node size={[26, 26]} x={260} y={-28}>
        <Picture sizing="custom" path="images/common/icon/res_2" />
      </node>
      <Value name="price" outline={4} align="left" x={278} y={-28} />
    </node>
    <node name="got">
      <Stamp text="#invest.bought#" x={290} />
    </node>
  </OfferRow>
);
