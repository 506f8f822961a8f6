/*
 * Lays out one offer of the login rewards: a title, a line of goods and a button with the price
 * below it, all driven by LoginRateItem.
 */
import { Button, Layout } from '@/engine';
import { LoginRateItem } from '@/modules/daily_reward/LoginRateItem';
import { GoldButton, OfferRow, Text, Value } from '@/theme';

/**
 * The goods are anchored at their left edge, so the line grows to the right, away from the title
 * that ends at -176.
 */
export default (
  <OfferRow name="login_rate_item">
    <LoginRateItem />
    <node name="detail" size={[200, 88]} x={-270}>
      <Button />
    </node>
    <Text name="title" size={28} outline={4} width={120} shrink x={-236} />
    <node name="goods" anchor={[0, 0.5]} x={-166}>
      <Layout type="horizontal" fits spacing={8} />
    </node>
    <GoldButton name="btnDraw" text="#885#" size={[142, 48]} x={282} y={14} />
    <Value name="price" size={18} outline={3} width={170} shrink x={282} y={-26} />
  </OfferRow>
);
